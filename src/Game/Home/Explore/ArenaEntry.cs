using System.Diagnostics.CodeAnalysis;
using Brenvale.Game.Arena;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Home;

/// <summary>The way from the home screens into the arena.</summary>
internal static class ArenaEntry
{
    /// <summary>What the player has to do before the arena opens; empty when nothing is left.</summary>
    public static string Condition =>
        Arena.IsOpen() == ArenaOpenState.NOT_UNLOCKCITY ? Texts.Get(TextId.ArenaLocked, ArenaLevels.CityToUnlock) : "";

    private static ArenaManager Arena => ArenaManager.Instance;

    /// <param name="needsOpenArena">Whether rewards count only once the player may enter the arena.</param>
    public static bool HasRedPoint(bool needsOpenArena)
    {
        var isOpen = Arena.IsOpen() == ArenaOpenState.OPEN;
        if (Arena.GetArenaState() != ArenaStatus.OPENING || (needsOpenArena && !isOpen)) return false;
        return Arena.IsRedPointOfArenaTask(Arena.GetArenaTokenTasks()) || Arena.IsShowCollectionBuffAnimation()
            || (isOpen && (Arena.GetLeftTicketCount() > 0 || !GuideMgr.Instance.IsModuleFinishAll("Guide_ArenaLike", false)));
    }

    /// <summary>Asks for the arena's data, which arrives through <c>AreaGloableDataRefresh</c>, or tells why the arena is closed.</summary>
    /// <param name="asker">Who answers the data: each asker has its own value.</param>
    public static void Request(RequestAreaGlobalDataSourceType asker = RequestAreaGlobalDataSourceType.FROM_BottomPanel)
    {
        var state = Arena.IsOpen();
        if (state == ArenaOpenState.OPEN)
        {
            Arena.RequestBattleAreaGloableData(true, false, true, asker);
            return;
        }

        if (state is ArenaOpenState.REMOTE_NOTOPNE or ArenaOpenState.CLIENT_VERSION_ISTOOLOW) Arena.RequestBattleAreaState(true);
        Arena.ShowArenaUnlockMsg(state);
    }

    /// <summary>Leads from anywhere through the explore tab into the arena.</summary>
    public static void Visit()
    {
        UIManager.Instance.ShowUI(GameState.ExplorePanel);
        Request();
    }

    /// <summary>True when a reply lets the player in; otherwise it shows what there is to say.</summary>
    public static bool Admits(RemoteCallBackState state, [NotNullWhen(true)] ArenaGloableMessageParse? reply)
    {
        if (state != RemoteCallBackState.SUCCESS || reply is null) return false;
        if (reply.code == (int)NetWorkErrorCode.CHEAT) UIManager.Instance.ShowUI(GameState.DataExceptionDialog, UIGroup.SECOND);
        if (reply.code != 0) return false;
        if (Arena.IsOpen() == ArenaOpenState.OPEN) return true;
        Arena.ShowArenaUnlockMsg(Arena.IsOpen());
        return false;
    }

    /// <param name="from">The screen that the arena returns to.</param>
    public static void Enter(ArenaGloableMessageParse reply, GameState from)
    {
        Arena.sourceGameState = from;
        HomeUi.Close(GameState.MainUI, GameState.KitCategoryPanel, GameState.AchievementPanel, GameState.MyWorld, GameState.ExplorePanel);
        UIManager.Instance.ShowUIWithInputData(GameState.ArenaPanel, UIGroup.FIRST, reply);
        Arena.RecordOpenArenaPanelHadOpened();
    }
}
