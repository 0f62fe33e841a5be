using Platform.Sounds;

namespace Tamsel;

/// <summary>Abel with the fire. When he has lit every torch the door opens, and he wins by being put down in it.</summary>
public sealed class Level55Knight : ObstacleDragUnit
{
    private const int FirstOrder = 5;

    public BoxCollider fireCol = null!;
    public List<Level55Torch> torches = [];
    public Sound FireSound = null!;

    /// <summary>The figures that are sorted by height after each drop.</summary>
    public List<SceneObject> sortTargets = [];
    public SimpleAnimationController door = null!;
    public BoxCollider doorCol = null!;

    /// <summary>Where he stands; the skeleton and the door look for this box.</summary>
    public BoxCollider knightCol = null!;

    private bool isDoorOpened;

    /// <summary>From the finger to him.</summary>
    private Vector3 grip;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        grip = offset;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        bool isOver = base.UpdateDrag(point, grip);
        if (!isDoorOpened)
        {
            LightTorches();
        }

        return isOver;
    }

    public override void EndDrag()
    {
        base.EndDrag();
        level.SortSprites(sortTargets, FirstOrder);
        if (level.IsFinished || !knightCol.Bounds.Overlaps(doorCol.Bounds))
        {
            PlaySound("Landing2");
        }
        else if (isDoorOpened)
        {
            Object.Active = false;
            level.CompleteAfter("Exposed");
        }
        else
        {
            level.Announce("Locked");
        }
    }

    private void LightTorches()
    {
        foreach (Level55Torch torch in torches)
        {
            if (!torch.IsLighting && fireCol.Bounds.Overlaps(torch.col.Bounds))
            {
                torch.Light();
                SoundManager.Instance.PlaySE(FireSound);
                GameController.Instance.VibrationNope();
            }
        }

        if (torches.TrueForAll(torch => torch.IsLighting))
        {
            door.PlayAnim("Open", null, isHandleInputState: true);
            isDoorOpened = true;
            StartRoutine(CoKeepHold());
        }
    }

    /// <summary>The opening door locks the input, which drops him. A finger that stays down until then has him again, and he catches up with it.</summary>
    private IEnumerator CoKeepHold()
    {
        while (level.disableInput && InputManager.Instance.IsTouching)
        {
            yield return null;
        }

        if (InputManager.Instance.IsTouching)
        {
            Vector3 held = grip;
            level.StartDrag(this);
            grip = held;
        }
    }
}
