/*
 * Checks which reports leave the game: feedback goes to the test server, whose status and body
 * decide what OnFeedbackSent is told, while currency reports go to the player's own event log. The
 * constructor points the hosts at that server and fills in the user data before each test.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Kits;

public sealed class ReportTests : KitsTest
{
    private readonly OddServer server = new();

    public ReportTests()
    {
        App.Get<ServerHosts>().UseForAll(server.Address);
        UserDataManager.Instance.UserInfoData = new() { ["gameid"] = "1029", ["sceneId"] = "1", ["token"] = "t", ["userId"] = 5 };
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Feedback counts as taken when the status is 200 and the JSON has code 0; code 500, a page of
    /// HTML or a good body under status 502 give false.
    /// </summary>
    [Theory]
    [InlineData(200, """{"code":0}""", true)]
    [InlineData(200, """{"code":500}""", false)]
    [InlineData(200, "<html>", false)]
    [InlineData(502, """{"code":0}""", false)]
    public void FeedbackIsSentWhenTheServerHasTakenIt(int status, string answer, bool isTaken)
    {
        server.Say(status, answer);
        List<bool> told = [];
        PellixUtils.Instance.OnFeedbackSent = told.Add;
        SendFeedback();
        App.RunUntil(() => told.Count > 0);
        Assert.Equal([isTaken], told);
    }

    [Fact]
    public void FeedbackReachesTheServerAndWhatIsObservedOnlyThePlayersOwnLog()
    {
        server.Say(200, "{}");
        OstrelMgr.Instance.SendGamesCurrencyReport(5, 2, 100);
        SendFeedback();
        App.RunUntil(() => server.Requests.Count > 0);
        // The currency report was made while the log was not open, so it has left no event.
        Assert.Empty(EventsOf(App));

        App.Get<EventLog>().Open();
        OstrelMgr.Instance.SendGamesCurrencyReport(5, 2, 100);
        Assert.StartsWith("report      brenvale_games_currency item=2&scene=5&number=100&uptime=", Assert.Single(EventsOf(App)));
        // The one request is the feedback; a currency report sent to the server would add a
        // second.
        Assert.Equal("/datareport", Assert.Single(server.Requests));
    }

    private static void SendFeedback() => OstrelMgr.Instance.SendFeedbackReport(version: 201, "More windmills!", uid: "5");
}
