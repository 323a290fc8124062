namespace Brenvale.Protocol;

/// <summary>Asks for the player's hunt.</summary>
/// <param name="caseList">What a bought kit opens.</param>
public sealed record TreasureHuntConfigReqData(int id, int isVip, List<TreasureHuntCaseUpdateData> caseList);
