using Quorvik.Module;

namespace Tamsel;

/// <summary>The flower, which can lie on the plate, in the mortar or in the pot, and is ground to powder in the mortar.</summary>
public sealed class Level285Flower : DragAndDropOrderUnit
{
    public Level285Controller controller = null!;
    public SpriteRenderer flowerSprite = null!;
    public SpriteRenderer powderSprite = null!;

    /// <summary>1 is the whole flower, 0 is powder.</summary>
    public float flowerVal = 1;

    private const int OnPlate = 0;
    private const int InCrusher = 1;
    private const int InPot = 2;

    /// <summary>How large the heap of powder begins.</summary>
    private const float FirstHeap = 0.3f;

    private int currentPos = OnPlate;

    public bool IsPowder { get; private set; }

    public bool IsInCrusher => currentPos == InCrusher;

    public bool IsInPot => currentPos == InPot;

    public override void EndDrag()
    {
        bool isPlaced = !level.IsPausing && (Settle(controller.plateCol, controller.platePos, OnPlate)
            || Settle(controller.crusherCol, controller.crusherPos, InCrusher) || Settle(controller.potCol, controller.potPos, InPot));
        if (isPlaced && IsInPot && !controller.IsWaterInPot)
        {
            controller.BurnFlower();
            return;
        }

        if (isPlaced)
        {
            SoundManager.Instance.PlaySE("Switch2");
            level.Announce(IsInPot ? "Bath" : "Default");
        }
        else
        {
            SoundManager.Instance.PlaySE("Reset");
        }

        EndDragNoSound();
    }

    /// <param name="time">The seconds that the whole flower would take at this pace.</param>
    public void UpdateToPowder(float time)
    {
        flowerVal = Math.Clamp(flowerVal - (World.FrameTime / time), 0, 1);
        UpdatePowderView();
        IsInactive |= flowerVal < 1;
        if (flowerVal <= 0)
        {
            IsPowder = true;
            Vector3 place = Transform.Position;
            Object.Parent = controller.crusher.Object;
            Transform.Position = place;
            GameController.Instance.SoundAndVibration("Solved", Vibration.Mode.Peek);
        }
    }

    protected override void CreateStep()
    {
        base.CreateStep();
        UpdatePowderView();
    }

    private void UpdatePowderView()
    {
        (flowerSprite["_MixOpacity"], powderSprite["_MixOpacity"]) = (flowerVal, 1 - flowerVal);
        // the heap stays low until the last strokes, so that it does not look done before it is
        powderSprite.Transform.LocalScale = Vector3.One * float.Lerp(FirstHeap, 1, MathF.Pow(1 - flowerVal, 6));
    }

    private bool Settle(BoxCollider area, Transform place, int pos)
    {
        if (!IsIntersects(area))
        {
            return false;
        }

        Transform.Position = place.Position;
        (defaultPos, currentPos) = (Transform.LocalPosition, pos);
        return true;
    }
}
