namespace Tamsel;

/// <summary>A place for a card of a <see cref="Level136Controller"/>, with a box collider. It plays its states "Right", "Wrong", "Overloaded"
/// (the lich on Pepe's place) and "Default" (empty again), if it has them.</summary>
public class Level136TargetPos : SceneComponent
{
    /// <summary>The drawing order of a card that stands here.</summary>
    public int Order;

    /// <summary>Who belongs here.</summary>
    public Level136Unit.UnitId myUnitId;

    /// <summary>The mark of the empty place.</summary>
    public SpriteRenderer target = null!;

    /// <summary>How far Pepe's place sags under the lich, in units.</summary>
    private const float Sag = 3;

    public BoxCollider col => field ??= Get<BoxCollider>()!;

    /// <summary>The card that stands here.</summary>
    public Level136Unit? unit { get; private set; }

    private bool IsOverloaded => unit?.unitId == Level136Unit.UnitId.Lich && myUnitId == Level136Unit.UnitId.Pepe;

    /// <summary>Takes any card unless there is one already, and returns whether it did.</summary>
    public virtual bool SetUnit(Level136Unit card)
    {
        if (unit is not null)
        {
            return false;
        }

        unit = card;
        card.Transform.Position = Transform.Position - (Vector3.UnitY * (IsOverloaded ? Sag : 0));
        card.level.SortSprites(card.Object, Order);
        Show(card, isHere: true);
        SoundManager.Instance.PlaySE("Landing2");
        Answer();
        return true;
    }

    /// <summary>Whoever keeps the place from another card is told again that he is wrong here.</summary>
    public void Refuse()
    {
        if (unit is not null && unit.unitId != myUnitId)
        {
            Answer();
        }
    }

    public void RemoveUnit()
    {
        if (unit is not null)
        {
            Show(unit, isHere: false);
            unit = null;
            Get<ClipPlayer>()?.PlayIfAny("Default");
        }
    }

    private void Answer() => Get<ClipPlayer>()?.PlayIfAny(unit?.unitId == myUnitId ? "Right" : IsOverloaded ? "Overloaded" : "Wrong");

    private void Show(Level136Unit card, bool isHere)
    {
        target.Object.Active = !isHere;
        if (card.unitId == myUnitId && card.targetUnit is { } pose)
        {
            pose.Active = isHere;
            card.ShowSprite(!isHere);
        }
        else if (IsOverloaded)
        {
            card.ShowShadow(!isHere);
        }
    }
}
