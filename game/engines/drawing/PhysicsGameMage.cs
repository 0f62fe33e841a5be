namespace Tamsel;

/// <summary>Gordon in the drawing game: he casts while the line is drawn, and sets off a moment after the others.</summary>
public sealed class PhysicsGameMage : PhysicsGamePlayer
{
    public SceneObject bodyNormal = null!;
    public SceneObject bodyWalking = null!;
    public SimpleAnimationController animNormal = null!;
    public SceneObject sweat = null!;

    public override void OnStartDrawLine() => animNormal.PlayAnimSimple("Magic");

    public override void SetActive(bool on)
    {
        if (on)
        {
            StartRoutine(CoSetActive());
        }
        else
        {
            StopAllRoutines(); // who is caught before his first step does not set off
            SetWalking(false);
        }
    }

    public override void Attacked() => sweat.Active = true;

    private IEnumerator CoSetActive()
    {
        yield return 0.5f;
        SetWalking(true);
    }

    private void SetWalking(bool on)
    {
        base.SetActive(on);
        (bodyNormal.Active, bodyWalking.Active) = (!on, on);
    }
}
