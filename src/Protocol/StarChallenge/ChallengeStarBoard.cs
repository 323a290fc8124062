namespace Brenvale.Protocol;

/// <summary>A reply with all floors.</summary>
public class ChallengeStarBoard : ChallengeStarState
{
    /// <summary>The floor of the star that this request has lit; 0 for none.</summary>
    public int floorId;

    /// <summary>The star that this request has lit; 0 for none.</summary>
    public int poolId;

    public List<ChallengeStarFloorData> starFloorList = [];
}
