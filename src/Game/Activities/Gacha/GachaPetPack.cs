using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The pet of the gacha's first character. Only a gacha without a wish offers it.</summary>
public static class GachaPetPack
{
    private const int CoinScene = 53;

    private static StoredInt WasPetShown => new("showPetKeyVal", KeyStore.Account);

    /// <summary>Opens the get-pet screen, once, when the pet can be unlocked.</summary>
    public static bool ShowPetIfDue()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(GachaManager.Instance.Chars.FirstOrDefault());
        if (character is null || !character.IsUnlockedByLevel(CharacterForm.First) || !character.IsPetCanUnlock()) return false;
        if (WasPetShown.IsSet) return false;

        WasPetShown.IsSet = true;
        UIManager.Instance.ShowUIWithInputData(GameState.GetPetPanel, UIGroup.SECOND, character.Id);
        return true;
    }

    /// <summary>Opens the pack, once, for a player who came to buy it.</summary>
    public static bool OfferIfAsked()
    {
        if (!GachaManager.Instance.IsOpenBuyPet) return false;

        GachaManager.Instance.IsOpenBuyPet = false;
        Offer();
        return true;
    }

    public static void Offer() => UIManager.Instance.ShowUIWithInputData(GameState.BuyPetPanel, UIGroup.SECOND, PetEnum.PNCM);

    public static void Grant(PayProductEnum product)
    {
        foreach (var goods in OfferUi.RewardOf(product))
        {
            StoreServices.AddLocally(goods.Type, goods.Count, goods.Type == GoodsType.Coin ? CoinScene : 0);
            if (goods.Type == GoodsType.GaCha_Wish_1) GachaReports.Tickets(GachaReports.PetPack, goods.Count);
            if (goods.Type == GoodsType.PNC_Cat) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_pet_collect, 1, 1, goods.Count);
        }

        if (UIManager.Instance.IsOpenPanel(GameState.GachaPanel)) ShowPetIfDue();
    }
}
