namespace Brenvale.Protocol;

/// <summary>Reports an attempt at a challenge, or starts another one.</summary>
public sealed class TreasureHuntReqChallengeLevel : ReqChallengeLevel
{
    public int id;
    public int pos;

    /// <summary>1 takes energy for another attempt. If its building is skipped, it is scored at once.</summary>
    public int isNeedPower;

    /// <summary>The cells that the game expects a win to free; the server works them out by itself.</summary>
    public List<TreasureHuntCaseUpdateData> caseList = [];
}
