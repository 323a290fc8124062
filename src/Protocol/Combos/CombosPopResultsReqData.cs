namespace Brenvale.Protocol;

/// <summary>The placements of a run by their grades; "stirUp" are those of burning mode.</summary>
public sealed class CombosPopResultsReqData
{
    public int activityId;
    public List<int> finishLevelId = [];
    public int excellentNum;
    public int superNum;
    public int greatNum;
    public int goodNum;
    public int stirUpExcellentNum;
    public int stirUpSuperNum;
    public int stirUpGreatNum;
    public int stirUpGoodNum;
}
