using Type = Corvane.OneStrokeMazeCommon.Type;

namespace Corvane;

/// <summary>A thing on a cell. It is made once and then only hidden and shown, so that any position can be put on the board.</summary>
public class OneStrokeMazeItem : SceneComponent
{
    public Type type;

    /// <summary>Takes the picture of its number from <see cref="colorVariation"/>.</summary>
    public SpriteRenderer? sprite;
    public List<Sprite> colorVariation = [];

    /// <summary>Whether it stands up, and so hides what is in the row behind. The others lie flat under everything.</summary>
    public bool IsSetOrder = true;

    public int typeId { get; private set; }

    public Cell Pos { get; private set; }

    public bool IsDead { get; protected set; }

    public virtual void Init(Cell pos, int typeId)
    {
        (Pos, this.typeId) = (pos, typeId);
        if (sprite is not null && typeId >= 0 && typeId < colorVariation.Count)
        {
            sprite.Sprite = colorVariation[typeId];
        }
    }

    public void Dead() => (IsDead, Object.Active) = (true, false);

    public virtual void Show() => (IsDead, Object.Active) = (false, true);

    public virtual void FromHistory(OneStrokeMazeHistoryNode node)
    {
        if (node.IsDead)
        {
            Dead();
        }
        else if (IsDead)
        {
            Show();
        }
    }

    /// <summary>Draws the eye to itself: it is in the way, or is still needed.</summary>
    public void Nudge() => Play("Nudge");

    protected void Play(string state) => Get<ClipPlayer>()!.Play(state);
}
