namespace Brenvale.Protocol;

/// <summary>
/// The state of a player's graffiti room. After the draw that finishes a floor it has that floor's cells, but the number and the model
/// of the next one.
/// </summary>
public sealed class GraffitiChamberGlobalData
{
    public int openState;
    public int floorsMaxNum;

    /// <summary>From 1.</summary>
    public int floorsNum;

    /// <summary>The model of the floor before; 0 on the first one.</summary>
    public int prefloorsLevelId;

    /// <summary>The model that is painted on this floor.</summary>
    public int floorsLevelId;

    /// <summary>The uncovered cells that the last gift takes.</summary>
    public int giftMaxProgress;
    public int giftProgress;
    public int brushNum;

    /// <summary>The free cells that are left today.</summary>
    public int brushFreeTimes;

    /// <summary>Coins for the next brush.</summary>
    public int brushBuyPrice;
    public int redPoint;
    public int diamond = -1;
    public int coin = -1;

    /// <summary>Diamonds for the next pack.</summary>
    public int comeOnGiftDiamond;

    /// <summary>What each purchase adds to that price.</summary>
    public int comeOnGiftBuyAddedDiamond;
    public List<GraffitiChamberGridPuzzleData> gridData = [];
    public List<GraffitiChamberGiftData> giftData = [];
    public List<GraffitiChamberComoeGiftData> comeOnGiftRewardData = [];
}
