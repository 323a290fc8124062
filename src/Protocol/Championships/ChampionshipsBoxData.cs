namespace Brenvale.Protocol;

/// <summary>An opened championship box.</summary>
/// <param name="id">The box as a kind of goods.</param>
public sealed record ChampionshipsBoxData(int id, List<CBagItem> boxRewardList);
