namespace Brenvale.Server;

/// <summary>The stored state of a player in one gacha.</summary>
internal sealed class GachaState
{
    public DrawCounter Counter { get; set; } = new();

    /// <summary>How much was drawn of the goods that have no end.</summary>
    public Dictionary<int, int> DrawnGoods { get; set; } = [];

    public RoundState Round { get; set; } = new();

    /// <summary>The part that starts anew with every round.</summary>
    internal sealed class RoundState
    {
        public int Number { get; set; }

        public int Draws { get; set; }

        public int Wish { get; set; }

        public List<int> ClaimedGifts { get; set; } = [];

        public DateTimeOffset? FirstTenDraw { get; set; }
    }
}
