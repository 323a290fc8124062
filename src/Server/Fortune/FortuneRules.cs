using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The bombs of the fortune tower.</summary>
internal sealed class FortuneRules
{
    /// <summary>How likely a floor has a bomb.</summary>
    public int BombPercent { get; set; }

    /// <summary>The floors, from 1, whose part of the plan is fixed.</summary>
    public Dictionary<int, TowerFloorFlag> Flags { get; set; } = [];

    /// <summary>For rides without a plan.</summary>
    public ProbabilityCfgGPConfig Chances { get; set; } = new();
}
