using Brenvale.Game.Framework;

namespace Brenvale.Game.Progress;

/// <summary>Mails to the player.</summary>
[Pending("mailbox")]
public sealed class MessageCenterManager : InnerSingleton<MessageCenterManager>
{
    public void Init()
    {
    }
}
