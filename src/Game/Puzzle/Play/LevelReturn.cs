using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Remembers the screen that a level was entered from, and shows it again after the level.</summary>
    internal sealed class LevelReturn(PuzzleManager play)
    {
        private const float Delay = 0.2f;

        /// <summary>The screens that a start records; from any other one the level returns to the player's world.</summary>
        private static readonly GameState[] Recordable =
        [
            GameState.MainUI, GameState.KitUI, GameState.KitInfoPanel, GameState.ActivityChallengePanel,
            GameState.FlourishChangAnChallengePanel, GameState.ChristmasPublicityPanel, GameState.FlourishChangAnPublicityPanel,
            GameState.TroyPublicityPanel, GameState.TroyChallengePanel, GameState.OverallActivtyBar,
            GameState.ClimbTowerAroundWorldChallengePanel, GameState.StorePanel, GameState.SevenSignPanel,
            GameState.UpDialogJumpEmptPanel, GameState.TowerMainPanel, GameState.TowerTokenExchange,
            GameState.FestivalMainPanel,
        ];

        public ReturnScreen Screen { get; set; } = ReturnScreen.None;

        /// <summary>The result that stays open until the home screen takes its place.</summary>
        public GameState Cover { get; set; }

        /// <summary>The character to show when the screen is that of the characters.</summary>
        public int CharacterId { get; set; }

        private static UIManager Ui => UIManager.Instance;

        private static CityPanelInfo LastSecondWorldLevel => new() { levelId = SecondWorldManager.Instance.lastLevelId };

        /// <summary>Keeps the feature's choice, or the current screen unless the level is a replay.</summary>
        public void Record(PlayOptions options)
        {
            var current = Ui.GetCurrentState();
            if (options.ReturnTo is not null) Screen = options.ReturnTo;
            else if (!options.IsReplay && current != GameState.CharacterDialogSublimation)
                Screen = Recordable.Contains(current) ? current : GameState.MyWorld;
        }

        /// <summary>The home scene has loaded.</summary>
        public void Start() => Animate.Call(Delay, Run);

        /// <summary>The tower whose floor was played last.</summary>
        public static void ShowTower()
        {
            ShowUnlessOpen(GameState.ExplorePanel);
            if (!Ui.IsOpenPanel(GameState.TowerMainPanel)) TowerMainPanel.OpenAfterLevel();
        }

        /// <summary>The second world at the level that was played last.</summary>
        public static void ShowSecondWorld() => ShowUnlessOpen(GameState.SecondWorldPanel, LastSecondWorldLevel);

        private static void ShowUnlessOpen(GameState state, object? data = null)
        {
            if (!Ui.IsOpenPanel(state)) Ui.ShowUIWithInputData(state, UIGroup.FIRST, data);
        }

        private void Run()
        {
            if (play.isEnterBattle) return;
            Ui.HideUI(GameState.Loading);
            Ui.HideUI(Cover);
            Cover = GameState.NONE;
            PopupWindowManager.Instance.RegisteredPopupCallBack(GameState.ExchangeKitPanel, play.ShowExchangeKitPanel, false);
            var returns = !play.Kind.IsPartOfRun;
            var hidesWorld = returns && Screen.State is GameState.OverallActivtyBar or GameState.ClimbTowerAroundWorldChallengePanel;
            if (hidesWorld) PlayerWorldManager.Instance.HidePlayerWorld();
            if (returns) GoBack();
            if (!hidesWorld) Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
            // Its tasks count the levels of other events, too, whose replies tell nothing of it.
            TravelDiaryManager.Instance.Refresh();
        }

        private void GoBack()
        {
            if (Screen.State == GameState.NONE)
            {
                Ui.ShowUI(Ui.GetCurrentSelectMainPanel());
            }
            else
            {
                PlayerDataManager.Instance.SetFlourshActivityIsFromBattle(true);
                ShowScreen();
            }

            (play.Options, Screen) = (PlayOptions.Ordinary, ReturnScreen.None);
        }

        private void ShowScreen()
        {
            var (state, group, tab) = Screen;
            if (tab != OverallActivityType.None) OverallActivityManager.Instance.SetToggleChange(tab, false);
            switch (state)
            {
                case GameState.MainUI or GameState.MyWorld:
                    ShowMainPanel(Ui.GetCurrentSelectMainPanel());
                    break;
                case GameState.ArenaPanel:
                    ShowMainPanel(state);
                    break;
                case GameState.KitUI:
                    Ui.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, Classification());
                    break;
                case GameState.StorePanel or GameState.UpDialogJumpEmptPanel or GameState.AnniversaryMainPanel:
                    break;
                case GameState.AchievementPanel:
                    Ui.ShowAchievementByEnterType(type: AchievementEnterType.City);
                    break;
                case GameState.CharactorsPanel:
                    Ui.ShowCharactorsPanelByEnterType(CharacterId);
                    break;
                case GameState.ClimbTowerAroundWorldChallengePanel:
                    Ui.ShowUI(state, UIGroup.SECOND);
                    break;
                case GameState.SecondWorldCityPanel:
                    ShowSecondWorld();
                    break;
                case GameState.FestivalMainPanel:
                    FestivalManager.Instance.ShowFestivalUIByType(FestivalUIType.Rebate);
                    break;
                case GameState.SevenSignPanel:
                    ShowUnlessOpen(GameState.MyWorld);
                    Ui.ShowUI(state);
                    break;
                case GameState.TowerMainPanel or GameState.TowerTokenExchange:
                    ShowTower();
                    break;
                default:
                    if (!Ui.IsOpenPanel(GameState.SecondWorldPanel)) Ui.ShowUI(state, group);
                    break;
            }
        }

        private void ShowMainPanel(GameState panel)
        {
            if (panel == GameState.SecondWorldPanel) Ui.ShowUIWithInputData(panel, UIGroup.FIRST, LastSecondWorldLevel);
            else if (panel == GameState.ArenaPanel)
                Ui.ShowUIWithInputData(panel, UIGroup.FIRST, ArenaManager.Instance.m_arenaData);
            else Ui.ShowUI(panel, Screen.Group);
        }

        /// <summary>The tab of the kit catalogue that holds the last level.</summary>
        private KitClassification Classification()
        {
            var player = PlayerDataManager.Instance;
            if (player.getLevelDataByID(play.lastLevel) is not { } level) return KitClassification.World_Interest;
            if (player.GetKitDataById(level.kitIndex) is { } kit) return kit.classification;
            player.SetFromSingleLevelToKitUi(true);
            return (KitClassification)player.GetSingleLevelClassification(play.lastLevel);
        }
    }
}
