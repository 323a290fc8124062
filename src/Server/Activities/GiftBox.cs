using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>A gift that the player takes as it is, or with more in it for coins.</summary>
/// <param name="Mark">The progress at which it is full.</param>
internal sealed record GiftBox(int Id, int Mark, CBagItem Plain, CBagItem Larger, int Coins);
