namespace Tamsel;

/// <summary>Abel with the mirror, which works when it is held before a face for a moment. Both faces look left.</summary>
public sealed class Level54Knight : LandingKnight
{
    private const float needToMirrorTime = 0.25f;
    private const float mirrorDistance = 0.2f;

    public Level54Peasant peasant = null!;

    /// <summary>Where the mirror must be held.</summary>
    public Transform kingFacePos = null!;
    public Transform daluaFacePos = null!;
    public SceneObject mirror = null!;

    /// <summary>When his middle is this near to that point, he aims the mirror by himself: no hand is as exact as the mirror needs.</summary>
    public float aimDistance = 2.2f;

    private float mirroringTime;
    private bool isShockSound;
    private bool isAnswered;

    private Level54 Story => (Level54)level;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        mirroringTime = 0;
        isAnswered = false;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        base.UpdateDrag(point, offset);
        Vector3 face = (Story.State == 0 ? kingFacePos : daluaFacePos).Position;
        bool isNear = Vector3.Distance(col!.Bounds.Center, face) <= aimDistance;
        bool isCrowded = Story.State == 0 && peasant.PigState == 0;
        if (isNear && !isCrowded)
        {
            Face(right: true);
            Transform.Position += face - mirror.Transform.Position;
        }
        else if (isNear && !isAnswered)
        {
            isAnswered = true;
            level.Announce("Crowded");
        }

        if (!isCrowded && Vector3.Distance(mirror.Transform.Position, face) <= mirrorDistance)
        {
            Reflect();
        }
        else
        {
            mirroringTime = 0;
        }

        return false;
    }

    /// <summary>Let go while the mirror shows a face, he holds it up for the rest of the time by himself.</summary>
    public override void EndDrag()
    {
        if (mirroringTime is > 0 and < needToMirrorTime)
        {
            IsDragging = false;
            SetInputState(false);
            StartRoutine(CoHoldUp());
        }
        else
        {
            base.EndDrag();
        }
    }

    private IEnumerator CoHoldUp()
    {
        yield return needToMirrorTime - mirroringTime;

        Story.SetState(Story.State + 1);
    }

    private void Reflect()
    {
        if (mirroringTime == 0)
        {
            level.Announce(Story.State == 0 ? "KingLooks" : "DaluaLooks");
        }

        if (Story.State == 1 && !isShockSound)
        {
            isShockSound = true;
            PlaySound("Shock");
        }

        mirroringTime += World.FrameTime;
        if (mirroringTime >= needToMirrorTime)
        {
            Story.SetState(Story.State + 1);
        }
    }
}
