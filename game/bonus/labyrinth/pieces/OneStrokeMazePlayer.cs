using Tamsel;

namespace Corvane;

/// <summary>Somebody who walks the labyrinth. He shows what the rules have decided, and decides nothing.</summary>
public abstract class OneStrokeMazePlayer : SceneComponent
{
    public SceneObject selector = null!;
    public SceneObject shadow = null!;

    /// <summary>Turns with him.</summary>
    public SceneObject body = null!;
    public NoiseDead dead = null!;
    public SpriteRenderer keySprite = null!;
    public List<Sprite> keySprites = [];

    public int id { get; private set; }

    public bool HasSword { get; private set; }

    public bool HasKey => keySprite.Object.Active;

    /// <summary>Plays the figure that is seen.</summary>
    protected abstract SimpleAnimationController Anim { get; }

    public void Init(int id) => this.id = id;

    public void Select(bool on) => selector.Active = on;

    public virtual void SetSword(bool on) => HasSword = on;

    public void SetKey(bool on, int id) => (keySprite.Object.Active, keySprite.Sprite) = (on, keySprites[id]);

    public void Look(bool isRight) => body.Transform.LocalAngles = new Vector3(0, isRight ? 0 : 180, 0);

    public void Act(string state) => Anim.PlayAnimSimple(state, isHandleInputState: false);

    public virtual void SetIdle() => Anim.PlayDefault();

    public void StartMove() => Act("Step");

    public void Attack() => Act("AttackDown");

    public void EndAttack()
    {
        SetSword(false);
        SetIdle();
    }

    public void Dead() => Vanish("Ouch", 1);

    public void Fall(float time) => Vanish("Plunge", time);

    public void StartGoal(float time) => Vanish("Leave", time);

    public void Goal() => Object.Active = false;

    public void FromHistory(OneStrokeMazeHistoryPlayerNode node)
    {
        (Object.Active, shadow.Active) = (!node.IsGoaled, true);
        dead.ResetAll();
        SetSword(node.HasSword);
        SetKey(node.HasKey, node.KeyId);
        Look(node.IsDirRight);
        SetIdle();
    }

    /// <summary>He is seen whole for the first half of the time, so that his acting is not lost.</summary>
    private void Vanish(string state, float time)
    {
        (shadow.Active, selector.Active) = (false, false);
        Act(state);
        dead.Dead(time / 2, time / 2, isSetInactive: false);
    }
}
