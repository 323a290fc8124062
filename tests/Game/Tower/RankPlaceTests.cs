/*
 * Checks how the world tour's rank board presents special places, and that a refused report is
 * sent again. For the places, a proxy answers the request for rows with a page made by PageOf, so
 * rank and number of players can be chosen freely. The lost report runs against the real server
 * behind a line that refuses for a while. Own and Page read the screen, so Open has to come before
 * them.
 */
using System.Net;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Tests.Player;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>What a rank board tells players at its top and far down, and what becomes of a report that was lost.</summary>
public sealed class RankPlaceTests : HomeTest
{
    private static RankBoard Board => RankListManagerAroundWorld.Instance;

    private static RankListPanel Page => Panel<RankListPanel>(Board.Kind.Screen);

    public RankPlaceTests()
    {
        // No pause is given here, so that a round is running as soon as the new state has been
        // asked for.
        ServerRules.Change(Game.App, "Calendar", _ => """{ "ClimbTowerAroundWorld": { "days": 28, "kits": [30] } }""");
        OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Settle();
    }

    /// <summary>
    /// Ranks count from zero. Rank 499 is place 500 and shown as such; rank 500 of 1000 reads as 51
    /// percent, and the very last as 99 instead of 100.
    /// </summary>
    [Theory]
    [InlineData(499, 1000, "500")]
    [InlineData(500, 1000, "51")]
    [InlineData(999, 1000, "99")]
    public void APlaceWithoutAPrizeIsToldInPercent(int rank, int players, string expected)
    {
        using var proxy = new LossyProxy(Game.App, RankPaths.Rows, 1, HttpStatusCode.OK, PageOf(rank, players, ""));
        Open();
        var text = rank < RankBoard.MaxRanklistCanGetRewarded ? expected : Texts.Get(TextId.RankTopPercent, expected);
        Assert.Equal(text, Own("Place"));
    }

    [Fact]
    public void TheLeaderSeesTheOwnFigureAndNameAndCannotVisitThemselves()
    {
        var id = UserDataManager.Instance.GetUserId();
        // The row carries the player's own id but no name, so the name on the podium has to come
        // from the game itself.
        var row = $$"""{"userId":"{{id}}","headId":"1","playerIconBg":"1","curStep":"1","useTime":"5000","charactor":1,"petId":1}""";
        using var proxy = new LossyProxy(Game.App, RankPaths.Rows, 2, HttpStatusCode.OK, PageOf(0, 1, row));
        Open();
        // Single also asserts that exactly one step of the podium is taken.
        var step = Page.View.Owner.GetAllBelow<RankPodium>().Single(step => !step.Free.ActiveSelf);
        Assert.Contains(Player.GetPlayerName(), step.Get<RankPlace>()!.PlayerName.Text);
        Assert.False(step.Get<Button>()!.Enabled);
        Assert.Single(step.Stand.Children);

        // Looking again changes nothing.
        Open();
        // Opening again must replace the figure on the stand and not add a second one.
        Assert.Single(Page.View.Podium.SelectMany(podium => podium.Stand.Children));
    }

    /// <summary>
    /// There are two occasions for repeating the report: opening the board, and asking for the
    /// state of the activities.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AModelWhoseReportWasRefusedIsReportedAgain(bool isByTheBoard)
    {
        // The line refuses only inside this block, so the model is finished locally while its
        // report fails.
        using (new BadLine(Game.App) { Fault = LineFault.Refusal })
        {
            Player.SetFinishStatus((PuzzleName)Player.GetKitLevelList(Board.Kit)[0], true);
            Settle();
        }

        Game.Hand.Key(Key.Back);
        if (isByTheBoard) Open();
        else OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        Settle();
        Open();
        Assert.NotEqual("–", Own("Place"));
    }

    /// <summary>
    /// Hides the screen first, so that a second call really shows it anew.
    /// </summary>
    private void Open()
    {
        Ui.HideUI(Board.Kind.Screen);
        Settle();
        Board.OpenRankList(0, RankBoard.MaxShowEveryTime, Board.Kit);
        Settle();
    }

    /// <summary>
    /// Three dollar signs let the JSON end in two closing braces, which would otherwise count as
    /// the end of a placeholder. An empty row gives an empty list.
    /// </summary>
    private static string PageOf(int rank, int players, string row) =>
        $$$"""{"code":0,"data":{"myRank":{{{rank}}},"allusers":{{{players}}},"startTime":"1","useTime":"5000","rankList":[{{{row}}}]}}""";

    private static string Own(string name) => Page.Owner.FindDeep("OwnRow")!.FindDeep(name)!.Get<Text>()!.Text;
}
