namespace Brenvale.Protocol;

/// <summary>A claimed step, and how the others stand.</summary>
public sealed class ChampionshipsTokenRewardData : ChampionshipsTokenData, IGoodsTotals
{
    public int id;
    public List<CBagItem> changeItemList { get; set; } = [];

    /// <summary>1 when another step can be claimed.</summary>
    public int redPoint;
    public int curDays;
}
