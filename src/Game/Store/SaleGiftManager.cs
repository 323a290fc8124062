/*
 * Gives callers a single entry point for sale offers. The methods have empty bodies, so calling
 * them changes nothing, and the sprite lookup returns null for any name, which its callers have to
 * allow for.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Store;

/// <summary>Offers at a lower price.</summary>
public sealed class SaleGiftManager : InnerSingleton<SaleGiftManager>
{
    [Pending("store")]
    public void Init()
    {
    }

    [Pending("store")]
    public Sprite? GetSpriteByIconNameFromIcon(string iconName) => null;

    [Pending("store")]
    public void LoadDataFromServer()
    {
    }

    [Pending("store")]
    public void WhenAriTicketBuyDialogClosed()
    {
    }

    [Pending("store")]
    public void UnlockNormalRole(int charId, CharactorRarityLevel rarity)
    {
    }

    [Pending("store")]
    public void ActiveHeteroRole(int charId, CharactorRarityLevel rarity)
    {
    }
}
