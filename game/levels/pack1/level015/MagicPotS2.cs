using Quorvik.Module;

namespace Tamsel;

/// <summary>A small pot in which something swims. Cooked over a fire, that is gone and has changed the colour for good.</summary>
public sealed class MagicPotS2 : Level14MagicPotS
{
    /// <summary>The seconds over the fire, in one go.</summary>
    private const float TIME_TO_MIX = 3;

    public Sprite itemTexture = null!;
    public BoxCollider colFire = null!;

    /// <summary>Where it leads on the wheel: 1 is the next colour, 2 the one before, anything else the opposite one.</summary>
    public int ItemId;

    private bool isItemMixed;
    private float time;
    private ColorSet mixTargetColor = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        liquid.SetPicture("_ItemTexture", itemTexture);
        liquid["_IsItem"] = 1;
    }

    /// <summary>Another colour would be spoiled for good, and the wanted one could no longer be mixed.</summary>
    public override bool Takes(ColorSet c) => isItemMixed || c.id == startColorSetId;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        time = 0;
        if (!isItemMixed)
        {
            ColorController wheel = ColorController.Instance;
            mixTargetColor = ItemId switch
            {
                1 => wheel.NextColorSet(colorSet, 1),
                2 => wheel.NextColorSet(colorSet, -1),
                _ => wheel.OppositeColor(colorSet),
            };
            liquid.SetColor("_MixColor", wheel.DivideColor(colorSet.color, mixTargetColor.color));
        }
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        if (!isItemMixed && !IsEmpty && IsIntersects(colFire))
        {
            time += World.FrameTime;
            ShowMixing();
            if (time >= TIME_TO_MIX)
            {
                EndMixing();
            }
        }

        return false;
    }

    /// <summary>Who takes it off the fire too soon is told by the state "TooSoon" of the level that it takes longer.</summary>
    public override void EndDrag()
    {
        bool isTooSoon = time > 0 && IsIntersects(colFire);
        base.EndDrag();
        time = 0;
        ShowMixing();
        if (isTooSoon)
        {
            level.Announce("TooSoon");
        }
    }

    private void EndMixing()
    {
        isItemMixed = true;
        GameController.Instance.SoundAndVibration("PickItem", Vibration.Mode.Nope);
        SetColorSet(mixTargetColor);
        time = 0;
        ShowMixing();
        liquid["_IsItem"] = 0;
    }

    private void ShowMixing() => liquid["_MixOpacity"] = Math.Clamp(time / TIME_TO_MIX, 0, 1);
}
