/*
 * Turns one way of getting tickets into a named row with a button to the matching store page. Init
 * picks the label, the goods that select the page and whether the button works; a tap then opens
 * the store, in the arena's case only after its data has been requested.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>One way to get time tickets: a page of the store.</summary>
public sealed class TimeTicketHowToGetItem : Component
{
    private GoodsType storeGoods;

    public Text NameText = null!;
    public Button JumpBtn = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Init(CharacterGetManner getType)
    {
        (NameText.Text, storeGoods, JumpBtn.Interactable) = getType switch
        {
            CharacterGetManner.ArenaShop =>
                (Texts.Get(TextId.WayArenaShop), GoodsType.BattleAreaToken, Arena.IsOpen() == ArenaOpenState.OPEN),
            CharacterGetManner.MysteryStore =>
                (Texts.Get(TextId.WayMysteryShop), GoodsType.MysteryToken, SecretDataManager.Instance.IsMysteryStoreActivated()),
            CharacterGetManner.CoinAndProp => (Texts.Get(TextId.WayStore), GoodsType.DailyGachaTimeTicket, true),
            _ => ("", default(GoodsType), false),
        };
    }

    private void OnGotoBtnHandler()
    {
        // The arena's goods mark the one way that needs a request first; OnArenaData then opens
        // the store.
        if (storeGoods == GoodsType.BattleAreaToken) Arena.RequestBattleAreaGlobalData(OnArenaData);
        else OpenStore();
    }

    private void OnArenaData(ArenaGloableMessageParse? season)
    {
        // Without season data nothing opens, and the dialog stays for another try.
        if (season is not null && !IsDestroyed) OpenStore();
    }

    private void OpenStore()
    {
        HomeUi.Close(GameState.TimeTicketHowToGetDialog);
        PlayerDataManager.Instance.OnGoToShopStore(storeGoods);
    }
}
