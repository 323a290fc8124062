using Brenvale.Game.Arena;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The way from the home screens into the arena.</summary>
internal static class ArenaEntry
{
    /// <summary>What the player has to do before the arena opens; empty when nothing is left.</summary>
    public static string Condition =>
        Arena.IsOpen() is ArenaOpenState.NOT_UNLOCKCITY and var state ? Arena.GetOpenConditionDesc(state) : "";

    /// <summary>Whether its season has a prize for the player now.</summary>
    public static bool IsPrizeWaiting =>
        Arena.GetArenaState() == ArenaStatus.OPENING && Arena.IsRedPointOfArenaTask(Arena.GetArenaTokenTasks());

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <param name="needsOpenArena">Whether rewards count only once the player may enter the arena.</param>
    public static bool HasRedPoint(bool needsOpenArena)
    {
        var isOpen = Arena.IsOpen() == ArenaOpenState.OPEN;
        if (Arena.GetArenaState() != ArenaStatus.OPENING || (needsOpenArena && !isOpen)) return false;
        return Arena.IsRedPointOfArenaTask(Arena.GetArenaTokenTasks())
            || (isOpen && (Arena.GetLeftTicketCount() > 0 || !GuideMgr.Instance.IsModuleFinishAll("Guide_ArenaLike", false)));
    }

    /// <summary>Asks for the arena's season, or tells why the arena is closed.</summary>
    /// <param name="onAdmitted">Gets the season if the player may enter.</param>
    public static void Request(Action<ArenaGloableMessageParse> onAdmitted)
    {
        var state = Arena.IsOpen();
        if (state == ArenaOpenState.OPEN)
        {
            Arena.RequestBattleAreaGlobalData(season =>
            {
                if (season is null) return;
                if (Arena.IsOpen() == ArenaOpenState.OPEN) onAdmitted(season);
                else Arena.ShowArenaUnlockMsg(Arena.IsOpen());
            });
            return;
        }

        if (state is ArenaOpenState.REMOTE_NOTOPNE or ArenaOpenState.CLIENT_VERSION_ISTOOLOW) Arena.RequestBattleAreaState();
        Arena.ShowArenaUnlockMsg(state);
    }

    /// <summary>Leads from anywhere through the explore tab into the arena.</summary>
    public static void Visit()
    {
        UIManager.Instance.ShowUI(GameState.ExplorePanel);
        EnterFromExplore();
    }

    public static void EnterFromExplore() => Request(season =>
    {
        if (!UIManager.Instance.IsOpenPanel(GameState.ExplorePanel)) return;
        Enter(season);
        ThinkingMgr.Instance.UpdateReportAreanAssertInfo(season.data!);
    });

    /// <summary>Leaves the current screen for the arena.</summary>
    public static void Enter(ArenaGloableMessageParse season) => UIManager.Instance.GoTo(() =>
    {
        HomeUi.Close(GameState.MainUI, GameState.KitCategoryPanel, GameState.AchievementPanel, GameState.MyWorld, GameState.ExplorePanel);
        UIManager.Instance.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, season);
        Arena.RecordOpenArenaPanelHadOpened();
    });
}
