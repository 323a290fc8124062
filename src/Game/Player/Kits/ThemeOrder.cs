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
            Refill(player.cityOrderList, [.. release.GetCityArray(), .. release.GetSecondWorldCityArray()]);
            Refill(player.themeOrderList, release.GetThemeArray());
        }

        public void ChangeThemeOrder()
        {
            var order = player.themeOrderList;
            foreach (var leading in ActivityManagers.InOrder<ILeadingKit>().Where(leading => leading.IsActived()).Reverse())
                MoveTo(order, leading.GetLevelKitId() + 1, 0);

            Refill(player.m_RecommandTheme, [.. Unfinished(player, KitType.Coin), .. Unfinished(player, KitType.Diamond)]);
            Refill(order, [.. order.OrderBy(theme => GroupOf(player, KitOf(player, theme)))]);

            var running = PutActivitiesFirst(player);
            foreach (var kit in ActivityManagers.All<IUpcomingKits>().SelectMany(activity => activity.UpcomingKits)) Hide(player, kit + 1);
            PutOffersAt(player, running);
            player.m_RecommandTheme.RemoveAll(theme => theme.themeId == NeverRecommended);
        }

        /// <summary>Orders the themes again and rebuilds their table, without those of activities that are still to come.</summary>
        public void RefreshThemeData()
        {
            player.InitOrder();
            player.ChangeThemeOrder();
            player.themeDataDic.Clear();
            foreach (var theme in player.themeOrderList.Select(player.InitThemeDataById))
            {
                if (theme.themeId != 0 && !player.IsKitUpcoming(theme.kitId)) player.themeDataDic[theme.themeId] = theme;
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

    private static Kit KitOf(PlayerDataManager player, int theme) => player.InitThemeDataById(theme).kitId;

    /// <summary>A coin kit of the limited offer counts as an activity's kit; null for an unknown kit.</summary>
    private static KitType? TypeOf(PlayerDataManager player, Kit kit) => player.GetKitDataById(kit)?.kitType switch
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

    private static IEnumerable<ThemeData> Unfinished(PlayerDataManager player, KitType type) => player.themeOrderList
        .Select(player.InitThemeDataById)
        .Where(theme => TypeOf(player, theme.kitId) == type && !player.IsAllLevelFinishedInKit(theme.kitId, true));

    /// <summary>Answers how many places at the front the activities take.</summary>
    private static int PutActivitiesFirst(PlayerDataManager player)
    {
        var arena = ArenaManager.Instance;
        List<RunningKit> running = [.. ActivityManagers.InOrder<IRunningKits>().SelectMany(activity => activity.RunningKits)];
        Refill(player.activityKitList, [.. running.Select(entry => entry.Kit)]);
        var count = player.PutFirst(running);
        if (arena.IsOpen() == ArenaOpenState.OPEN)
        {
            player.activityKitList.Add(arena.GetLevelKitId());
            Promote(player, arena.GetActivityThemeId(), 1);
            count++;
        }

        if (!arena.IsNextSeasonKitOpen()) player.themeOrderList.Remove(arena.GetNextSeasonActivityThemeId());
        return count;
    }

    private static void PutOffersAt(PlayerDataManager player, int place)
    {
        var recharge = CumulateRechargeManager.Instance;
        if (recharge.IsActived()) Promote(player, recharge.GetActivityThemeId(), place++);

        var gift = GiftMananer.Instance.GetValueGifgPackageKit();
        if (gift != Kit.None && !player.IsAllLevelUnLockInKit(gift)) Promote(player, (int)gift + 1, place);
    }

    /// <summary>Gives a theme one place in both the order and the recommendations.</summary>
    private static void Promote(PlayerDataManager player, int theme, int place)
    {
        Hide(player, theme);
        MoveTo(player.themeOrderList, theme, place);
        player.m_RecommandTheme.Insert(Math.Min(place, player.m_RecommandTheme.Count), player.InitThemeDataById(theme));
    }

    private static void Hide(PlayerDataManager player, int theme)
    {
        player.themeOrderList.Remove(theme);
        player.m_RecommandTheme.RemoveAll(data => data.themeId == theme);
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
