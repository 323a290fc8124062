namespace Brenvale.Protocol;

/// <summary>Takes a step of the token exchange.</summary>
public sealed record TowerReceiveScoreReqData(int scoreId);
