/*
 * Drives an open level by clicks and game time to check what a tip costs, how it ends and what
 * follows it. Each test starts in the level that the constructor opens and mostly sets the
 * player's goods with Own before it asks for a tip. A glowing tray piece shows that a tip is on;
 * if nothing ends it, the help button can be pressed 5.5 seconds later, and help places a piece.
 * The last two tests call TipReport directly: the clock stands until a failed report is answered.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>Tips and the help that follows them.</summary>
public sealed class TipTests : LevelScreenTest
{
    public TipTests() => Open(PuzzleName.RamenShop);

    private bool IsTipShown => Tray.Pieces.Any(piece => piece.Glow.IsActive);

    [Fact]
    public void ATipCostsOneAndEndsWithAnOfferOfHelp()
    {
        // The button's label stops at 99+, while GetGoods gives the exact count: 101 - 1 = 100.
        Own(GoodsType.Tip, 101);
        Assert.Equal("99+", Level.Screen.TipBtn.TipNumImg.Count.Text);
        var helps = Player.GetHelpMeBtnTimes();
        AskForTip();
        Assert.Equal(100, Player.GetGoods(GoodsType.Tip));

        Level.Wait(5.5f);
        Assert.All(Tray.Pieces, piece => Assert.Equal(1, piece.Picture.Alpha));
        Hand.Click("helpMeBtn");
        App.Run(1.1f);

        Assert.Equal((true, helps - 1), (Piece("A01").IsPlaced, Player.GetHelpMeBtnTimes()));
    }

    [Fact]
    public void PlacingThePieceEndsTheTipWithoutAnOffer()
    {
        Own(GoodsType.Tip, 1);
        AskForTip();
        Level.PlaceNext();
        // Other tests find the offer after 5.5 seconds, so a button missing after 6 was cancelled
        // and is not just late.
        Level.Wait(6);

        Assert.False(IsTipShown);
        Assert.False(Hand.Sight.CanTouch("helpMeBtn"));
    }

    [Fact]
    public void PlacingAPieceEndsTheOfferOfHelp()
    {
        Own(GoodsType.Tip, 1);
        AskForTip();
        Level.Wait(5.5f);
        Assert.True(Hand.Sight.CanTouch("helpMeBtn"));

        // A miss is not told over it.
        Level.Take(Piece("A01"));
        Hand.MoveTo(new Vector2(App.Screen.Width * 0.03f, App.Screen.Height * 0.85f));
        Hand.Release();
        Assert.Equal((false, true), (Level.Screen.Held.TipsPosError.IsActive, Hand.Sight.CanTouch("helpMeBtn")));
        Level.PlaceNext();
        Assert.False(Hand.Sight.CanTouch("helpMeBtn"));
    }

    [Fact]
    public void NeitherTheHandNorLostFocusDisturbsAFlight()
    {
        Own(GoodsType.Tip, 1);
        AskForTip();
        Level.Wait(5.5f);
        Hand.Click("helpMeBtn");
        Level.Take(Piece("A20"));
        Hand.Release();
        App.SetFocus(false);
        App.Run(1);

        Assert.Equal(13, Tray.Left);
        Level.FinishLevel();
    }

    [Fact]
    public void LeavingDuringAFlightPlacesThePieceFirst()
    {
        Own(GoodsType.Tip, 1);
        AskForTip();
        Level.Wait(5.5f);
        Hand.Click("helpMeBtn");
        // Back comes right after the click, before help has had the 1.1 seconds that the first
        // test gives it to place the piece.
        Hand.Key(Key.Back);
        App.Run(1);

        Assert.Contains("A01", Player.GetPuzzleProgress(PuzzleName.RamenShop));
    }

    [Fact]
    public void WithoutTipsAndFreeHelpVideosPayForBoth()
    {
        Own(GoodsType.Tip, 0);
        Player.SetHelpMeBtnTimes(0);
        Assert.True(Level.Screen.TipBtn.TipAdTitle.IsActive);
        Hand.Click("tipBtn");
        // A video left early earns no tip but must let the clock run again; the one watched to its
        // end below brings the tip.
        Hand.WatchVideo(toItsEnd: false);
        Assert.Equal((false, true), (IsTipShown, Panel.Clock.IsTicking));

        Hand.Click("tipBtn");
        Hand.WatchVideo();
        App.RunUntil(() => IsTipShown);
        Level.Wait(5.5f);
        // With no free help left, the offer shows its video picture in place of the usual
        // background.
        Assert.Equal((false, true), (Panel.Help.HelpMeBg.ActiveSelf, Panel.Help.HelpMeAdImg.ActiveSelf));
        Hand.Click("helpMeBtn");
        Hand.WatchVideo();

        App.RunUntil(() => Piece("A01").IsPlaced);
        Assert.True(Panel.Clock.IsTicking);
    }

    [Fact]
    public void ATipThatFindsNothingIsGivenBackOnce()
    {
        Own(GoodsType.Tip, 1);
        foreach (var piece in Tray.Pieces) piece.SetLocked(true);
        Hand.Click("tipBtn");
        WaitFor(GameState.ToastPrefab);
        // The click took the tip and the failed search returned it: 1 - 1 + 1 = 1. Raising the
        // event again must not pay twice, which would give 2.
        Play.TipFoundNothing.Raise();
        App.Run(1);

        Assert.Equal(1, Player.GetGoods(GoodsType.Tip));

        // Nor does help cost anything that finds no piece.
        var helps = Player.GetHelpMeBtnTimes();
        Panel.Help.Offer();
        App.Run(0.5f);
        Hand.Click("helpMeBtn");
        Assert.Equal(helps, Player.GetHelpMeBtnTimes());
    }

    [Fact]
    public void TheFailureOfAnotherReportOpensNoDialog()
    {
        TaskSystemManager.Instance.ReportAnswered.Raise(RemoteCallBackState.FAILED, null, "foreign");

        Assert.False(IsOpen(GameState.CommonDialog));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void ATipUsedOfflineIsReportedByTheRetryAndTheClockRunsAgainEitherWay(bool retries, int unreported)
    {
        var device = App.Get<Device>();
        device.IsCutOff = true;
        Panel.TipBtn.Get<TipReport>()!.Add();
        Assert.False(Panel.Clock.IsTicking);

        // The connection is back before the dialog is answered, so a retry gets through and leaves
        // 0 unreported; declining leaves the 1.
        device.IsCutOff = false;
        Answer(retries);
        App.RunUntilIdle();

        Assert.Equal((unreported, true), (TaskSystemManager.Instance.GetUseTipsNum(), Panel.Clock.IsTicking));
    }

    [Fact]
    public void ATipThatTheServerMissesIsReportedByTheRetry()
    {
        var server = App.Get<LocalServer>();
        server.Stop();
        Panel.TipBtn.Get<TipReport>()!.Add();
        WaitFor(GameState.CommonDialog);
        Assert.Equal((1, false), (TaskSystemManager.Instance.GetUseTipsNum(), Panel.Clock.IsTicking));

        server.Start();
        Answer(yes: true);
        App.RunUntilIdle();
        Assert.Equal((0, true), (TaskSystemManager.Instance.GetUseTipsNum(), Panel.Clock.IsTicking));
    }

    /// <summary>
    /// Needs at least one tip in stock, or the click leads to a video instead. Returns as soon as a
    /// piece glows, so waits in the tests count from there.
    /// </summary>
    private void AskForTip()
    {
        Hand.Click("tipBtn");
        App.RunUntil(() => IsTipShown);
    }
}
