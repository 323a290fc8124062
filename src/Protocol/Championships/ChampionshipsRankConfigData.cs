namespace Brenvale.Protocol;

/// <summary>The reward for some places.</summary>
/// <param name="rank">One place or a range, as in "4-10".</param>
/// <param name="reward">Goods and counts, as in "117_5|2_1000".</param>
public sealed record ChampionshipsRankConfigData(int id, string rank, string reward);
