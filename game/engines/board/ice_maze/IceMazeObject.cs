namespace Tamsel;

/// <summary>Anything on a cell of an <see cref="IceMaze"/>. An enemy and a door have a <see cref="NoiseDead"/>. It may have the states Bumped,
/// Gone (it dissolves) and Strike (an enemy wins).</summary>
public class IceMazeObject : SceneComponent
{
    public Type type;

    /// <summary>Its pictures and figures, back to front. What lies flat on the ice has none here, and keeps its order.</summary>
    public List<SceneObject> sortTargets = [];

    private const int OrdersInRow = 10;

    public enum Type
    {
        Player,
        Enemy,
        Sword,
        Key,
        Door,
        Stairs,
        Wall,
        Hole,
    }

    public Cell Pos { get; set; }

    /// <summary>What is taken, beaten or opened no longer counts on the board.</summary>
    public bool IsDead { get; private set; }

    /// <summary>Lower rows are drawn in front.</summary>
    public void SortOrder()
    {
        for (int k = 0; k < sortTargets.Count; k++)
        {
            GameController.Instance.SortSprites(sortTargets[k], (-OrdersInRow * Pos.Y) + k);
        }
    }

    public void Dead() => (IsDead, Object.Active) = (true, false);

    /// <summary>It is dead at once, and hidden after so many seconds.</summary>
    public void Dissolve(float time)
    {
        IsDead = true;
        Get<ClipPlayer>()?.PlayIfAny("Gone");
        Get<NoiseDead>()!.Dead(time, 0, isSetInactive: true);
    }
}
