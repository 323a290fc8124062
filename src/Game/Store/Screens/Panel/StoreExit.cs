/*
 * Chooses what to show when the player leaves the store, from the recorded state of the screen
 * that led there. States that need input data, a companion screen or a server request have their
 * own case. The remaining ones share the guarded last case, and a state that fits none changes
 * nothing.
 */
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Mystery;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Brings back the screen from which the store was opened.</summary>
internal static class StoreExit
{
    private static readonly GameState[] MainScreens =
    [
        GameState.MainUI, GameState.KitUI, GameState.AchievementPanel, GameState.GachaPanel, GameState.DailyGachaPanel,
        GameState.KitCategoryPanel, GameState.ExplorePanel,
    ];

    public static void ReturnTo(GameStateStatusRecord record)
    {
        switch (record.gameState)
        {
            case GameState.NONE:
                HideIfOpen(GameState.CharactorsPanel);
                break;
            case GameState.MysteryPanel:
                Panels.ShowUIWithInputData(GameState.MysteryPanel, record.uiGroup, MysteryManager.Instance.GetMysteryLevelType());
                break;
            case GameState.puzzleResultPanel:
                // The result screen itself is not reopened: the player lands on the current kit's
                // info, or on the main screen when no kit is current.
                Panels.ShowUI(PlayerData.currentKit != Kit.None ? GameState.KitInfoPanel : GameState.MainUI);
                break;
            case GameState.CharactorsPanel:
                Panels.ShowCharactorsPanelByEnterType();
                break;
            case GameState.GuideForcePanel or GameState.CharacterDialogSublimation or GameState.HowToGetPhotoDialog:
                break;
            case GameState.MyWorld:
                HideIfOpen(GameState.CharactorsPanel);
                Panels.ShowUI(GameState.MyWorld);
                break;
            case GameState.DailyTaskPanel:
                // The daily tasks open in the second group, so a world screen is put up first
                // unless MyWorld is already open.
                if (!Panels.IsOpenPanel(GameState.MyWorld)) Panels.ShowUI(GameState.WorldChoicePanel);
                Panels.ShowUI(GameState.DailyTaskPanel, UIGroup.SECOND);
                break;
            case GameState.ArenaPanel:
                // Only requests the arena data; no panel is shown from here.
                ArenaManager.Instance.RequestBattleAreaGloableData();
                break;
            case GameState.FestivalMainPanel:
                Panels.ShowUIWithInputData(GameState.FestivalMainPanel, UIGroup.FIRST, FestivalUIType.Rebate);
                break;
            // A screen that needs input data is skipped unless it is in MainScreens, as only its
            // state and group are passed on here. Main screens open in the first group whatever
            // was recorded: KitUI recorded with SECOND still opens in FIRST.
            case var state when !Panels.IsOpenPanel(state) && (MainScreens.Contains(state) || !record.NeedsData):
                Panels.ShowUI(state, MainScreens.Contains(state) ? UIGroup.FIRST : record.uiGroup);
                break;
        }
    }
}
