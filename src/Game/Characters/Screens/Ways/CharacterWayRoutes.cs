using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Characters;

/// <summary>Opens the screen on which a way is played. Callers close their own panels first.</summary>
internal static class CharacterWayRoutes
{
    private const int CharacterGiftId = 3;

    private static UIManager Ui => UIManager.Instance;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static void Open(CharactorWay way, CharactorData data)
    {
        switch (way.Manner)
        {
            case CharactorGetManner.Direct_Purchase:
                OpenKit(data);
                break;
            case CharactorGetManner.Arena or CharactorGetManner.ArenaShop:
                OpenArenaStore();
                break;
            case CharactorGetManner.GaCha:
                Ui.ShowUI(GameState.GachaPanel);
                break;
            case CharactorGetManner.DailyGaCha:
                DailyGachaRoutes.GotoCharacter(data);
                break;
            case CharactorGetManner.UnlockLevel:
                HomeUi.Close(GameState.MyWorld);
                Ui.ShowUI(GameState.MainUI);
                break;
            case CharactorGetManner.MysteryStore:
                HomeUi.Close(GameState.KitInfoPanel);
                Player.OnGoToShopStore(GoodsType.MysteryToken);
                break;
            case CharactorGetManner.CoinAndProp:
                Player.OnGoToShopStore(GoodsType.LSKF_First_Piecev);
                break;
            case CharactorGetManner.SecondWorldCityGift:
                OpenCityGift(way.Values);
                break;
            case CharactorGetManner.SevenSign:
                Ui.ShowUI(GameState.SevenSignPanel);
                break;
            case CharactorGetManner.Tower:
                HomeUi.Close(GameState.MyWorld);
                Ui.ShowUI(GameState.ExplorePanel);
                Ui.ShowUI(GameState.TowerSelectPanel);
                break;
            case var manner when ActivityOf(manner) is { } activity:
                OverallActivityManager.Instance.OpenOverallActivityUI(activity);
                break;
        }
    }

    public static void OpenKit(CharactorData data)
    {
        HomeUi.Close(GameState.KitInfoPanel);
        Player.currentKit = (Kit)data.MannerData;
        Ui.GoTo(GameState.KitInfoPanel);
    }

    /// <param name="close">Runs once the arena has answered, before the store opens.</param>
    public static void OpenArenaStore(Action? close = null) =>
        ArenaManager.Instance.RequestBattleAreaGloableData(season =>
        {
            if (season is null) return;
            close?.Invoke();
            CharacterUi.LeaveShowFor(() => Player.OnGoToShopStore(GoodsType.BattleAreaToken));
        });

    private static OverallActivityType? ActivityOf(CharactorGetManner manner) => manner switch
    {
        CharactorGetManner.ClimbTowerActivity => OverallActivityType.ClimbTowerAroundWorld,
        CharactorGetManner.Fortune => OverallActivityType.Fortune,
        CharactorGetManner.TravelDiary => OverallActivityType.TravelDiary,
        CharactorGetManner.CharacterLottery => OverallActivityType.CharacterLottery,
        CharactorGetManner.LimitedCollect => OverallActivityType.LimitedCollect,
        CharactorGetManner.Championships => OverallActivityType.Championships,
        _ => null,
    };

    private static void OpenCityGift(List<int> cities)
    {
        var world = SecondWorldManager.Instance;
        if (!world.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        var city = cities.Count > 0 ? world.GetCintIndexByCitysAndGiftId(cities, CharacterGiftId) : 0;
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel, UIGroup.FIRST, new CityPanelInfo { cityId = city, IsOpenGiftPanel = true });
    }
}
