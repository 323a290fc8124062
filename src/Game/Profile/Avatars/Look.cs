namespace Brenvale.Game.Profile;

/// <summary>A head, frame or card that can be chosen. <paramref name="Key"/> names it in stored keys.</summary>
internal sealed record Look(int Id, string Key, bool IsOwned, bool IsNew, string Description, string LockHint);
