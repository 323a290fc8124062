namespace Brenvale.Protocol;

/// <summary>What a combo run has earned.</summary>
public class CombosPopResultsSyncData
{
    public int score;
}
