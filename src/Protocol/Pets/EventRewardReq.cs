namespace Brenvale.Protocol;

/// <summary>Takes what a pet has found for the player.</summary>
public sealed record EventRewardReq(int petId);
