/*
 * Checks how many pop-ups greet a player who returns to a screen. MakeAllDue replaces the
 * condition of each registered pop-up by one that is true just once, and Greet then plays a visit,
 * closing each pop-up until none follows. The test repeats visits until one stays empty, allowing
 * at most one offer in each beside the news. The list shown links the steps: the conditions write
 * to it, and Greet reads from it what has appeared.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Store;

/// <summary>Every pop-up that the running game has registered is due here; its place and its independence are the real ones.</summary>
public sealed class GreetingTests : StoreTest
{
    /// <summary>Guides, rewards, mail and notices, which any number may follow each other.</summary>
    private static readonly GameState[] news =
    [
        GameState.UpdateVersionDlg, GameState.TwoDataShowPanel, GameState.DataExceptionDialog, GameState.MessageCenterPanel,
        GameState.GuidePriorityKeyPanel, GameState.UnforceGuidePriorityKeyPanel, GameState.ExchangeKitPanel,
        GameState.AchievementAniPanel, GameState.AchievementAniPanel2, GameState.CharactorReturnPieceDialog,
        GameState.RankListRewardPanel, GameState.RankListRewardPanelPuzzleModel, GameState.DailyTaskPanel,
        GameState.SevenSignCharPieceReceiveDialog, GameState.ShowSecondWorldGuideOnSecondWorldEmptPanel,
        GameState.FestivalReceivedDiamondPanel, GameState.CommonRewardInfoPanel,
    ];

    /// <summary>The posters of activities that unlock later than the tenth level.</summary>
    private static readonly Dictionary<GameState, FunctionIdType> posters = new()
    {
        [GameState.GachaPublicityPanel] = FunctionIdType.Gacha,
        [GameState.CharacterLotteryPublicPanel] = FunctionIdType.CharacterLottery,
        [GameState.LimitedCollectPopPanel] = FunctionIdType.LimitedCollect,
        [GameState.TowerPopPanel] = FunctionIdType.Tower,
        [GameState.InvitePanel] = FunctionIdType.Invite,
        [GameState.WorkShopPopPanel] = FunctionIdType.WorkShop,
        [GameState.ClimbTowerDiversifiedPublicityPanel] = FunctionIdType.ClimbTower,
        [GameState.ClimbTowerFramentPublicityPanel] = FunctionIdType.ClimbTower,
    };

    /// <summary>
    /// Holds the pop-ups in the order in which they came, over all visits; one that is in here is
    /// not due again.
    /// </summary>
    private readonly List<GameState> shown = [];

    private static PopupWindowManager PopUps => PopupWindowManager.Instance;

    [Theory]
    [InlineData(GameState.MyWorld, 9)]
    [InlineData(GameState.MyWorld, 10)]
    [InlineData(GameState.MainUI, 9)]
    [InlineData(GameState.MainUI, 10)]
    [InlineData(GameState.SecondWorldPanel, 10)]
    public void AtMostOneOfferGreetsAReturnAndHardlyAnyInTheFirstTenLevels(GameState screen, int finishedLevels)
    {
        Ui.HideAllUI();
        Ui.ShowUI(screen);
        Settle();
        MakeAllDue();
        // Set before the first visit, since the number of finished levels decides which offers may
        // come.
        Player.FinishLevelNum = finishedLevels;

        var offers = new List<GameState>();
        // Each turn is one return to the screen. As a pop-up is due only once, the visits run dry
        // and the loop ends.
        while (Greet(screen) is { Count: > 0 } greetings)
        {
            var greetingOffers = greetings.Except(news).ToList();
            // The message lists the whole visit, news included, to show what the surplus offer
            // came with.
            Assert.True(greetingOffers.Count <= 1, string.Join(", ", greetings));
            offers.AddRange(greetingOffers);
        }

        // Below ten levels it is fine if no offer came, but those that did must be allowed. From
        // ten on at least one must come, or the limit above would prove nothing.
        if (finishedLevels < 10) Assert.All(offers, offer => Assert.True(MayComeEarly(offer), $"{offer} comes early."));
        else Assert.NotEmpty(offers);
    }

    /// <summary>
    /// MakeAllDue makes posters due whatever the player has reached. One is accepted only while its
    /// activity needs more than 10 to unlock; of the other offers, just the three named here pass.
    /// </summary>
    private static bool MayComeEarly(GameState offer) => posters.TryGetValue(offer, out var activity)
        ? GuideHelper.Instance.GetUnlockNeedNum(activity) > 10
        : offer is GameState.LimitedPurchasePopPanel or GameState.ReturnGiftPackagePanel or GameState.ReturnValueGiftPackagePanel;

    private void MakeAllDue()
    {
        // Loops over a copy, because Offer registers pop-ups in the collection that is being read.
        // The independence of each is handed on unchanged.
        foreach (var (popUp, offered) in PopUps.Offers.ToArray())
        {
            PopUps.Offer(popUp, () =>
            {
                // Being asked and answering true counts as shown, so the same pop-up is refused on
                // later visits.
                if (shown.Contains(popUp)) return false;
                shown.Add(popUp);
                return true;
            }, offered.IsIndependent);
        }
    }

    /// <summary>The pop-ups that follow each other when the screen appears and the player closes each.</summary>
    private List<GameState> Greet(GameState screen)
    {
        // Starts a new visit, without which the limit of one offer would span several calls.
        HomeVisit.Begin();
        var before = shown.Count;
        PopUps.GreetOn(screen);
        // Expects one more pop-up each turn. With 3 shown before and two to come, the count is 4
        // and then 5; in the third turn it is still 5, so the last two are returned.
        for (var seen = before; ; seen++)
        {
            Game.App.Run(0.5f);
            if (shown.Count == seen) return shown[before..];
            // Reports the latest pop-up as closed, which lets the manager bring the next.
            PopUps.OnPanelClosed(screen, shown[^1]);
        }
    }
}
