namespace Tamsel;

/// <summary>A small pot with a colour. Put down on the big one it is emptied or filled, and then stands on its shelf again.</summary>
public class Level14MagicPotS : DragAndDropUnit
{
    public Level14MagicPot pot = null!;
    public SpriteRenderer liquid = null!;

    /// <summary>The colour it begins with.</summary>
    public int startColorSetId;

    public bool IsEmpty { get; set; }
    public ColorSet colorSet { get; private set; } = null!;

    public override void Init(Level level)
    {
        base.Init(level);
        SetColorSet(ColorController.Instance.GetColorSetById(startColorSetId)!);
    }

    public void SetColorSet(ColorSet c)
    {
        colorSet = c;
        liquid.SetColor("_Color1", c.color);
    }

    /// <summary>Whether that colour can be filled into it.</summary>
    public virtual bool Takes(ColorSet c) => true;

    public void ChangeLiquidVolume(float v) => liquid["_Volume"] = Math.Clamp(v, 0, 1);

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        GameController.Instance.SortSprites(Object, SortingLayer.Overlay);
        base.StartDrag(point, offset);
    }

    /// <summary>It has to go home only after it was seen where it was put down.</summary>
    public override void EndDrag()
    {
        GameController.Instance.SortSprites(Object, SortingLayer.Default);
        IsDragging = false;
        bool isDropped = Detect();
        BackToDefaultPosition();
        if (isDropped)
        {
            pot.Dropped(this);
        }
        else
        {
            SoundManager.Instance.PlaySE("Reset");
        }
    }
}
