namespace Tamsel;

/// <summary>The hero of a <see cref="Sokoban"/>. He is drawn facing right, and plays his state Step if he has one.</summary>
public sealed class SokobanPlayer : SceneComponent
{
    public SimpleAnimationController? anim;

    /// <summary>Shown while he carries a sword.</summary>
    public SceneObject? sword;

    public Cell Pos { get; private set; }

    public bool HasSword { get; set; }

    /// <param name="pos">His new cell.</param>
    /// <param name="sokoban">His board.</param>
    /// <param name="updatePosition">Whether his picture goes there at once.</param>
    public void SetPos(Cell pos, Sokoban sokoban, bool updatePosition)
    {
        Pos = pos;
        if (updatePosition)
        {
            Transform.LocalPosition = sokoban.GridToPoint(pos);
            GameController.Instance.SortSprites(Object, -Sokoban.OrdersInRow * pos.Y);
        }
    }

    public void SetSword(bool on)
    {
        HasSword = on;
        sword?.Active = on;
    }

    /// <summary>Turns him towards a step. One that goes up or down leaves him as he is.</summary>
    public void Face(Cell step)
    {
        if (step.X != 0)
        {
            Transform.LocalAngles = new Vector3(0, step.X > 0 ? 0 : 180, 0);
        }
    }
}
