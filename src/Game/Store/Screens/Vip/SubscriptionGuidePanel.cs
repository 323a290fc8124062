/*
 * Closes the panel that explains the subscription; its only action is to hide it.
 */
using Brenvale.Engine;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Explains the subscription.</summary>
public sealed class SubscriptionGuidePanel : Component
{
    public void OnClose() => Panels.HideUI(GameState.SubscriptionGuidePanel);
}
