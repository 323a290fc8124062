namespace Brenvale.Protocol;

/// <summary>Starts a model of the championships, or exchanges materials for one of the kit.</summary>
public sealed record ChampionshipsLevelReq(int activityId, int levelId) : ChampionshipsReq(activityId);
