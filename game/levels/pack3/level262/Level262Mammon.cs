namespace Tamsel;

/// <summary>Mammon, who stands before the safe in which he keeps the skeleton master.</summary>
public sealed class Level262Mammon : SceneComponent
{
    /// <summary>Where the King provokes him.</summary>
    public BoxCollider col = null!;

    /// <summary>Where he stands after his attack.</summary>
    public Transform mammonMovePos = null!;
    public SimpleAnimationController anim = null!;
    public BoxCollider eyeCol = null!;

    /// <summary>1 once he has stepped aside.</summary>
    public int state { get; private set; }

    public void RemoveEye() => anim.PlayAnim("RemoveEye", null);

    public IEnumerator CoStepAside(float time)
    {
        yield return GameController.Instance.CoMove(Transform, mammonMovePos.Position, time);
        anim.PlayDefault();
        state = 1;
    }
}
