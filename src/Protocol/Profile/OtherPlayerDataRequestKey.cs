/*
 * Names the player and the save keys that a visitor asks for.
 */
namespace Brenvale.Protocol;

public sealed record OtherPlayerDataRequestKey(IReadOnlyList<string> keys, string userId)
{
    public const string Path = "rank/getOherUserDataByUserId";
}
