namespace Tamsel;

/// <summary>A blinking weak point. It needs <c>hp="0"</c>, because the behemoth decides when it goes out.</summary>
public sealed class BehemothTarget : ArrowTarget
{
    /// <summary>The form that it belongs to: 1 the calm one, 2 the raging one.</summary>
    public int mode;

    /// <summary>Points with the same id go out together.</summary>
    public int id;

    /// <summary>The scene's answer to a hit that does not count.</summary>
    public string refusal = "Unmoved";

    private Level202Behemoth behemoth = null!;

    public void Init(Level202Behemoth behemoth) => this.behemoth = behemoth;

    public void Dead()
    {
        Get<AutoBlink>()!.Enabled = false;
        Get<SpriteRenderer>()!.Color = behemoth.targetDeadColor;
        IsDead = true;
    }

    protected override void OnArrowHit() => behemoth.OnArrowHit(this);
}
