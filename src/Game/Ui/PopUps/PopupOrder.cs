/*
 * Builds new lists of pop-ups for the three main screens, which PopupWindowManager keeps as its
 * orders and walks from the front until an offer shows something, so an earlier place means
 * precedence. The lists must stay changeable, since the manager adds and removes ad panels in them
 * when the player's type changes.
 */
using Brenvale.Game.Ads;
using static Brenvale.Game.Ui.GameState;

namespace Brenvale.Game.Ui;

/// <summary>In which order the pop-ups get their turn, on each screen that greets the player.</summary>
internal static class PopupOrder
{
    public static Dictionary<GameState, List<GameState>> Read()
    {
        var seesAds = AdUserManager.Instance.GetAdUserType() == AdUserType.IAA;
        var adPanel = seesAds ? GameState.LimitedRemoveAdPanel : AlertBuyAdPanel;
        List<GameState> main =
        [
            UpdateVersionDlg, TwoDataShowPanel, GameState.DataExceptionDialog, RankListRewardPanel, GuidePriorityKeyPanel,
                RankListRewardPanelPuzzleModel,
        ];
        List<GameState> myWorld =
        [
            UpdateVersionDlg, TwoDataShowPanel, ReturnGiftPackagePanel, RankListRewardPanel, CommonRewardInfoPanel,
            MessageCenterPanel, GuidePriorityKeyPanel, CharactorReturnPieceDialog, SevenSignCharPieceReceiveDialog,
            RankListRewardPanelPuzzleModel, DailyTaskPanel, AnniversaryPublicityPanel,
        ];
        myWorld.AddRange([GameState.MonthCardCountDownPanel, FestivalSelfChosePanel, FestivalReceivedDiamondPanel]);

        // This call gets the lists before the panels below are appended, so those stand behind
        // whatever order it leaves.
        GameReleaseManager.Instance.SetPopWindowSort(main, myWorld);
        main.AddRange([CharacterPromotionBuyPanel, adPanel, GameState.AdRewardReceivePanel, UnforceGuidePriorityKeyPanel]);
        // Nothing is added here for ad users; OnPlayerTypeChanged likewise never adds
        // LimitedRemoveAdPanel to my world.
        if (!seesAds) myWorld.Add(AlertBuyAdPanel);
        myWorld.Add(UnforceGuidePriorityKeyPanel);

        return new()
        {
            [MainUI] = main,
            [MyWorld] = myWorld,
            [SecondWorldPanel] =
            [
                GuidePriorityKeyPanel, SecondWorldTurnTablePanel, ShowSecondWorldGuideOnSecondWorldEmptPanel,
                ShowCharacterUpgradeGuideOnSecondWorldEmptPanel, AchievementAniPanel2, adPanel, UnforceGuidePriorityKeyPanel,
            ],
        };
    }
}
