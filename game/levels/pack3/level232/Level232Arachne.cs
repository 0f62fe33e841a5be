namespace Tamsel;

/// <summary>The spider woman. Pepe and Kai tell her what to play.</summary>
public sealed class Level232Arachne : SceneComponent
{
    public BoxCollider col = null!;
    public SimpleAnimationController anim = null!;
    public SceneObject sweat = null!;
    public NoiseDead dead = null!;

    /// <summary>Whether she has seen Kai's muscles. From then on she neither fights Pepe nor blows kisses.</summary>
    public bool IsUpset { get; set; }

    public void PlayOnce(string state) => anim.PlayAnim(state, anim.PlayDefault);
}
