namespace Brenvale.Protocol;

/// <summary>What was in a paid pack; nothing when it was claimed before.</summary>
public sealed record ChampionshipsSaleGiftRewardData(
    int payProductEnum, List<ChampionshipsGiftRewardItem> champShipRewardList, List<CBagItem> changeItemList) : IGoodsTotals;
