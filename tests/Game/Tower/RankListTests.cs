/*
 * Drives the climb tower's rank board, and in places the world tour's, through rounds that run for
 * 14 days and pause for 14. The constructor gives activity 80 a kit and a leaderboard, installs
 * the calendar and skips to a running round, where the tests begin. They finish models, skip time,
 * and read the outcome from the board, its panel or a page loaded from the server. Time must be
 * moved through Skip when the state of the rounds matters, since it also asks the server for that
 * state again.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>The climb tower's board, with a kit and a calendar of its own.</summary>
public sealed class RankListTests : HomeTest
{
    private const Kit BoardKit = Kit.FolkMuseum;

    private static RankListManager Board => RankListManager.Instance;

    public RankListTests()
    {
        // The row is changed in the loaded table itself, and before the first skip, so that the
        // activity already has its kit when the rounds are asked for.
        var row = LocalModelManager.Instance.UpStair_ActivityItem.GetBeanById(80)!;
        (row.KitId, row.IsLeaderboard) = ((int)BoardKit, 1);
        UseCalendar();
        // Other events may end on the days that a test skips.
        PopupWindowManager.Instance.Withdraw(GameState.CommonRewardInfoPanel);
        // This must come after the new calendar, because it searches for a round by asking the
        // server day by day.
        SkipToNextRound();
    }

    /// <summary>
    /// Follows one prize from the finished model to the claimed frame. One of the kit's two models
    /// reads as "1/2"; one hour after the round the board is still settling, and 25 hours after it
    /// the place is final.
    /// </summary>
    [Fact]
    public void AFinishedModelMovesTheOwnRowAndWinsTheFrameADayAfterTheRound()
    {
        Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(BoardKit)[0], true);
        Settle();
        Board.OpenRankList(0, RankBoard.MaxShowEveryTime, BoardKit);
        Settle();
        Assert.Equal("1/2", Own("Score"));
        Assert.NotEqual("–", Own("Place"));
        Click("BackBtn");

        // The time left plus one hour lands just inside the settlement, and the 24 hours below
        // lead out of it.
        Skip(Board.End.Left + TimeSpan.FromHours(1));
        Assert.True(Board.CheckLastActivityOnSettlement(BoardKit));
        Skip(TimeSpan.FromHours(24));
        Assert.Equal((false, true), (Board.CheckLastActivityOnSettlement(BoardKit), Board.GetCanShowMyRankOnKit(BoardKit)));

        PopupWindowManager.Instance.GreetOn(GameState.MyWorld);
        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.RankListRewardPanel));
        Settle();
        Game.Hand.Click("ClaimBtn");
        Assert.Equal(PlayerIconBg.IconBg110, Player.GetPlayerIconBg(false));
        // A prize can be claimed once, so a second attempt has to fail.
        Assert.False(Board.TryClaimReward());
    }

    [Fact]
    public void WhoWasAwayBetweenTwoRoundsStillGetsThePrize()
    {
        Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(BoardKit)[0], true);
        Settle();
        // 28 days are a whole cycle of 14 running and 14 paused, so the game goes from one round
        // into the next without having asked during the settlement.
        Skip(TimeSpan.FromDays(28));
        Assert.True(Board.GetCanShowMyRankOnKit(BoardKit));
    }

    [Fact]
    public void WhoEndsBelowTheFirstFiveHundredWinsNothing()
    {
        Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(BoardKit)[0], true);
        Settle();
        // The server counts ranks from zero: a rank of 500 becomes place 501, the first without a
        // prize. The proxy lasts only for this skip.
        using (new LossyProxy(Game.App, RankPaths.OwnPlace, 100, HttpStatusCode.OK, """{"code":0,"data":{"myRank":500}}"""))
            Skip(TimeSpan.FromDays(28));
        Assert.Equal((501, false, false), (Board.FinalPlace, Board.GetCanShowMyRankOnKit(BoardKit), Board.TryClaimReward()));

        // Nor is the place asked for again.
        Skip(TimeSpan.FromDays(28));
        // The proxy is gone by now, so a new request would reach the real server. The unchanged
        // 501 and the missing reward panel show that the stored place was kept.
        PopupWindowManager.Instance.GreetOn(GameState.MyWorld);
        Settle();
        Assert.Equal((501, false), (Board.FinalPlace, Ui.IsOpenPanel(GameState.RankListRewardPanel)));
    }

    /// <summary>
    /// The first model is finished during the round and the second an hour after its end; the next
    /// round has to count both.
    /// </summary>
    [Fact]
    public void AModelThatIsFinishedBetweenTwoRoundsCountsInTheNext()
    {
        var models = Player.GetKitLevelList(BoardKit);
        Player.SetFinishStatus((PuzzleName)models[0], true);
        Settle();
        Skip(Board.End.Left + TimeSpan.FromHours(1));
        Player.SetFinishStatus((PuzzleName)models[1], true);
        Settle();
        SkipToNextRound();

        // The inner call gets the player's own rank, counted from zero, and the outer one loads
        // the page that begins there. Its first row is therefore the player's.
        Assert.Equal("2", Page(start: Page(start: 0).myRank).rankList[0].curStep);
    }

    [Fact]
    public void AFinishedModelOfTheWorldTourGetsAPlace()
    {
        var tour = RankListManagerAroundWorld.Instance;
        Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(tour.Kit)[0], true);
        Settle();
        tour.OpenRankList(0, RankBoard.MaxShowEveryTime, tour.Kit);
        Settle();
        Assert.NotEqual("–", Own("Place", tour));
    }

    [Fact]
    public void BetweenTwoRoundsAnEmptyBoardInvitesNobodyToPlay()
    {
        // The settlement is over 25 hours after the end, and the pause of 14 days still has long
        // to go.
        Skip(Board.End.Left + TimeSpan.FromHours(25));
        Board.OpenRankList(0, RankBoard.MaxShowEveryTime, BoardKit);
        Settle();
        var view = Panel<RankListView>(GameState.RankListPanel);
        Assert.Equal((Texts.Get(TextId.ActivityEnded), false), (view.Note.Text, view.PlayBtn.ActiveSelf));
    }

    [Fact]
    public void ABoardWithoutAPrizeExplainsItsRules()
    {
        var board = RankListManagerAroundWorld.Instance;
        Ui.ShowUIWithInputData(board.Kind.Rules, UIGroup.SECOND, board);
        Settle();
        Assert.True(Ui.IsOpenPanel(board.Kind.Rules));
    }

    /// <summary>
    /// Builds by hand the small scene that the sign needs. Init is given the model alone, so the
    /// names of the objects and the layer have to match what it looks for.
    /// </summary>
    [Fact]
    public void TheWonPlaceStandsOnTheSignOfTheKit()
    {
        Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(BoardKit)[0], true);
        Settle();
        Skip(TimeSpan.FromDays(28));
        Player.CurrentKit = BoardKit;
        var model = new SceneObject("Show");
        var sign = new SceneObject("Sign", model) { Layer = Layers.Find("Sign") };
        var rank = new SceneObject("Sign_Text_NUM", sign).Add<WorldText>();
        var camera = new SceneObject("SignCamera", sign).Add<Camera>();
        var head = new SceneObject("Sign_Head", sign).Add<SpriteRenderer>();

        var picture = model.Add<PuzzleRankListConfig>().Init(model);
        Assert.Equal($" No.{Board.FinalPlace}", rank.Text);
        // The text's width counts after scaling. The upper limit keeps a long number on the sign,
        // and the lower one catches a text that has shrunk to nothing.
        Assert.InRange(rank.LocalBounds.Size.X * rank.Owner.LocalScale.X, 0.1f, 0.501f);
        Assert.Equal(camera.Target, picture);
        Assert.Equal(PlayerHeadManager.Instance.GetPlayerAvatarSprite($"{Player.GetPlayerIcon()}"), head.Sprite);

        // With a kit other than the board's, Init must give no picture and also hide the sign that
        // the first call had filled.
        Player.CurrentKit = Kit.Showa;
        Assert.Null(model.Get<PuzzleRankListConfig>()!.Init(model));
        Assert.False(sign.IsActive);

        // The first five hundred win.
        Assert.Equal([true, false], new[] { 500, 501 }.Select(place =>
        {
            // Both places are written under the same key. Select runs lazily, so the answer for
            // 500 is taken before 501 overwrites it.
            UserDataManager.Instance.SetInt($"{Board.MyRankListMyRank}{Board.Id}", place);
            return Board.GetCanShowMyRankOnKit(BoardKit);
        }));
    }

    /// <summary>
    /// The list holds the players without the three on the podium, which is why 3 is taken from
    /// each expected count.
    /// </summary>
    [Fact]
    public void TheBoardShowsWinnersOnThePodiumAndLoadsFurtherPlayersWhenTheListEnds()
    {
        Board.OnStartActivityLevel();
        Settle();

        // By then all residents have finished the kit, too.
        TimeManager.Skip(TimeSpan.FromDays(20));
        Board.OpenRankList(0, RankBoard.MaxShowEveryTime, BoardKit);
        Settle();
        var list = Panel<RecyclingList>(GameState.RankListPanel);

        // A page that does not come takes none of the players away, and is asked for again.
        var view = Panel<RankListView>(GameState.RankListPanel);
        using (new BadLine(Game.App) { Fault = LineFault.Refusal }) ScrollToEnd();
        Assert.Equal((false, RankBoard.MaxShowEveryTime - 3), (view.Empty.ActiveSelf, ((IListRows)view).Count));
        // The refused page left the list at its end. Going back to the top makes the next scroll a
        // real movement that asks for the page again.
        list.Offset = 0;
        Settle();
        for (var page = 0; page < 8; page++) ScrollToEnd();
        // The list stops at 100 players: with 250 on the board it would hold 97 rows, with 40 it
        // would hold 37.
        Assert.Equal(Math.Min(Page(0).allusers, 100) - 3, ((IListRows)view).Count);
        Click("RuleBtn", "CloseBtn", "BackBtn");
        Assert.False(Ui.IsOpenPanel(GameState.RankListPanel));

        // MaxOffset is read anew at each call, because a loaded page moves the end further down.
        void ScrollToEnd()
        {
            list.Offset = list.MaxOffset;
            Settle();
        }
    }

    /// <summary>
    /// The callback fills the page only when the reply arrives, so Settle has to run before the
    /// result is used. Without a reply this returns null despite its type.
    /// </summary>
    private GetDataFromServerRankList Page(int start)
    {
        GetDataFromServerRankList? page = null;
        Board.GetRankList(start, loaded => page = loaded);
        Settle();
        return page!;
    }

    /// <summary>
    /// Reads a text from the player's own row on the board's open screen; without a board it is the
    /// climb tower's. The screen has to be open.
    /// </summary>
    private static string Own(string name, RankBoard? board = null) =>
        Ui.GetObjByGameState((board ?? Board).Kind.Screen)!.FindDeep("OwnRow")!.FindDeep(name)!.Get<Text>()!.Text;

    /// <summary>
    /// The old rules are ignored and replaced as a whole, so only these two activities remain in
    /// the calendar.
    /// </summary>
    private void UseCalendar() => ServerRules.Change(Game.App, "Calendar", _ =>
        """
        {
          "ClimbTowerDiversified": { "days": 14, "pause": 14, "offset": 7, "kits": [208] },
          "ClimbTowerAroundWorld": { "days": 14, "pause": 14, "offset": 7, "kits": [30] }
        }
        """);

    /// <summary>
    /// Skips at least one day, even when a round is already running. The limit of 28 days is one
    /// full cycle, within which a round has to begin.
    /// </summary>
    private void SkipToNextRound()
    {
        for (var day = 0; day == 0 || !Board.IsRunning; day++)
        {
            Assert.True(day < 28, "No round begins.");
            Skip(TimeSpan.FromDays(1));
        }
    }

    /// <summary>
    /// The clock has to move first, since the server's answer about open activities depends on the
    /// time at which it is asked.
    /// </summary>
    private void Skip(TimeSpan time)
    {
        TimeManager.Skip(time);
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Settle();
    }
}
