using Tamsel;
using static Corvane.OneStrokeMazeCommon;

namespace Corvane;

/// <summary>A slab over the pit, or a plate of iron.</summary>
public sealed class OneStrokeMazeCell : SceneComponent
{
    /// <summary>Shown while the walker may step here.</summary>
    public SceneObject selector = null!;

    /// <summary>Shown in its place if that step would be his last.</summary>
    public SceneObject warning = null!;
    public SceneObject floor = null!;
    public SceneObject fixedFloor = null!;
    public NoiseDead dead = null!;

    /// <summary>The slabs take turns with these pictures.</summary>
    public List<Sprite> slabs = [];

    public Cell Pos { get; private set; }

    public bool IsDead { get; private set; }

    public bool IsFixed { get; private set; }

    public void Init(Cell pos, FloorType fType)
    {
        (Pos, IsFixed) = (pos, fType == FloorType.Fixed);
        (floor.Active, fixedFloor.Active) = (!IsFixed, IsFixed);
        floor.Get<SpriteRenderer>()!.Sprite = slabs[((pos.X + pos.Y) % 2) + (2 * ((pos.X + (2 * pos.Y)) % 3))];
    }

    public void Select(bool on, bool isDeadly) => (selector.Active, warning.Active) = (on && !isDeadly, isDeadly);

    public void Dead(bool isEffect)
    {
        (IsDead, Object.Active) = (true, isEffect);
        if (isEffect)
        {
            Get<ClipPlayer>()!.Play("Crumble");
            dead.Dead(0.25f, 0.25f, isSetInactive: true);
        }
    }

    public void Show()
    {
        (IsDead, Object.Active) = (false, true);
        dead.ResetAll();
        Get<ClipPlayer>()!.Play("Default");
    }

    public void FromHistory(OneStrokeMazeHistoryNode node)
    {
        if (node.IsDead)
        {
            Dead(isEffect: false);
        }
        else if (IsDead)
        {
            Show();
        }
    }
}
