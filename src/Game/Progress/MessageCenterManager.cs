/*
 * Offers the mailbox calls on a singleton; Init and Request have empty bodies and change nothing.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Mails to the player.</summary>
public sealed class MessageCenterManager : InnerSingleton<MessageCenterManager>
{
    [Pending("mailbox")]
    public void Init()
    {
    }

    [Pending("mailbox")]
    public void Request()
    {
    }
}
