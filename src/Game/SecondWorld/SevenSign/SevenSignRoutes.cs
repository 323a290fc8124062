/*
 * Decides whether a task's feature can be reached, and takes the player there. The task items ask
 * IsOpen to enable their button, and the panel calls Follow when it is tapped. Follow closes the
 * seven days' screen inside a GoTo transition and then lets Open show the target. Arena tasks are
 * checked here but entered by the panel, which must fetch the season first.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The ways from the tasks of the first seven days to the features that advance them.</summary>
internal static class SevenSignRoutes
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>The player has the feature already, and whoever it needs.</summary>
    public static bool IsOpen(SevenSignTaskType type) => type switch
    {
        SevenSignTaskType.JoinCivilizationTree => CivilizationTreeManager.Instance.IsActivated(),
        SevenSignTaskType.JoinDailyGacha => DailyGachaManager.Instance.IsActivated(),
        SevenSignTaskType.JoinArena =>
            ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN && ArenaManager.Instance.GetArenaState() == ArenaStatus.OPENING,
        SevenSignTaskType.JoinMystery => MysteryManager.Instance.IsActivated(),
        SevenSignTaskType.OpenSecondWorldCity or SevenSignTaskType.JoinSecondWorldLevel =>
            SecondWorldManager.Instance.GetSecondWorldIsUnlock(),
        SevenSignTaskType.UpLevelCharactor or SevenSignTaskType.UpStarCharactor or SevenSignTaskType.TwoCharactorUpLevel =>
            GuideHelper.Instance.GetIsFunctionUnlock(FunctionIdType.Character) && CharacterDataManager.Instance.UnlockedCharacterCount > 0,
        _ => true,
    };

    /// <summary>Leaves the seven days' screen; only the dispatch opens above it.</summary>
    public static void Follow(SevenSignTaskType type)
    {
        if (type == SevenSignTaskType.JoinMystery)
        {
            // The seven days' panel stays open beneath, and asks for new counts when the mystery
            // panel closes.
            Ui.ShowUIWithInputData(GameState.MysteryPanel, UIGroup.SECOND, MysteryPanelFromType.Level);
            return;
        }

        // Closing and opening share one transition, with the old screen closed before the new one
        // is shown.
        Ui.GoTo(() =>
        {
            HomeUi.Close(GameState.SevenSignPanel);
            Open(type);
        });
    }

    private static void Open(SevenSignTaskType type)
    {
        // A type without a case opens nothing: the player is just returned to what lay under the
        // seven days' screen. IsOpen gives true for such types, so their button works too.
        switch (type)
        {
            case SevenSignTaskType.JoinCivilizationTree:
                // The tree replaces both home screens, while the second world below replaces only
                // my world, and the characters and the gacha open without closing either.
                HomeUi.Close(GameState.MyWorld, GameState.MainUI);
                Ui.ShowCivilizationTree();
                break;
            case SevenSignTaskType.UpLevelCharactor or SevenSignTaskType.UpStarCharactor or SevenSignTaskType.TwoCharactorUpLevel:
                Ui.ShowCharactersPanelByEnterType();
                break;
            case SevenSignTaskType.JoinDailyGacha:
                Ui.ShowUI(GameState.DailyGachaPanel);
                break;
            case SevenSignTaskType.OpenSecondWorldCity or SevenSignTaskType.JoinSecondWorldLevel:
                HomeUi.Close(GameState.MyWorld);
                Ui.ShowUIWithInputData(GameState.SecondWorldPanel);
                break;
        }
    }
}
