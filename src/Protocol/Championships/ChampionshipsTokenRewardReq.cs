namespace Brenvale.Protocol;

/// <summary>Claims a step of the token rewards.</summary>
public sealed record ChampionshipsTokenRewardReq(int activityId, int id) : ChampionshipsReq(activityId);
