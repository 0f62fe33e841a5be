namespace Tamsel;

/// <summary>Whatever stands in the way of the hero of a <see cref="Sokoban"/>.</summary>
public sealed class SokobanObstacle : SceneComponent
{
    public Type type;

    /// <summary>What a level's ending may show on a cup.</summary>
    public SceneObject? cupFlash;

    /// <summary>On a plain board all but a wall can be pushed, and only the cups must reach a target.</summary>
    public enum Type
    {
        Cup,
        Box,
        Wall,
        Sword,
        Enemy,
    }

    public Cell Pos { get; private set; }

    /// <summary>Its number on the board, from 1.</summary>
    public int id { get; set; }

    /// <summary>What is dead is hidden, and takes up no cell.</summary>
    public bool IsDead { get; private set; }

    /// <inheritdoc cref="SokobanPlayer.SetPos"/>
    public void SetPos(Cell pos, Sokoban sokoban, bool updatePosition)
    {
        Pos = pos;
        if (!updatePosition)
        {
            return;
        }

        Transform.LocalPosition = sokoban.GridToPoint(pos);
        if (type == Type.Cup)
        {
            GameController.Instance.SortSpritesAndParticles(Object, -Sokoban.OrdersInRow * pos.Y, isParticleBack: true);
        }
        else
        {
            GameController.Instance.SortSprites(Object, -Sokoban.OrdersInRow * pos.Y);
        }
    }

    public void SetDead(bool isDead)
    {
        (IsDead, Object.Active) = (isDead, !isDead);
        if (type == Type.Enemy)
        {
            Get<NoiseDead>()?.ResetAll(); // he may come back by an undo
        }
    }
}
