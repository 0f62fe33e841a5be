/*
 * Lets him be dragged about with his sweat showing, and decides at the drop. Outside the trap the
 * base class finishes the drag; inside it, input is locked and CoDead swaps his parts for one
 * picture, freezes it and fails the level.
 */
namespace Tamsel;

/// <summary>Abel, who freezes if he is carried to the false princess.</summary>
public sealed class Level70Unit : DragAndDropUnit
{
    private const float FreezeTime = 3;

    /// <summary>The trap.</summary>
    public BoxCollider target = null!;

    /// <summary>His picture in one piece, which takes the place of the <see cref="hideObjects"/> and turns to ice.</summary>
    public SpriteRenderer sr = null!;
    public Color deadColor;
    public SceneObject deadParticle = null!;
    public List<SceneObject> hideObjects = [];
    public SceneObject sweat = null!;

    private bool isDead;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        sweat.Active = true;
    }

    public override void EndDrag()
    {
        sweat.Active = false;
        // Once he is caught, a further drop only hides the sweat, so CoDead can't run twice.
        if (isDead)
        {
            return;
        }

        if (!IsIntersects(target))
        {
            base.EndDrag();
            return;
        }

        GameController.Instance.VibrationNope();
        isDead = true;
        SetInputState(false);
        StartRoutine(CoDead());
    }

    private IEnumerator CoDead()
    {
        hideObjects.ForEach(thing => thing.Active = false);
        deadParticle.Transform.Position = Transform.Position + new Vector3(0, 2, 0);
        deadParticle.Active = sr.Object.Active = true;
        PlaySound("Freezing");
        yield return GameController.Instance.CoTimeAction(FreezeTime, share =>
        {
            // Capped at 1 so that colour and opacity stop at their end values; after 1.5 of the 3
            // seconds both are halfway.
            float k = MathF.Min(share, 1);
            sr.Color = Color.Lerp(Color.White, deadColor, k);
            sr["_MixOpacity"] = 1 - k;
        });
        PlaySound("Dalua");
        level.FailAndReloadLevel();
    }
}
