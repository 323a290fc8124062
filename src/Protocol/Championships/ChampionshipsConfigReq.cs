namespace Brenvale.Protocol;

/// <summary>Asks for everything that the championships' page shows.</summary>
/// <param name="modelList">Of the levels that the last reply has listed, those that are unlocked on the device.</param>
public sealed record ChampionshipsConfigReq(int activityId, List<int> modelList) : ChampionshipsReq(activityId);
