using Platform.Sounds;

namespace Tamsel;

/// <summary>A block that cracks under taps while nothing lies on it, and at last falls into smaller ones. The scene answers "Covered",
/// "Cracked" and "Split".</summary>
public sealed class Level119CrackBlock : Level118Block
{
    /// <summary>Shows more of the crack the higher it is scaled.</summary>
    public SpriteMask mask = null!;

    /// <summary>The taps that split it.</summary>
    public int maxCount = 8;

    public float startMaskScale;
    public float endMaskScale;
    public Sound crackSound = null!;

    /// <summary>Hidden at their places on the floor, to which they hop out of the block.</summary>
    public List<Level118Block> splitBlocks = [];

    /// <summary>The longest way of a finger that is still a tap.</summary>
    private const float detectLen = 0.1f;

    private const float HopTime = 0.5f;
    private const float HopHeight = 3;

    private Vector3 touchPt;
    private Vector3 startPos;
    private int tapCount;
    private float dragLen;
    private bool enableCrack;

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        enableCrack = !balance.IsBlockOnTop(this);
        base.StartDrag(point, offset);
        (touchPt, dragLen, startPos) = (point, 0, Transform.Position);
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        dragLen += Vector3.Distance(touchPt, point);
        touchPt = point;
        return base.UpdateDrag(point, offset);
    }

    public override void EndDrag()
    {
        bool isTap = dragLen <= detectLen;
        if (isTap && enableCrack)
        {
            Crack();
        }

        if (tapCount >= maxCount)
        {
            Split();
            return;
        }

        base.EndDrag();
        if (isTap)
        {
            level.Announce(enableCrack ? "Cracked" : "Covered");
        }
    }

    private void Crack()
    {
        Transform.Position = startPos;
        tapCount++;
        mask.Transform.LocalScale = new Vector3(1, float.Lerp(startMaskScale, endMaskScale, (float)tapCount / maxCount), 1);
        SoundManager.Instance.PlaySE(crackSound);
        GameController.Instance.VibrationPop();
    }

    private void Split()
    {
        PlaySound("Solved2");
        level.Announce("Split");
        foreach (Level118Block piece in splitBlocks)
        {
            piece.Object.Active = true;
            piece.StartRoutine(CoHop(piece, startPos));
        }

        Object.Active = false;
    }

    private static IEnumerator CoHop(Level118Block piece, Vector3 from)
    {
        Vector3 home = piece.Transform.Position;
        piece.IsInactive = true;
        yield return null; // the piece first starts, and takes this place as its home
        yield return GameController.Instance.CoTimeAction(HopTime, share =>
        {
            float t = float.Min(share, 1);
            piece.Transform.Position = Vector3.Lerp(from, home, t) + new Vector3(0, HopHeight * 4 * t * (1 - t), 0);
        });
        piece.IsInactive = false;
    }
}
