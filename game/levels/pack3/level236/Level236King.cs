using Quorvik.Module;

namespace Tamsel;

/// <summary>The king on the endless stairs. He gets on only to the left, and uses what he carries while he is dragged. The scene answers with
/// "Cold" when he meets the ice without a torch, "TooShort" when he is let go before it has melted, "Locked" at the door without the key, and "Backwards".</summary>
public sealed class Level236King : DragAndDropUnit
{
    public Level236Controller controller = null!;

    /// <summary>The torch and the key in his hands.</summary>
    public SceneObject torch = null!;
    public SceneObject key = null!;
    public BoxCollider fireCol = null!;
    public SceneObject flames = null!;
    public SceneObject ArmRDefault = null!;
    public SceneObject ArmRTorch = null!;

    /// <summary>What he puts away for the key.</summary>
    public SceneObject Sword = null!;

    private const float RayReach = 1.2f;

    private bool isAnswered;

    public bool HasTorch { get; private set; }

    public bool HasKey { get; private set; }

    public void GetTorch()
    {
        HasTorch = torch.Active = ArmRTorch.Active = true;
        ArmRDefault.Active = false;
        controller.HideTorches();
        GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Peek);
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        SetLayer(SortingLayer.Overlay);
        (defaultPos, isAnswered) = (Transform.LocalPosition, false);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, offset);
        foreach (DraggableTorch onWall in controller.torches)
        {
            if (!HasTorch && IsIntersects(onWall.fireCol))
            {
                GetTorch();
            }
        }

        foreach (Level236KeyPicture picture in controller.keyPictures)
        {
            Meet(picture);
        }

        foreach (BoxCollider door in controller.doorCols)
        {
            if (IsIntersects(door))
            {
                Meet(door);
                break;
            }
        }

        return isOver;
    }

    public override void EndDrag()
    {
        IsDragging = false;
        SetLayer(SortingLayer.Default);
        PlayAnim("Default");
        if (level.IsPausing)
        {
            BackToDefaultPosition();
            return;
        }

        if (HasTorch && !controller.IsKeyOnThePicture && controller.keyPictures.Exists(picture => IsIntersects(picture.col)))
        {
            AnswerOnce("TooShort");
        }

        if (Transform.LocalPosition.X > defaultPos.X + 1)
        {
            AnswerOnce("Backwards");
        }

        Transform.LocalPosition = Transform.LocalPosition with { X = MathF.Min(Transform.LocalPosition.X, defaultPos.X) };
        CheckFloor();
    }

    /// <summary>Put down before the door while it opens, he walks in by himself.</summary>
    protected override void FrameStep()
    {
        base.FrameStep();
        if (controller.IsDoorOpenComplete && !IsDragging && !level.disableInput && !level.IsPausing && controller.doorCols.Find(IsIntersects) is { } door)
        {
            controller.Complete(door.Object);
        }
    }

    /// <summary>Also of what is still hidden, since he picks things up on the way.</summary>
    private void SetLayer(SortingLayer layer) => Object.GetAllBelow<Renderer>(hiddenToo: true).ForEach(picture => picture.Layer = layer);

    private void Meet(Level236KeyPicture picture)
    {
        if (HasTorch && picture.col.Bounds.Overlaps(fireCol.Bounds))
        {
            picture.OnFire();
        }

        if (HasKey || !IsIntersects(picture.col))
        {
            return;
        }

        if (controller.IsKeyOnThePicture)
        {
            controller.GetKey();
            (HasKey, key.Active, Sword.Active) = (true, true, false);
            SoundManager.Instance.PlaySE("PickItem");
        }
        else if (!HasTorch)
        {
            AnswerOnce("Cold");
        }
    }

    private void Meet(BoxCollider door)
    {
        if (controller.IsDoorOpenComplete)
        {
            controller.Complete(door.Object);
        }
        else if (controller.IsStairPictureOpen && !HasKey)
        {
            AnswerOnce("Locked");
        }
        else if (controller.IsStairPictureOpen && !controller.IsDoorOpen)
        {
            controller.OpenDoor();
            key.Active = false;
        }
    }

    private void AnswerOnce(string state)
    {
        if (!isAnswered)
        {
            isAnswered = true;
            level.Announce(state);
        }
    }

    /// <summary>Puts him on the step above or below him; of two, on the one whose middle is nearer.</summary>
    private void CheckFloor()
    {
        float top = RayReach * level.screenSize.Y;
        RayHit[] hits = World.RayAll(new Vector3(Transform.Position.X, top, 0), -Vector2.UnitY, 2 * top, "Floor").ToArray();
        if (hits.Length == 0)
        {
            BackToDefaultPosition();
            return;
        }

        SetPosition(hits.MinBy(hit => Vector3.Distance(hit.Point, hit.Collider.Bounds.Center)).Point with { Z = 0 });
        SoundManager.Instance.PlaySE("Landing2");
        controller.StartScroll();
    }
}
