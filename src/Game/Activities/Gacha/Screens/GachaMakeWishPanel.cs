/*
 * Shows the gacha's kits, asks for confirmation of the chosen one and sends the wish. Once it is
 * made, the main gacha screen takes this one's place.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Lets the player choose the kit that this round's draws favour.</summary>
public sealed class GachaMakeWishPanel : Component
{
    public SceneObject Kits = null!;

    private static GachaManager Gacha => GachaManager.Instance;

    protected override void OnStart() => GachaKitView.ShowAll(Kits);

    /// <summary>
    /// The index must follow the order of KitIds, in which ShowAll fills the views.
    /// </summary>
    private void OnWish(int index)
    {
        var kit = (Kit)Gacha.KitIds[index];
        HomeUi.Ask(Texts.Get(TextId.WishFor, OfferUi.KitName(kit)), () => Gacha.MakeWish(kit, OnWished),
            yesText: Texts.Get(TextId.Ok), noText: Texts.Get(TextId.Cancel));
    }

    private void OnWished()
    {
        // The player may have left before the reply came.
        if (IsDestroyed) return;

        HomeUi.PlaySound("sparkle");
        UIManager.Instance.Replace(GameState.GachaMakeWishPanel, GameState.GachaPanel);
    }

    private void CloseUI() => EventScreen.Leave(GameState.GachaMakeWishPanel);
}
