namespace Tamsel;

/// <summary>A floor of a number battle, which bears the hero once. It may have the state "Crumble".</summary>
public sealed class MathBattleFloor : SceneComponent
{
    public Cell pos;

    /// <summary>Is shown while the hero can hop here.</summary>
    public SceneObject highlight = null!;
    public NoiseDead dead = null!;

    public bool IsActive { get; private set; } = true;

    public void SetDisactive()
    {
        IsActive = false;
        dead.Dead(MathBattleUnit.FadeTime, 0, isSetInactive: true);
        Get<ClipPlayer>()?.PlayIfAny("Crumble");
    }

    public void ShowHighlight(bool on) => highlight.Active = on;
}
