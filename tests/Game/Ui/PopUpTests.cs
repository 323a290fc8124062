/*
 * Tests when pop-ups are offered to a player who arrives on a screen, and which of them are asked.
 * A test registers callbacks through Offer, shows a screen and lets frames pass; each callback
 * notes its state in the asked list, which is then compared in order. An offer that is due opens
 * its panel and returns true, which ends the round. Closing that panel starts a follow-up round,
 * in which independent offers take no part.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class PopUpTests : IDisposable
{
    /// <summary>
    /// Enough frames for the wait after a screen appears or a pop-up closes; six are too few, as a
    /// test below shows.
    /// </summary>
    private const int FramesUntilAsked = 12;
    private readonly PanelStage stage = new();
    private readonly List<GameState> asked = [];

    public PopUpTests()
    {
        // The field initialisers have run by now, so the stage exists before the managers are
        // used.
        PopUps.Init();
        PlayerDataManager.Instance.FinishLevelNum = 10;
        HomeVisit.Begin();
    }

    private static PopupWindowManager PopUps => PopupWindowManager.Instance;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ANewDayBeginsWithoutAGreetingAndWithoutRoomForOffers()
    {
        HomeVisit.NoteGreeting();
        HomeVisit.BeginDay();
        Assert.Equal((false, false), (HomeVisit.IsGreeted, HomeVisit.HasRoomForOffer));
    }

    [Fact]
    public void TheFirstThatIsDueGreetsThePlayerAndOthersFollowWhenItCloses()
    {
        Offer(GameState.TowerPopPanel);
        Offer(GameState.RankListRewardPanel, isDue: false);
        Offer(GameState.MessageCenterPanel);
        Offer(GameState.CumulateRechargePanel, isIndependent: true);
        Show(GameState.MyWorld);
        // The order asked is not the order offered: the tower panel was offered first but is not
        // reached. The rank list declines, the message centre opens, and the round ends there.
        Assert.Equal([GameState.RankListRewardPanel, GameState.MessageCenterPanel], asked);

        asked.Clear();
        stage.Panels.HideUI(GameState.MessageCenterPanel);
        stage.App.Frames(FramesUntilAsked);
        // A follow-up round starts from the front again, so an offer that is still due can come
        // twice in a row.
        Assert.Equal([GameState.RankListRewardPanel, GameState.MessageCenterPanel], asked);

        // The second round has opened the message centre again, so it is on the screen while its
        // offer is withdrawn. Closing it lets the tower panel have its turn.
        PopUps.Withdraw(GameState.MessageCenterPanel);
        asked.Clear();
        stage.Panels.HideUI(GameState.MessageCenterPanel);
        stage.App.Frames(FramesUntilAsked);
        Assert.Equal([GameState.RankListRewardPanel, GameState.TowerPopPanel], asked);
    }

    [Fact]
    public void AnIndependentPopUpGreetsThePlayerButNeverFollowsAnother()
    {
        Offer(GameState.MessageCenterPanel, isDue: false, isIndependent: true);
        Offer(GameState.TowerPopPanel);
        Show(GameState.MyWorld);
        stage.Panels.HideUI(GameState.TowerPopPanel);
        stage.App.Frames(FramesUntilAsked);
        // The first two entries belong to the greeting and the third to the follow-up, where the
        // independent offer is missing.
        Assert.Equal([GameState.MessageCenterPanel, GameState.TowerPopPanel, GameState.TowerPopPanel], asked);
    }

    [Theory]
    [InlineData(GameState.SevenSignPanel)]
    [InlineData(GameState.GuideForcePanel)]
    public void NothingGreetsAPlayerWhoIsBusyWithSomethingElse(GameState panel)
    {
        Offer(GameState.MessageCenterPanel);
        // The panel must be open before the screen appears, as it is its presence that stops the
        // greeting.
        stage.Panels.ShowUI(panel, UIGroup.SECOND);
        Show(GameState.MyWorld);
        Assert.Empty(asked);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(110)]
    public void AGuideThatAScreenOpensSoonComesBeforeTheGreeting(int frameRate)
    {
        Offer(GameState.MessageCenterPanel);
        stage.Panels.ShowUI(GameState.MyWorld);
        stage.Panels.CallLater(() => stage.Panels.ShowUI(GameState.GuideForcePanel, UIGroup.SECOND), 0.1f);
        // Half a second passes at either rate. At 110 frames a second, 12 frames last about 0.109
        // seconds, hardly longer than the 0.1 before the guide opens, so a much shorter wait would
        // let the greeting in first.
        for (var i = 0; i < frameRate / 2; i++) stage.App.Step(1f / frameRate);
        Assert.Empty(asked);
    }

    [Theory]
    [InlineData(GameState.BroadCastPanel)]
    [InlineData(GameState.CommonDialog)]
    public void ANoticeOrQuestionOnTheScreenOnlyDelaysTheGreeting(GameState notice)
    {
        Offer(GameState.MessageCenterPanel);
        stage.Panels.ShowUI(GameState.MyWorld);
        stage.Panels.ShowUI(notice, UIGroup.SECOND);
        // Twice the usual wait shows that the greeting is held back for as long as the notice
        // stays.
        stage.App.Frames(2 * FramesUntilAsked);
        Assert.Empty(asked);

        stage.Panels.HideUI(notice);
        stage.App.Frames(FramesUntilAsked);
        Assert.Equal([GameState.MessageCenterPanel], asked);
    }

    [Fact]
    public void APopUpThatFailsDoesNotKeepTheOthersAway()
    {
        // The rank list is asked before the message centre, so the exception strikes while another
        // offer is still waiting.
        PopUps.Offer(GameState.RankListRewardPanel, () => throw new InvalidOperationException(), false);
        Offer(GameState.MessageCenterPanel);
        Show(GameState.MyWorld);
        Assert.Equal([GameState.MessageCenterPanel], asked);
        // The failed callback must not leave the manager in the state of a follow-up round.
        Assert.False(PopUps.IsFollowUp);
        stage.App.ExpectError(nameof(InvalidOperationException));
    }

    [Fact]
    public void APlayerWithTheCheatFlagGetsNoOffers()
    {
        Offer(GameState.TowerPopPanel);
        stage.Panels.ShowUI(GameState.MyWorld);
        // The flag is set after the screen has appeared, so it has to count when the wait ends and
        // not just when it begins.
        AntiCheatingManager.Instance.IsCheatingPlayer = true;
        stage.App.Frames(FramesUntilAsked);
        Assert.Empty(asked);
    }

    [Fact]
    public void NobodyIsAskedTwiceForOneAppearanceOrAfterThePlayerLeft()
    {
        Offer(GameState.UpdateVersionDlg, isDue: false);
        stage.Panels.ShowUI(GameState.MainUI);
        stage.App.Frames(6);
        // Showing the same screen again restarts the wait: 12 frames after the first call nothing
        // is asked yet, and 6 frames later there is one question, not two.
        stage.Panels.ShowUI(GameState.MainUI);
        stage.App.Frames(6);
        Assert.Empty(asked);
        stage.App.Frames(6);
        Assert.Single(asked);

        stage.Panels.ShowUI(GameState.MainUI);
        // Another screen replaces the main one before the wait is over, so the count stays at one.
        stage.Panels.ShowUI(GameState.StorePanel);
        stage.App.Frames(FramesUntilAsked);
        Assert.Single(asked);
    }

    [Fact]
    public void AScreenCanAppearOnceWithoutPopUps()
    {
        Offer(GameState.GuidePriorityKeyPanel);
        PopUps.SetQuietOnce(GameState.SecondWorldPanel, true);
        Show(GameState.SecondWorldPanel);
        Assert.Empty(asked);
        // The quiet appearance has used up the setting, so a greeting on the same screen now asks.
        PopUps.GreetOn(GameState.SecondWorldPanel);
        stage.App.Frames(FramesUntilAsked);
        Assert.Single(asked);
    }

    [Fact]
    public void TheMenuOverTheHomeScreenDoesNotKeepPopUpsAway()
    {
        Offer(GameState.MessageCenterPanel);
        stage.Panels.ShowUI(GameState.MyWorld);
        // The menu opens during the wait that the home screen began, and the offer is still asked
        // once.
        Show(GameState.FunctionEnterPanel);
        Assert.Single(asked);
    }

    private void Offer(GameState popUp, bool isDue = true, bool isIndependent = false) => PopUps.Offer(
        popUp,
        () =>
        {
            // Noted before the decision, so that declined offers are in the list too.
            asked.Add(popUp);
            if (isDue) stage.Panels.ShowUI(popUp, UIGroup.SECOND);
            return isDue;
        },
        isIndependent);

    private void Show(GameState screen)
    {
        stage.Panels.ShowUI(screen);
        stage.App.Frames(FramesUntilAsked);
    }
}
