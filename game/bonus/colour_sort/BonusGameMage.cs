namespace Tamsel;

/// <summary>Gordon beside his cabinet. He frets in a dead end, starts at a refused pour, and glows while he shows the solution.</summary>
public sealed class BonusGameMage : SceneComponent
{
    public SimpleAnimationController anim = null!;
    public SceneObject trouble = null!;
    public SceneObject concentrate = null!;

    public bool isInTrouble { get; private set; }

    public void StartTrouble() => SetTrouble(true);

    public void EndTrouble() => SetTrouble(false);

    public void Surprise()
    {
        trouble.Active = false;
        anim.PlayAnim("Surprise", () =>
        {
            anim.PlayDefault();
            trouble.Active = isInTrouble;
        });
    }

    /// <summary>The end of an earlier surprise must not stop his joy.</summary>
    public void Complete() => anim.PlayAnim("Complete", callback: null);

    public void StartConcentrate() => concentrate.Active = true;

    public void EndConcentrate() => concentrate.Active = false;

    private void SetTrouble(bool on)
    {
        if (on != isInTrouble)
        {
            anim.Get<ClipPlayer>()!.Face = on ? "Sad" : "Default";
            anim.PlayDefault();
        }

        trouble.Active = isInTrouble = on;
    }
}
