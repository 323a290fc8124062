namespace Brenvale.Server;

/// <summary>The prices of the travel diary. The file Rules/TravelDiary.json can change them.</summary>
internal sealed class DiaryRules
{
    /// <summary>In diamonds. Each purchase of a day adds it to the next price.</summary>
    public int MilesPriceStep { get; set; } = 10;
}
