using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the championships decide by, beside their rows in the tables.</summary>
internal sealed class ChampionshipRules
{
    /// <summary>The days of a ranking period.</summary>
    public int Days { get; set; } = 3;

    /// <summary>How long before its end the places are counted.</summary>
    public int CountingMinutes { get; set; } = 5;

    /// <summary>The bonus of the favoured star sign, in thousandths.</summary>
    public int SignBonus { get; set; } = 150;

    /// <summary>A period has one guard of each group.</summary>
    public GuardRule[] Guards { get; set; } = [];

    /// <summary>The other players of a room.</summary>
    public int Opponents { get; set; } = 19;

    /// <summary>The players of a room measure themselves by the player's best period, but by this at least.</summary>
    public int LeastScore { get; set; } = 5000;

    /// <summary>The points that earn a token.</summary>
    public int PointsPerToken { get; set; } = 100;

    public List<TokenStepRule> Steps { get; set; } = [];

    /// <summary>By the last place that gets the reward.</summary>
    public List<PlaceRule> Places { get; set; } = [];

    public BoxRule Box { get; set; } = new();

    /// <summary>The chance of a prop that improves combos, in percent.</summary>
    public int ComboChance { get; set; } = 20;

    /// <summary>The chance of a prop that doubles points, in percent.</summary>
    public int DoubleChance { get; set; } = 15;

    /// <summary>The props that can be taken along.</summary>
    public int[] Props { get; set; } = [];

    /// <summary>The prop that is used in the level.</summary>
    public int LevelProp { get; set; }

    /// <summary>The kits that are always sold in the game, whose models can be asked for.</summary>
    public int[] Kits { get; set; } = [];

    /// <summary>The events whose kits can be asked for while they run.</summary>
    public ActivityOpenStateType[] KitEvents { get; set; } = [];

    public int CoinsPerMaterial { get; set; } = 10;

    /// <summary>Replaces the model of a pack that the player owns.</summary>
    public int ModelReplacement { get; set; } = 6;

    public static ChampionshipRules Of(Visitor visitor) => visitor.Rules.On<ChampionshipRules>("Championships");

    /// <param name="Bonus">In thousandths.</param>
    internal sealed record GuardRule(int[] Characters, int Bonus);

    internal sealed record TokenStepRule(int Tokens, int Boxes, Dictionary<int, int> Goods);

    internal sealed record PlaceRule(int To, int Boxes, Dictionary<int, int> Goods);

    /// <summary>What is in each championship box.</summary>
    internal sealed class BoxRule
    {
        public int Materials { get; set; } = 3;

        /// <summary>Kinds of materials, and how often they come.</summary>
        public Dictionary<int, int> Weights { get; set; } = [];

        public int Coins { get; set; } = 50;

        /// <summary>The chance of a piece of the event's character, in percent.</summary>
        public int PieceChance { get; set; } = 10;
    }
}
