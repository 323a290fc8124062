namespace Brenvale.Protocol;

/// <summary>The configuration of a level that is about to be played.</summary>
public class ResStartChallengeData
{
    public int cityId;
    public LevelCfgData? cityLevel;
}
