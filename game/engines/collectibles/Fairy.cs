/*
 * The first tap is saved by the base class, which then calls OnTaken; that writes the count and
 * starts the routine in which she rises, her glow shrinks and Vanish finally switches her off.
 */
namespace Tamsel;

/// <summary>One of the eight hidden fairies. The template HiddenFairy has her wired.</summary>
public class Fairy : Collectible
{
    public NoiseDead dead = null!;

    /// <summary>Her glow, which shrinks as she leaves.</summary>
    public SceneObject effect = null!;

    private const float LeaveTime = 2;
    private const float LeaveHeight = 5;

    public Action<Fairy>? aquiredAction { get; set; }

    protected override bool IsOwned => User.Instance.IsFairy(id);

    protected override bool IsSetComplete => User.Instance.IsCompleteFairy;

    public void Vanish()
    {
        dead.Reset();
        // Called before the rise has ended, this stops it halfway.
        StopAllRoutines();
        Object.Active = false;
    }

    protected override bool Save() => User.Instance.AquireFairy(id);

    protected override void OnTaken()
    {
        aquiredAction?.Invoke(this);
        WriteCount(User.Instance.Fairies, Common.NUM_FAIRY);
        PlayAnimIfAny("Aquired");
        StartRoutine(CoVanish());
    }

    private IEnumerator CoVanish()
    {
        (Vector3 start, Vector3 glow) = (Transform.LocalPosition, effect.Transform.LocalScale);
        dead.Dead(LeaveTime, 0, isSetInactive: false);
        yield return GameController.Instance.CoTimeAction(LeaveTime, t =>
        {
            // Both are reckoned from their starting values: at t = 0.5 she is 2.5 higher and her
            // glow half as large, and beyond 1 nothing changes.
            Transform.LocalPosition = start + (Vector3.UnitY * LeaveHeight * MathF.Min(t, 1));
            effect.Transform.LocalScale = glow * (1 - MathF.Min(t, 1));
        });
        Vanish();
    }
}
