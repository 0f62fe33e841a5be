namespace Tamsel;

/// <summary>Judges a line when the finger is lifted: it must not have touched anything but good apples.</summary>
public sealed class Level9LineDrawer : LineDrawer
{
    private const int Good = 1;

    /// <summary>The trouble after a wrong line. It lasts until the next one.</summary>
    public SceneObject sweat = null!;
    public SimpleAnimationController knight = null!;

    /// <summary>What he plays when the line is right.</summary>
    public string knightWin = "Win";

    public override void EndDrag()
    {
        base.EndDrag();
        if (points.Count > 1)
        {
            StartRoutine(CoCheckResult());
        }
    }

    private IEnumerator CoCheckResult()
    {
        level.SetInputState(false);
        sweat.Active = false;
        bool isRight = snapPoints.TrueForAll(snap => !snap.IsSnapped || snap.id == Good);
        if (isRight)
        {
            SoundManager.Instance.PlaySE("Solved2");
        }

        yield return 0.4f;
        if (isRight)
        {
            knight.PlayAnim(knightWin, LevelComplete);
        }
        else
        {
            level.Failed(OnShowLevelFaield);
        }
    }

    private void OnShowLevelFaield()
    {
        sweat.Active = true;
        ClearLine();
        level.SetInputState(true);
    }
}
