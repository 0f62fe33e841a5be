namespace Tamsel;

/// <summary>The hero of an <see cref="IceMaze"/>. He is drawn facing left, and carries one sword and one key at most.</summary>
public sealed class IceMazePlayer : IceMazeObject
{
    /// <summary>With the states Stop, Slide, Take, Attack, Win, Lose and Fall.</summary>
    public SimpleAnimationController? anim;
    public NoiseDead dead = null!;
    public SceneObject? shadow;

    /// <summary>Shown while he carries it.</summary>
    public SceneObject? sword;
    public SceneObject? key;

    public bool HasKey
    {
        get;
        set
        {
            field = value;
            key?.Active = value;
        }
    }

    public bool HasSword
    {
        get;
        set
        {
            field = value;
            sword?.Active = value;
        }
    }

    public void PlayIdleAnim() => PlayAnimSimple("Stop");

    public void PlayAnimSimple(string state) => anim?.PlayAnimSimple(state);

    /// <summary>Plays a state in passing: he slides on after one frame, however long it lasts.</summary>
    public IEnumerator CoPlayAnim(string state, float time)
    {
        PlayAnimSimple(state);
        yield return null;
    }
}
