namespace Brenvale.Protocol;

/// <summary>A question about the championships that needs nothing else.</summary>
public record ChampionshipsReq(int activityId);
