using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;

namespace Brenvale.Game.Puzzle;

public sealed partial class PuzzleManager
{
    /// <summary>Shows the screen that a level was started from, or the one that was chosen for its end.</summary>
    internal sealed class LevelReturn(PuzzleManager play)
    {
        private const float Delay = 0.2f;

        /// <summary>Opens another screen than the one that the level was started from; null for that one.</summary>
        public Action? Destination { get; set; }

        /// <summary>The result that stays open until the home screen takes its place.</summary>
        public GameState Cover { get; set; }

        private static UIManager Ui => UIManager.Instance;

        /// <summary>The home scene has loaded.</summary>
        public void Start() => Animate.Call(Delay, Run);

        private void Run()
        {
            if (play.IsEnterBattle) return;
            Ui.HideUI(GameState.Loading);
            Ui.HideUI(Cover);
            Cover = GameState.NONE;
            if (play.IsFromKitInfo) KitExchangeOffer.Skip();
            PopupWindowManager.Instance.Offer(GameState.ExchangeKitPanel, KitExchangeOffer.Show, false);
            if (!play.Kind.IsPartOfRun) GoBack();
            if (Ui.CurrentScreen is GameState.OverallActivtyBar or GameState.ClimbTowerAroundWorldChallengePanel)
                PlayerWorldManager.Instance.HidePlayerWorld();
            else Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
            // Its tasks count the levels of other events, too, whose replies tell nothing of it.
            TravelDiaryManager.Instance.Refresh();
        }

        private void GoBack()
        {
            var destination = Destination;
            (play.Options, Destination) = (new(), null);
            PlayerDataManager.Instance.SetFlourishActivityIsFromBattle(true);
            Ui.ComeBackFromLevel(destination);
        }
    }
}
