namespace Tamsel;

/// <summary>The hero of a number battle. He may also have the states "Hop" and "Grows".</summary>
public sealed class MathBattlePlayer : MathBattleUnit
{
    private const float HopTime = 0.5f;

    /// <summary>The height of a hop over its progress.</summary>
    public Curve jumpCurve = null!;

    public MathBattlePlayer() => type = Type.Player;

    public void Move(Cell cell) => StartRoutine(CoMove(cell));

    private IEnumerator CoMove(Cell cell)
    {
        (Vector3 start, Vector3 end) = (Transform.LocalPosition, controller.GridToPoint(cell));
        SoundManager.Instance.PlaySE("Switch");
        Act("Hop");
        yield return GameController.Instance.CoTimeAction(HopTime, t =>
            Transform.LocalPosition = Vector3.Lerp(start, end, MathF.Min(t, 1)) + (Vector3.UnitY * jumpCurve.At(MathF.Min(t, 1))));
        (pos, Transform.LocalPosition) = (cell, end);
        controller.StartAction();
    }
}
