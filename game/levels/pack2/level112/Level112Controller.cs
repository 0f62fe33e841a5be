using Quorvik.Module;

namespace Tamsel;

/// <summary>The sphinx's sum. One tablet may be taken, turned with two fingers and put into a free slot. It announces (<see cref="PuzzleShow"/>)
/// "Waiting" for a drop beside the slots or askew, "PutBack", "Wrong" and "Right".</summary>
public sealed class Level112Controller : SceneComponent
{
    public Level112Sphinx sphinx = null!;
    public CorrectMark correctMark = null!;
    public List<Level112Piece> pieces = [];
    public List<Level112Slot> slots = [];

    /// <summary>The tint of the tablets that must wait while another one is taken.</summary>
    public Color lockedColor = Color.White;

    private Level112Piece? selectPiece;
    private bool isMultiTouching;
    private float lastAngle;

    private static Level level => GameController.Instance.level;

    public void StartDragPiece(Level112Piece piece)
    {
        if (selectPiece is null)
        {
            SoundManager.Instance.PlaySE("Select2");
            selectPiece = piece;
            pieces.ForEach(other => Lock(other, other != piece));
        }
    }

    public void Reset()
    {
        selectPiece = null;
        foreach (Level112Piece piece in pieces)
        {
            Lock(piece, false);
            level.SortSprites(piece.Object, 0);
        }
    }

    /// <summary>The free slot in which the taken tablet lies straight, or -1.</summary>
    public int CheckSnapPiece() =>
        slots.Find(slot => slot.col.Bounds.Contains(selectPiece!.Transform.Position with { Z = 0 })) is { } below
        && detectDir() != 0 && !pieces.Exists(other => other != selectPiece && other.idx == below.idx) ? below.idx : -1;

    public void SnapPiece()
    {
        Level112Piece piece = selectPiece!;
        bool isUpright = detectDir() > 0;
        GameController.Instance.SoundAndVibration("Switch2", Vibration.Mode.Nope);
        piece.Transform.Position = slots[piece.idx].Transform.Position;
        piece.Transform.LocalAngles = new Vector3(0, 0, isUpright ? 0 : 180);
        if (isUpright && piece.idx == piece.StartIdx)
        {
            Reset();
            level.Announce("PutBack");
            return;
        }

        level.SetInputState(false);
        if (!isUpright && piece is { StartIdx: 1, idx: 0 or 1 })
        {
            correctMark.Show();
            SoundManager.Instance.StopBGM();
            SoundManager.Instance.PlaySE("Solved2");
            level.Announce("Right");
            GameController.Instance.DelayedAction(sphinx.Complete, 1);
        }
        else
        {
            sphinx.ShowLaugh(true);
            sphinx.Failed();
            level.Announce("Wrong");
            GameController.Instance.DelayedAction(level.FailAndReloadLevel, 0.5f);
        }
    }

    protected override void FrameStep()
    {
        bool wasMultiTouching = isMultiTouching;
        isMultiTouching = selectPiece is not null && !level.disableInput && InputManager.Instance.IsMultiTouch;
        if (isMultiTouching)
        {
            float angle = GetAngle();
            if (wasMultiTouching)
            {
                selectPiece!.Transform.LocalAngles += new Vector3(0, 0, angle - lastAngle);
            }

            lastAngle = angle;
        }
    }

    /// <summary>The direction from the first finger to the second, in degrees.</summary>
    private static float GetAngle()
    {
        InputManager input = InputManager.Instance;
        Vector3 way = input.ToWorldPoint(input.SecondTouchPosition) - input.WorldTouchPosition;
        return float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
    }

    /// <summary>1 for a tablet within 6 degrees of upright, -1 within 36 degrees of upside down, else 0.</summary>
    private int detectDir() => MathF.Abs(selectPiece!.Transform.LocalRotation.Z) switch
    {
        >= 0.95f => -1,
        <= 0.05f => 1,
        _ => 0,
    };

    private void Lock(Level112Piece piece, bool isLocked)
    {
        piece.IsInactive = isLocked;
        piece.SetSpriteColor(isLocked ? lockedColor : Color.White, 0);
    }
}
