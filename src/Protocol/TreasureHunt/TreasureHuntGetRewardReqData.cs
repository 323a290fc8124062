namespace Brenvale.Protocol;

/// <summary>Takes what an open cell holds.</summary>
public sealed record TreasureHuntGetRewardReqData(int id, int pos);
