namespace Tamsel;

/// <summary>The prize of a fight: a heart heals, the sword adds to the attack and all else to the defence.</summary>
public sealed class Lv225Item : SceneComponent
{
    /// <summary>The look of each <see cref="Type"/>.</summary>
    public List<SceneObject> items = [];
    public NoiseDead dead = null!;
    public SimpleAnimationController anim = null!;

    public enum Type
    {
        Sword,
        Armor,
        Shield,
        Hat,
        Heart,
    }

    public Type type { get; private set; }

    public int val { get; private set; }

    public void SetItem(Type type, int val)
    {
        (this.type, this.val) = (type, val);
        dead.ResetAll();
        items.ForEach(look => look.Active = look == items[(int)type]);
        anim.PlayDefault();
    }

    public void GetItem() => anim.PlayAnimSimple("Get", isHandleInputState: false);
}
