using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>How far one player has come in the second world.</summary>
internal sealed class SecondWorldState
{
    /// <summary>The best results by level.</summary>
    public Dictionary<int, LevelRecord> Levels { get; set; } = [];

    /// <summary>Taken gifts, as city and number.</summary>
    public List<CityGiftKey> Gifts { get; set; } = [];

    /// <summary>Levels with three stars. Each has won a box.</summary>
    public int Boxes { get; set; }

    /// <summary>What the last result still owes.</summary>
    public OpenReward? Reward { get; set; }

    public WheelState? Wheel { get; set; }

    public sealed class LevelRecord
    {
        public int Stars { get; set; }

        public int Score { get; set; }

        /// <summary>The best building by hand, in thousandths.</summary>
        public int Building { get; set; }
    }

    public sealed record CityGiftKey(int City, int Gift);

    public sealed class OpenReward
    {
        public int Level { get; set; }

        public int Coins { get; set; }

        /// <summary>None when the result won no box, or it was taken.</summary>
        public TreasureBoxType Box { get; set; }

        public bool IsBoxTaken { get; set; }
    }
}
