namespace Tamsel;

/// <summary>A place where no line can begin, and which says so when it is touched. The scene may answer with its state Denied.</summary>
public sealed class DrawingGameCol : SceneComponent
{
    public Collider col = null!;
    public ShakeController? shake;

    public void Deny()
    {
        SoundManager.Instance.PlaySE("Denied");
        shake?.StartShake(0.2f, 0.05f);
        GameController.Instance.level.Announce("Denied");
    }

    protected override void FrameStep()
    {
        Level level = GameController.Instance.level;
        if (level.IsTouchObject(col) && col.Contains(level.TouchPosition()))
        {
            Deny();
        }
    }
}
