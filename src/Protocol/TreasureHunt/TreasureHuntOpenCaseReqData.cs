namespace Brenvale.Protocol;

/// <summary>Opens a cell.</summary>
/// <param name="caseList">The changes that the game expects; the server works them out by itself.</param>
public sealed record TreasureHuntOpenCaseReqData(
    int id, int pos, TreasureHuntUseType useType, List<TreasureHuntCaseUpdateData> caseList);
