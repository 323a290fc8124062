namespace Brenvale.Protocol;

/// <summary>How the fortune tower deals its next ride.</summary>
public sealed class FortuneHierarchyData
{
    public ProbabilityCfgGPConfig? probabilityCfgGPConfig;
    public FortuneFloorCfgGPConfig? fortuneFloorCfgGPConfig;
}
