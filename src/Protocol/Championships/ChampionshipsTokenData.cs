namespace Brenvale.Protocol;

/// <summary>The token rewards of a ranking period.</summary>
public class ChampionshipsTokenData
{
    public List<ChampionshipsTokenTaskData> tokenTaskList = [];

    /// <summary>The player's tokens, which are not spent.</summary>
    public int tokenNum;
}
