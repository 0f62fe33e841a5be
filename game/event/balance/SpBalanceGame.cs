using Tamsel.Data;

namespace Tamsel;

/// <summary>A balance game that plays as its template is written, and begins in its close-up.</summary>
public sealed class SpBalanceGame : MansionBalanceGameController
{
    public SpBalanceGameData? data { get; private set; }

    public void StartGame(SpBalanceGameData data) => this.data = data;
}
