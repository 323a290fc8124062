using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.ComboChallenge;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.GraffitiRoom;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The activities, kits and characters that earn tokens.</summary>
public static class LimitedCollectSources
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    extension(LimitedCollectManager manager)
    {
        /// <summary>The sources whose activity runs now.</summary>
        public List<LimitedCollectActivityData> GetActivityDatas() => manager.Sources.FindAll(source => source.IsRunning);

        /// <summary>The levels that count, whose state the login sends to the server.</summary>
        public List<int> GetSyncLevelIds() => [.. manager.Sources.SelectMany(source => source.Levels).Distinct()];

        public List<int> GetSyncKitIds() => [.. manager.Sources.Select(source => source.kitId).Where(kit => kit > 0)];

        public List<int> GetSyncCharIds() => [.. manager.Sources.Select(source => source.chaId).Where(id => id > 0)];

        /// <summary>1 for a kit that earns tokens now, else 2.</summary>
        public int GetThemeReportType(Kit kit) => manager.IsActived() && manager.GetSyncKitIds().Contains((int)kit) ? 1 : 2;

        /// <summary>Whether a character can be earned through the collection.</summary>
        public bool IsActivedAndContainCharId(int id) =>
            manager.IsActived() && (LimitedCollectManager.Config?.CharactorShow ?? "").Split('_').Contains($"{id}");

        /// <summary>The waiting tokens by kit, pieces before levels.</summary>
        public ILookup<Kit, LimitedCollectScoreData> GetCollectScoreList() =>
            (manager.GetGlobalCfgData()?.collectScoreList ?? []).OrderByDescending(score => score.type).ToLookup(KitOf);
    }

    extension(LimitedCollectActivityData source)
    {
        internal List<int> Levels => source.kitId > 0 ? Player.GetKitLevelList((Kit)source.kitId, true) : [];

        internal int NameId => RouteOf(source)?.Name ?? 0;

        internal bool IsRunning => RouteOf(source) is { } route
            && route.Activity.IsActived(route.Tab == OverallActivityType.WorkShop ? Kit.None : (Kit)source.kitId);

        internal void GoTo()
        {
            if (RouteOf(source) is not { } route) return;

            var hub = OverallActivityManager.Instance;
            if (route.Panel == GameState.NONE)
            {
                hub.OpenOverallActivityUI(route.Tab);
                return;
            }

            hub.ExitOverallActivityPanel();
            UIManager.Instance.ShowUI(route.Panel);
        }
    }

    private static Kit KitOf(LimitedCollectScoreData score) => score.type == LimitedCollectScoreData.Level
        ? Player.GetKitByPuzzleName((PuzzleName)score.id)
        : (Kit)CharactorDataManager.Instance.GetKitIdByCharactor(GoodItemsManager.Instance.GetCharactorIdByPieceId((GoodsType)score.id));

    private static Route? RouteOf(LimitedCollectActivityData source) => (LimitedCollectActivityType)source.type switch
    {
        LimitedCollectActivityType.Gacha => new(GachaManager.Instance, TextId.LuckyDraw, Panel: GameState.GachaPanel),
        LimitedCollectActivityType.DailyGacha => new(DailyGachaManager.Instance, TextId.DailyDraw, Panel: GameState.DailyGachaPanel),
        LimitedCollectActivityType.TravelDiary => new(TravelDiaryManager.Instance, TextId.TravelDiaryName, OverallActivityType.TravelDiary),
        LimitedCollectActivityType.GraffitiChamber =>
            new(GraffitiChamberManager.Instance, TextId.GraffitiRoom, OverallActivityType.GraffitiChamber),
        LimitedCollectActivityType.CombosPop => new(CombosPopManager.Instance, TextId.ComboChallenge, OverallActivityType.CombosPop),
        LimitedCollectActivityType.WorkShop => new(WorkShopManager.Instance, TextId.WorkshopName, OverallActivityType.WorkShop),
        LimitedCollectActivityType.TreasuerHunt => new(TreasureHuntManager.Instance, TextId.TreasureHunt, OverallActivityType.TreasureHunt),
        LimitedCollectActivityType.Climb when ClimbTowerFragmentActivityManager.Instance.IsMustRealeseClimber() =>
            new(ClimbTowerFragmentActivityManager.Instance, TextId.TowerClimb, OverallActivityType.ClimbTowerFragment),
        LimitedCollectActivityType.Climb when ClimbTowerDiversifiedActivityManager.Instance.IsMustRealeseClimber() =>
            new(ClimbTowerDiversifiedActivityManager.Instance, TextId.TowerClimb, OverallActivityType.ClimbTowerDiversified),
        _ => null,
    };

    private sealed record Route(
        IKitActivity Activity, int Name, OverallActivityType Tab = OverallActivityType.None, GameState Panel = GameState.NONE);
}
