namespace Tamsel;

/// <summary>A carpet that is pushed to the right, off a goat coin. The template CoinCarpet has it wired.</summary>
public sealed class CarpetRoll : SlidingUnit
{
    /// <summary>Its rolled-up end, seen from the local x <see cref="rollShowX"/> on.</summary>
    public SceneObject roll = null!;
    public float rollShowX;

    /// <summary>The local x from which the coin can be taken.</summary>
    public float coinDetectX;

    /// <summary>The bump that the coin makes while it lies below.</summary>
    public SceneObject carpetCoin = null!;
    public GoatCoin goatCoin = null!;

    private bool isCoinAquired;
    private bool isSound;

    public override void Init(Level level)
    {
        base.Init(level);
        if (User.Instance.IsGoatCoin(level.data.level))
        {
            OnAquiredCoin(goatCoin);
        }
        else
        {
            goatCoin.aquiredAction = OnAquiredCoin;
            goatCoin.IsInactive = true;
        }
    }

    public override void StartDrag(Vector3 point, Vector3 offset)
    {
        base.StartDrag(point, offset);
        isSound = false;
    }

    public override bool UpdateDrag(Vector3 point, Vector3 offset)
    {
        float before = lastPoint.X;
        bool isOver = base.UpdateDrag(point, offset);
        roll.Active = Transform.LocalPosition.X >= rollShowX;
        if (!isSound && lastPoint.X != before && roll.Active)
        {
            isSound = true;
            level.PlaySEInList("Roll");
        }

        if (!isCoinAquired)
        {
            carpetCoin.Active = goatCoin.IsInactive = Transform.LocalPosition.X < coinDetectX;
        }

        return isOver;
    }

    private void OnAquiredCoin(GoatCoin coin) => (isCoinAquired, carpetCoin.Active) = (true, false);
}
