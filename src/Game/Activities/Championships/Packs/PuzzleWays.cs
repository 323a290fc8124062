using Brenvale.Engine;
using Brenvale.Game.Activities.AdventureBoard;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Where a model can be got now.</summary>
internal static class PuzzleWays
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static OverallActivityManager Hub => OverallActivityManager.Instance;

    /// <summary>The open ways: the championships' pack, then the model's own place.</summary>
    public static IEnumerable<PuzzleWay> To(PuzzleName level)
    {
        List<PuzzleGetType> ways = [new(level, City.None, PlayMode.PlayMode_Championships, Kit.None)];
        if (Player.getLevelDataByID(level) is { playMode: not PlayMode.PlayMode_Championships } data)
            ways.Add(new(level, data.cityIndex, data.playMode, data.kitIndex));
        return ways.Select(Find).OfType<PuzzleWay>();
    }

    /// <summary>Null for a way that is closed.</summary>
    public static PuzzleWay? Find(PuzzleGetType way) => way.PlayMode switch
    {
        _ when way.City != City.None => Place(way, "icons/map"),
        PlayMode.PlayMode_Championships => Pack(way.Level),
        PlayMode.PlayMode_Pay when IsOnlyInOffers(way.Kit) => null,
        PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond => Place(way, "icons/puzzle"),
        PlayMode.PlayMode_DailyGacha => Panel(
            DailyGachaManager.Instance.IsActived(way.Kit), "icons/capsules", TextId.DailyDraw, () => GameState.DailyGachaPanel),
        PlayMode.PlayMode_DailyTimeGacha => Panel(
            DailyTimeGachaManager.Instance.IsTimeUpActived(way.Kit), "icons/capsules", TextId.TimedDraw,
            () => DailyTimeGachaManager.Instance.Screen),
        PlayMode.PlayMode_Tower => Panel(
            TowerDataManager.Instance.IsActived(way.Kit), "icons/tower", TextId.SkyTower, () => GameState.TowerSelectPanel),
        PlayMode.PlayMode_Arena => ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN
            ? new(Load("icons/arena"), Texts.Get(TextId.WayArenaShop), "", OpenArenaShop) : null,
        PlayMode.PlayMode_MysteryStore => SecretDataManager.Instance.IsMysteryStoreActived()
            ? new(Load("icons/shop"), Texts.Get(TextId.WayMysteryShop), "", () => Player.OnGoToShopStore(GoodsType.MysteryToken)) : null,
        _ => EventOf(way.PlayMode) is { } activity && activity.IsActived(way.Kit) ? Event(activity) : null,
    };

    private static CalendarActivity? EventOf(PlayMode mode) => mode switch
    {
        PlayMode.PlayMode_ClimbTowerFragmentPuzzle => ClimbTowerFragmentActivityManager.Instance,
        PlayMode.PlayMode_ClimbTowerAroundWorld => ClimbTowerAroundWorldActivityManager.Instance,
        PlayMode.PlayMode_ClimbTowerDiversified => ClimbTowerDiversifiedActivityManager.Instance,
        PlayMode.PlayMode_Fortune => FortuneManager.Instance,
        PlayMode.PlayMode_TravelDiary => TravelDiaryManager.Instance,
        PlayMode.PlayMode_GraffitiChamber => GraffitiChamberManager.Instance,
        PlayMode.PlayMode_CombosPop => CombosPopManager.Instance,
        PlayMode.PlayMode_TreasureHunt => TreasureHuntManager.Instance,
        PlayMode.PlayMode_Adventure => AdventureManager.Instance,
        PlayMode.PlayMode_ChallengeStar => ChallengeStarManager.Instance,
        _ => null,
    };

    private static Sprite? Load(string picture) => Resources.Load<Sprite>(picture);

    private static PuzzleWay Event(CalendarActivity activity) => new(
        Hub.GetMainIcon(activity.Kind), Texts.Get(Hub.GetNameActivityIdWithActType(activity.Kind)), activity.GetActivityDateStr(),
        () => Hub.OpenOverallActivityUI(activity.Kind));

    private static PuzzleWay? Pack(PuzzleName level)
    {
        var manager = ChampionshipsManager.Instance;
        if (!manager.IsActivedNotDelay() || manager.GetIsBuySaleGift() || !ChampionshipModels.IsInPack(level)) return null;

        var price = manager.Packs is [var only] ? PayMgr.Instance.GetPriceByProductID(ProductTable.IdOf((int)only)) : "";
        return new(Load("icons/gift"), Texts.Get(TextId.EventPack), price, () => ChampionshipsSaleGiftPanel.Open());
    }

    /// <summary>The card of the level in its city or kit.</summary>
    private static PuzzleWay? Place(PuzzleGetType way, string picture)
    {
        var place = new SearchLevelNodeData { m_level = way.Level, m_city = way.City, m_kit = way.Kit };
        if (SearchLevelNodeScript.PlaceOf(place) is not { } name) return null;

        var price = Texts.Number(Player.GetPayNum(way.Level));
        var note = way.PlayMode switch
        {
            PlayMode.PlayMode_Pay => Texts.Get(TextId.CoinAmount, price),
            PlayMode.PlayMode_Diamond => Texts.Get(TextId.DiamondAmount, price),
            _ => "",
        };
        return new(Load(picture), name, note, () =>
        {
            Hub.ExitOverallActivityPanel();
            SearchLevelNodeScript.GoTo(place);
        });
    }

    private static PuzzleWay? Panel(bool isOpen, string picture, int name, Func<GameState> panel) => !isOpen ? null
        : new(Load(picture), Texts.Get(name), "", () =>
        {
            Hub.ExitOverallActivityPanel();
            UIManager.Instance.ShowUI(panel());
        });

    /// <summary>Some kits are sold by limited offers alone.</summary>
    private static bool IsOnlyInOffers(Kit kit) => LimitedPurchaseManager.Instance.GetIsLimitedPurchaseKit((int)kit)
        || LimitedPurchaseDiversifiedManager.Instance.GetIsLimitedPurchaseDiversifiedKit((int)kit);

    private static void OpenArenaShop() => CharacterWayRoutes.OpenArenaStore();
}
