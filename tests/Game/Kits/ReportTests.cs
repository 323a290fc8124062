using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Network;

namespace Brenvale.Game.Tests.Kits;

public sealed class ReportTests : KitsTest
{
    [Theory]
    [InlineData(200, """{"code":0}""", true)]
    [InlineData(200, """{"code":500}""", false)]
    [InlineData(200, "<html>", false)]
    [InlineData(502, """{"code":0}""", false)]
    public void FeedbackIsSentWhenTheServerHasTakenIt(int status, string answer, bool isTaken)
    {
        using var server = new OddServer();
        server.Say(status, answer);
        App.Get<ServerHosts>().UseForAll(server.Address);
        UserDataManager.Instance.UserInfoData = new() { ["gameid"] = "1029", ["sceneId"] = "1", ["token"] = "t", ["userId"] = 5 };
        List<bool> told = [];
        PellixUtils.Instance.OnFeedbackSent = told.Add;
        OstrelMgr.Instance.SendFeedbackReport(201, "More windmills!", "5");
        App.RunUntil(() => told.Count > 0);
        Assert.Equal([isTaken], told);
    }

    [Fact]
    public void FeedbackReachesTheServerAndWhatIsObservedOnlyThePlayersOwnLog()
    {
        using var server = new OddServer();
        server.Say(200, "{}");
        App.Get<ServerHosts>().UseForAll(server.Address);
        UserDataManager.Instance.UserInfoData = new() { ["gameid"] = "1029", ["sceneId"] = "1", ["token"] = "t", ["userId"] = 5 };

        OstrelMgr.Instance.SendGamesCurrencyReport(5, 2, 100);
        OstrelMgr.Instance.SendFeedbackReport(201, "More windmills!", "5");
        App.RunUntil(() => server.Requests.Count > 0);
        Assert.Empty(EventsOf(App));

        App.Get<EventLog>().Open();
        OstrelMgr.Instance.SendGamesCurrencyReport(5, 2, 100);
        Assert.StartsWith("report      brenvale_games_currency item=2&scene=5&number=100&uptime=", Assert.Single(EventsOf(App)));
        Assert.Equal("/datareport", Assert.Single(server.Requests));
    }
}
