using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;

namespace Brenvale.Game.Player;

/// <summary>The order of the kit catalogue and its recommendations: running activities first, then kits in progress.</summary>
public static class ThemeOrder
{
    private const int NeverRecommended = 1;

    private enum Group
    {
        ActivityInProgress,
        DiamondInProgress,
        CoinInProgress,
        CoinWaiting,
        DiamondWaiting,
        Finished,
        Other,
    }

    extension(PlayerDataManager player)
    {
        /// <summary>Puts cities and themes into the order of the release.</summary>
        public void InitOrder()
        {
            var release = GameReleaseManager.Instance;
            Refill(player.CityOrderList, [.. release.GetCityArray(), .. release.GetSecondWorldCityArray()]);
            Refill(player.ThemeOrderList, release.GetThemeArray());
        }

        public void ChangeThemeOrder()
        {
            var order = player.ThemeOrderList;
            foreach (var leading in ActivityManagers.InOrder<ILeadingKit>().Where(leading => leading.IsActivated()).Reverse())
                MoveTo(order, leading.GetLevelKitId() + 1, 0);

            Refill(player.RecommendTheme, [.. Unfinished(player, KitType.Coin), .. Unfinished(player, KitType.Diamond)]);
            Refill(order, [.. order.OrderBy(theme => GroupOf(player, KitOf(player, theme)))]);

            var running = PutActivitiesFirst(player);
            foreach (var kit in ActivityManagers.All<IUpcomingKits>().SelectMany(activity => activity.UpcomingKits)) Hide(player, kit + 1);
            PutOffersAt(player, running);
            player.RecommendTheme.RemoveAll(theme => theme.ThemeId == NeverRecommended);
        }

        /// <summary>Orders the themes again and rebuilds their table, without those of activities that are still to come.</summary>
        public void RefreshThemeData()
        {
            player.InitOrder();
            player.ChangeThemeOrder();
            player.ThemeDataDic.Clear();
            foreach (var theme in player.ThemeOrderList.Select(player.InitThemeDataById))
            {
                if (theme.ThemeId != 0 && !player.IsKitUpcoming(theme.KitId)) player.ThemeDataDic[theme.ThemeId] = theme;
            }
        }

        /// <summary>Moves the themes of running activities to the front, the one that started last first.</summary>
        internal int PutFirst(IEnumerable<RunningKit> running)
        {
            var themes = running.DistinctBy(entry => entry.Theme).OrderBy(entry => entry.Start).ToList();
            foreach (var entry in themes) Promote(player, entry.Theme, 0);
            return themes.Count;
        }
    }

    private static Kit KitOf(PlayerDataManager player, int theme) => player.InitThemeDataById(theme).KitId;

    /// <summary>A coin kit of the limited offer counts as an activity's kit; null for an unknown kit.</summary>
    private static KitType? TypeOf(PlayerDataManager player, Kit kit) => player.GetKitDataById(kit)?.KitType switch
    {
        KitType.Coin when LimitedPurchaseManager.Instance.KitIsInActivity(kit) => KitType.Activity,
        var type => type,
    };

    private static Group GroupOf(PlayerDataManager player, Kit kit)
    {
        var type = TypeOf(player, kit);
        if (player.IsUnlockNotFinish(kit))
        {
            return type switch
            {
                KitType.Coin => Group.CoinInProgress,
                KitType.Diamond => Group.DiamondInProgress,
                _ => Group.ActivityInProgress,
            };
        }

        if (player.IsAllLevelFinishedInKit(kit, true)) return Group.Finished;
        return type switch { KitType.Coin => Group.CoinWaiting, KitType.Diamond => Group.DiamondWaiting, _ => Group.Other };
    }

    private static IEnumerable<ThemeData> Unfinished(PlayerDataManager player, KitType type) => player.ThemeOrderList
        .Select(player.InitThemeDataById)
        .Where(theme => TypeOf(player, theme.KitId) == type && !player.IsAllLevelFinishedInKit(theme.KitId, true));

    /// <summary>Answers how many places at the front the activities take.</summary>
    private static int PutActivitiesFirst(PlayerDataManager player)
    {
        var arena = ArenaManager.Instance;
        List<RunningKit> running = [.. ActivityManagers.InOrder<IRunningKits>().SelectMany(activity => activity.RunningKits)];
        Refill(player.ActivityKitList, [.. running.Select(entry => entry.Kit)]);
        var count = player.PutFirst(running);
        if (arena.IsOpen() == ArenaOpenState.OPEN)
        {
            player.ActivityKitList.Add(arena.GetLevelKitId());
            Promote(player, arena.GetActivityThemeId(), 1);
            count++;
        }

        if (!arena.IsNextSeasonKitOpen()) player.ThemeOrderList.Remove(arena.GetNextSeasonActivityThemeId());
        return count;
    }

    private static void PutOffersAt(PlayerDataManager player, int place)
    {
        var recharge = CumulateRechargeManager.Instance;
        if (recharge.IsActivated()) Promote(player, recharge.GetActivityThemeId(), place++);

        var gift = GiftManager.Instance.GetValueGiftPackageKit();
        if (gift != Kit.None && !player.IsAllLevelUnlockedInKit(gift)) Promote(player, (int)gift + 1, place);
    }

    /// <summary>Gives a theme one place in both the order and the recommendations.</summary>
    private static void Promote(PlayerDataManager player, int theme, int place)
    {
        Hide(player, theme);
        MoveTo(player.ThemeOrderList, theme, place);
        player.RecommendTheme.Insert(Math.Min(place, player.RecommendTheme.Count), player.InitThemeDataById(theme));
    }

    private static void Hide(PlayerDataManager player, int theme)
    {
        player.ThemeOrderList.Remove(theme);
        player.RecommendTheme.RemoveAll(data => data.ThemeId == theme);
    }

    private static void MoveTo(List<int> order, int theme, int place)
    {
        order.Remove(theme);
        order.Insert(Math.Min(place, order.Count), theme);
    }

    private static void Refill<T>(List<T> list, T[] items)
    {
        list.Clear();
        list.AddRange(items);
    }
}
