using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>What the towers ask for and pay.</summary>
internal sealed class TowerRules
{
    public TowerRule Sky { get; set; } = new();

    public TowerRule Attribute { get; set; } = new();

    /// <summary>The days on which each attribute tower opens; 1 is Monday.</summary>
    public Dictionary<TowerAttributeValue, List<int>> OpenDays { get; set; } = [];

    /// <summary>The props that can be taken into an attribute tower.</summary>
    public List<int> Props { get; set; } = [];

    /// <summary>The coins that a piggy bank holds; only a full one opens.</summary>
    public int BankSize { get; set; }

    /// <summary>What opening every bank but the first costs.</summary>
    public int BankDiamonds { get; set; }

    public List<TowerStepRule> Steps { get; set; } = [];

    /// <summary>The badge for every final place up to the given one.</summary>
    public Dictionary<int, int> Badges { get; set; } = [];

    public static TowerRules Of(Visitor visitor) => visitor.Rules.On<TowerRules>("Tower");
}
