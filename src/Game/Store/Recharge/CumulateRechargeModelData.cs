namespace Brenvale.Game.Store;

/// <summary>One tier of the top-up track: a level, and the cents to spend for it.</summary>
public sealed record CumulateRechargeModelData(int Id, PuzzleName LevelId, int LevelExchangeUSPrice)
{
    public CumulateRechargeModeStatus CumulateRechargeModeStatus { get; set; } = CumulateRechargeModeStatus.UnExchange;
}
