namespace Tamsel;

/// <summary>A ghost who ends on the washing line when he is hit.</summary>
public sealed class Level254Ghost : GhostGameGhost
{
    public Level254King king = null!;
    public ClipPlayer show = null!;

    /// <summary>What is left of him, hidden on the line.</summary>
    public SceneObject washing = null!;

    public override void SetDead()
    {
        base.SetDead();
        king.Hits++;
        show.Play("Beaten");
        washing.Active = true;
    }
}
