namespace Tamsel;

/// <summary>Abel's armour, from which an arrow glances off into the bat.</summary>
public sealed class Level30KnightArrowTarget : ArrowTarget
{
    private const float FlightSeconds = 0.5f;

    /// <summary>Abel before the hit. His state "Arrow" shows the arrow's flight.</summary>
    public SimpleAnimationController knightAnim = null!;

    /// <summary>Abel after the hit.</summary>
    public SceneObject knight = null!;
    public ArrowTarget bat = null!;

    protected override void OnArrowHit()
    {
        base.OnArrowHit();
        bat.Get<BoxCollider>()!.Enabled = false;
        knightAnim.PlayAnim("Arrow", () => (knightAnim.Object.Active, knight.Active) = (false, true), isHandleInputState: true);
        StartRoutine(CoWaitForDead());
    }

    private IEnumerator CoWaitForDead()
    {
        yield return FlightSeconds;

        GameController.Instance.VibrationNope();
        bat.IsDead = true;
    }
}
