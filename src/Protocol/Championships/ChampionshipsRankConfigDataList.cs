namespace Brenvale.Protocol;

/// <summary>The rewards for all places.</summary>
public sealed record ChampionshipsRankConfigDataList(List<ChampionshipsRankConfigData> configList);
