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

    public Text nameText = null!;
    public Button jumpBtn = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Init(CharactorGetManner getType)
    {
        (nameText.Text, storeGoods, jumpBtn.Interactable) = getType switch
        {
            CharactorGetManner.ArenaShop =>
                (Texts.Get(TextId.WayArenaShop), GoodsType.BattleAreaToken, Arena.IsOpen() == ArenaOpenState.OPEN),
            CharactorGetManner.MysteryStore =>
                (Texts.Get(TextId.WayMysteryShop), GoodsType.MysteryToken, SecretDataManager.Instance.IsMysteryStoreActived()),
            CharactorGetManner.CoinAndProp => (Texts.Get(TextId.WayStore), GoodsType.DailyGachaTimeTicket, true),
            _ => ("", default(GoodsType), false),
        };
    }

    private void OnGotoBtnHandler()
    {
        if (storeGoods == GoodsType.BattleAreaToken) Arena.RequestBattleAreaGloableData(OnArenaData);
        else OpenStore();
    }

    private void OnArenaData(ArenaGloableMessageParse? season)
    {
        if (season is not null && !IsDestroyed) OpenStore();
    }

    private void OpenStore()
    {
        HomeUi.Close(GameState.TimeTicketHowToGetDialog);
        PlayerDataManager.Instance.OnGoToShopStore(storeGoods);
    }
}
