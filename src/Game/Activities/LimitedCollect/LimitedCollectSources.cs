/*
 * Links the sources that earn tokens to the activities behind them. ActivityOf finds the manager
 * whose CollectSource equals a source's type, and the running test, the name and GoTo all depend
 * on it: without a match the source doesn't run, its name id is 0 and GoTo does nothing. The
 * members on the manager draw lists of levels, kits and characters from its sources, and group the
 * scores of its last reply by kit.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The activities, kits and characters that earn tokens.</summary>
public static class LimitedCollectSources
{
    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>
    /// CharactorShow holds ids joined by "_" and is compared id by id, so "3_12" contains 12 but
    /// not 1. A missing table row lists no character.
    /// </summary>
    extension(LimitedCollectManager manager)
    {
        /// <summary>The sources whose activity runs now.</summary>
        public List<LimitedCollectActivityData> GetActivityDatas() => manager.Sources.FindAll(source => source.IsRunning);

        /// <summary>The levels that count, whose state the login sends to the server.</summary>
        public List<int> GetSyncLevelIds() => [.. manager.Sources.SelectMany(source => source.Levels).Distinct()];

        // Drops sources without a kit, whose id is 0 or less. A kit named by two sources appears
        // twice, unlike the levels above.
        public List<int> GetSyncKitIds() => [.. manager.Sources.Select(source => source.kitId).Where(kit => kit > 0)];

        public List<int> GetSyncCharIds() => [.. manager.Sources.Select(source => source.chaId).Where(id => id > 0)];

        /// <summary>1 for a kit that earns tokens now, else 2.</summary>
        public int GetThemeReportType(Kit kit) => manager.IsActivated() && manager.GetSyncKitIds().Contains((int)kit) ? 1 : 2;

        /// <summary>Whether a character can be earned through the collection.</summary>
        public bool IsActivatedAndContainCharId(int id) =>
            manager.IsActivated() && (LimitedCollectManager.Config?.CharactorShow ?? "").Split('_').Contains($"{id}");

        /// <summary>The waiting tokens by kit, pieces before levels.</summary>
        public ILookup<Kit, LimitedCollectScoreData> GetCollectScoreList() =>
            (manager.GetGlobalCfgData()?.collectScoreList ?? []).OrderByDescending(score => score.type).ToLookup(KitOf);
    }

    extension(LimitedCollectActivityData source)
    {
        // A source without a kit has no levels, so a newly unlocked level can't be credited to it.
        internal List<int> Levels => source.kitId > 0 ? Player.GetKitLevelList((Kit)source.kitId, true) : [];

        internal int NameId => ActivityOf(source)?.CollectName ?? 0;

        // Comparing with true makes a source without a matching activity count as not running.
        internal bool IsRunning => ActivityOf(source)?.BringsTokens((Kit)source.kitId) == true;

        internal void GoTo()
        {
            if (ActivityOf(source) is not { } activity) return;

            var hub = OverallActivityManager.Instance;
            // NONE means that there is no separate screen to show, so the hub opens the activity
            // by its kind.
            if (activity.CollectScreen == GameState.NONE)
            {
                hub.OpenOverallActivityUI(activity.Kind);
                return;
            }

            // The hub panel is left first and the screen shown after it, both inside the action
            // handed to GoTo.
            UIManager.Instance.GoTo(() =>
            {
                hub.ExitOverallActivityPanel();
                UIManager.Instance.ShowUI(activity.CollectScreen);
            });
        }
    }

    /// <summary>
    /// The id's meaning depends on the type: for a level it is the level itself, otherwise it is a
    /// piece, which leads to its character and from there to the kit.
    /// </summary>
    private static Kit KitOf(LimitedCollectScoreData score) => score.type == LimitedCollectScoreData.Level
        ? Player.GetKitByPuzzleName((PuzzleName)score.id)
        : (Kit)CharacterDataManager.Instance.GetKitIdByCharacter(GoodItemsManager.Instance.GetCharacterIdByPieceId((GoodsType)score.id));

    /// <summary>
    /// Matches by number, so the values of CollectSource must stay equal to the types used in the
    /// source list.
    /// </summary>
    private static ICollectSource? ActivityOf(LimitedCollectActivityData source) =>
        ActivityManagers.All<ICollectSource>().Find(activity => (int)activity.CollectSource == source.type);
}
