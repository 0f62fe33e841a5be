namespace Tamsel;

/// <summary>A number of a <see cref="SumPuzzle"/>, which counts while it is lit.</summary>
public class SumPuzzleTile : SceneComponent
{
    public Cell Pos;
    public int Num;
    public bool IsOn;
    public SpriteRenderer bg = null!;

    /// <summary>The digit. It is moved to the origin of its parent.</summary>
    public SpriteRenderer image = null!;

    /// <summary>An unlit tile stands out like a key, and its digit with it.</summary>
    private const float ImageOffset = 0.2f;

    protected SumPuzzle controller { get; private set; } = null!;

    public void Init(SumPuzzle controller)
    {
        this.controller = controller;
        bg.Order = -Pos.Y;
        UpdateView();
    }

    public void Pressed()
    {
        IsOn = !IsOn;
        UpdateView();
        SoundManager.Instance.PlaySE("Switch2");
        Get<ClipPlayer>()?.PlayIfAny(IsOn ? "On" : "Off");
    }

    public virtual void UpdateView()
    {
        bg.Sprite = IsOn ? controller.tileOn : controller.tileOff;
        image.Sprite = (IsOn ? controller.NumOnSprites : controller.NumOffSprites)[Num - 1];
        image.Transform.LocalPosition = new Vector3(0, IsOn ? 0 : ImageOffset, 0);
    }
}
