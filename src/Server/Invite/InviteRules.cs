/*
 * Holds the code and name that Invitations uses for the built-in friend.
 */
namespace Brenvale.Server;

/// <summary>The built-in friend.</summary>
internal sealed class InviteRules
{
    public string FriendCode { get; set; } = "";

    public string FriendName { get; set; } = "";
}
