namespace Tamsel;

/// <summary>The sockets of the gate. Any goat coin fits any of them.</summary>
public sealed class Level258CoinSlot : SceneComponent
{
    /// <summary>The coin in each socket, hidden while that is empty.</summary>
    public List<SceneObject> coins = [];

    public int NumCoin => coins.Count(coin => coin.Active);

    public bool IsComplete => NumCoin == coins.Count;

    /// <summary>Fills the nearest empty socket that the coin covers. Returns whether there is one.</summary>
    public bool OnDropCoin(Level258GoatCoin coin)
    {
        SceneObject? socket = coins.Where(place => !place.Active && coin.col!.Bounds.Contains(place.Transform.Position))
            .MinBy(place => Vector3.Distance(place.Transform.Position, coin.Transform.Position));
        if (socket is null)
        {
            return false;
        }

        coin.level.PlaySEInList("CoinSet");
        coin.level.PlaySEInList("Coin");
        socket.Active = true;
        return true;
    }
}
