using Tamsel.Data;

namespace Tamsel;

/// <summary>A floor with a pair of scales.</summary>
public sealed class SpEventLevelBalanceGame : SpEventLevel
{
    public SpBalanceGame balanceGame = null!;

    public void InitData(SpBalanceGameData record) => balanceGame.StartGame(record);
}
