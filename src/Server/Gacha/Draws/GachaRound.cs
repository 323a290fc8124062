namespace Brenvale.Server;

/// <summary>What is stored of a player in one round of a gacha.</summary>
internal sealed class GachaRound
{
    public int Draws { get; set; }

    public int Wish { get; set; }

    public List<int> ClaimedGifts { get; set; } = [];

    public DateTimeOffset? FirstTenDraw { get; set; }
}
