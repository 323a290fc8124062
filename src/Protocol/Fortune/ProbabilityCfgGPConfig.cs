namespace Brenvale.Protocol;

/// <summary>How likely bombs are on the floors of the fortune tower that no plan covers.</summary>
public sealed class ProbabilityCfgGPConfig
{
    /// <summary>The first floor with a bomb, counted from 0.</summary>
    public int startBoomFloor;

    /// <summary>What each floor adds, in percent.</summary>
    public float boomProbability;

    /// <summary>What each floor adds on top for every five floors below it, in percent.</summary>
    public float boomUpProbability;
}
