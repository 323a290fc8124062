namespace Brenvale.Protocol;

/// <summary>Reports a finished model. Placements that counted double are counted twice.</summary>
public sealed class ChampionshipsReqChallengeLevelReq : ReqChallengeLevel
{
    public int activityId;
    public string name = "";
    public string avatar = "";
    public string avatarFrame = "";

    /// <summary>The props that the player took along.</summary>
    public List<int> costItemIdList = [];
}
