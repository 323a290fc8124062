using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Shows and sells one sky-drop offer.</summary>
public sealed class SkyDropGiftDialog : Component
{
    [Pending("store")]
    public void Init(GiftData gift, GiftPushData record)
    {
    }
}
