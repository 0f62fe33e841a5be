namespace Tamsel;

/// <summary>The butler, who asks for quiet and keeps an eye on the King.</summary>
public sealed class Level247MammonGhost : Unit
{
    /// <summary>Holds both looks, which face left.</summary>
    public Transform ghostBody = null!;
    public SceneObject ghostNormal = null!;
    public SceneObject ghostFailed = null!;
    public SceneObject balloon = null!;

    public override bool Detect()
    {
        level.PlaySEInList("Quiet");
        return base.Detect();
    }

    public void LookAtKing(Level247King king) =>
        ghostBody.LocalAngles = new Vector3(0, king.Transform.Position.X > Transform.Position.X ? 180 : 0, 0);

    public void Panic() => (ghostFailed.Active, ghostNormal.Active) = (true, false);
}
