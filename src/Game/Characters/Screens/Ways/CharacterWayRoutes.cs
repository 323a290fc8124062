/*
 * Turns a way's manner into the screen to open. Open handles most manners in its switch, sends
 * those of the activity hub through ActivityOf, and leaves kits, the arena store and city gifts to
 * helpers. The arena store is the one asynchronous route: it waits for the arena's answer before
 * it leaves the show and opens the shop. Rows call OpenArenaStore directly for arena ways, so that
 * their dialogs close only after that answer.
 */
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

    public static void Open(CharacterWay way, CharacterData data)
    {
        switch (way.Manner)
        {
            case CharacterGetManner.Direct_Purchase:
                OpenKit(data);
                break;
            case CharacterGetManner.Arena or CharacterGetManner.ArenaShop:
                // No close action is given here, so a caller whose panels should wait for the
                // arena's answer must call OpenArenaStore itself.
                OpenArenaStore();
                break;
            case CharacterGetManner.GaCha:
                Ui.ShowUI(GameState.GachaPanel);
                break;
            case CharacterGetManner.DailyGaCha:
                DailyGachaRoutes.GotoCharacter(data);
                break;
            case CharacterGetManner.UnlockLevel:
                HomeUi.Close(GameState.MyWorld);
                Ui.ShowUI(GameState.MainUI);
                break;
            case CharacterGetManner.MysteryStore:
                HomeUi.Close(GameState.KitInfoPanel);
                Player.OnGoToShopStore(GoodsType.MysteryToken);
                break;
            case CharacterGetManner.CoinAndProp:
                Player.OnGoToShopStore(GoodsType.LSKF_First_Piecev);
                break;
            case CharacterGetManner.SecondWorldCityGift:
                OpenCityGift(way.Values);
                break;
            case CharacterGetManner.SevenSign:
                Ui.ShowUI(GameState.SevenSignPanel);
                break;
            case CharacterGetManner.Tower:
                HomeUi.Close(GameState.MyWorld);
                Ui.ShowUI(GameState.ExplorePanel);
                Ui.ShowUI(GameState.TowerSelectPanel);
                break;
            // Reached by manners not named above. Fortune, for example, maps to the hub's Fortune
            // activity and opens there, while a manner that ActivityOf does not know matches no
            // case and opens nothing.
            case var manner when ActivityOf(manner) is { } activity:
                OverallActivityManager.Instance.OpenOverallActivityUI(activity);
                break;
        }
    }

    public static void OpenKit(CharacterData data)
    {
        HomeUi.Close(GameState.KitInfoPanel);
        // MannerData is read as a kit id, so the character must be one whose manner data holds a
        // kit. The kit is stored before the panel opens, as GoTo is given nothing but the panel's
        // state.
        Player.CurrentKit = (Kit)data.MannerData;
        Ui.GoTo(GameState.KitInfoPanel);
    }

    /// <param name="close">Runs once the arena has answered, before the store opens.</param>
    public static void OpenArenaStore(Action? close = null) =>
        ArenaManager.Instance.RequestBattleAreaGlobalData(season =>
        {
            // Without a season neither the close action nor the store runs, and the caller's
            // panels stay as they are.
            if (season is null) return;
            close?.Invoke();
            CharacterUi.LeaveShowFor(() => Player.OnGoToShopStore(GoodsType.BattleAreaToken));
        });

    /// <summary>
    /// Null means that the manner is not a hub activity. A new hub manner needs an entry here, or
    /// Open will do nothing for it.
    /// </summary>
    private static OverallActivityType? ActivityOf(CharacterGetManner manner) => manner switch
    {
        CharacterGetManner.ClimbTowerActivity => OverallActivityType.ClimbTowerAroundWorld,
        CharacterGetManner.Fortune => OverallActivityType.Fortune,
        CharacterGetManner.TravelDiary => OverallActivityType.TravelDiary,
        CharacterGetManner.CharacterLottery => OverallActivityType.CharacterLottery,
        CharacterGetManner.LimitedCollect => OverallActivityType.LimitedCollect,
        CharacterGetManner.Championships => OverallActivityType.Championships,
        _ => null,
    };

    private static void OpenCityGift(List<int> cities)
    {
        var world = SecondWorldManager.Instance;
        // Returns before the city lookup, so a locked second world gives a toast and no panel.
        if (!world.GetSecondWorldIsUnlock())
        {
            HomeUi.Toast(TextId.SecondWorldLocked);
            return;
        }

        // A way without cities skips the lookup and passes 0; one with cities, say two of them,
        // passes whichever index the manager finds for them and the gift id.
        var city = cities.Count > 0 ? world.GetCityIndexByCitiesAndGiftId(cities, CharacterGiftId) : 0;
        Ui.ShowUIWithInputData(GameState.SecondWorldPanel, UIGroup.FIRST, new CityPanelInfo { CityId = city, IsOpenGiftPanel = true });
    }
}
