namespace Brenvale.Protocol;

/// <summary>Asks what the challenge in a cell takes.</summary>
public sealed record TreasureHuntGetChallengeLevelReqData(int id, int pos);
