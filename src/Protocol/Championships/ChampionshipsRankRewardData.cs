namespace Brenvale.Protocol;

/// <summary>The claimed rewards of earlier places.</summary>
public sealed record ChampionshipsRankRewardData(ChampionshipsAutoRewardData rankRewardList, List<CBagItem> changeItemList) : IGoodsTotals;
