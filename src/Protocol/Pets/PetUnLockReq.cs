namespace Brenvale.Protocol;

/// <summary>Asks to unlock a pet with its pieces.</summary>
public sealed record PetUnLockReq(int petId);
