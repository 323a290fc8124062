/*
 * Tests a login whose answer is an error, makes no sense or never comes, and a start without a
 * network. OddServer replies with whatever Say has set, while StopServer and StartServer take the
 * regular test server away and bring it back. A test runs the game until it asks the player
 * something, answers, and then waits for the save to arrive.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class AccountFailureTests : NetworkTest
{
    /// <summary>
    /// The quotes are escaped because the save travels as a string inside the JSON answer; decoded,
    /// it is an object with the name Ada.
    /// </summary>
    private const string Save = """{\"name\":\"Ada\"}""";

    /// <summary>
    /// A readable refusal shows its own code, here 501. The other cases show -100000, including the
    /// one with code 0, whose UserData holds a list where an object is needed.
    /// </summary>
    [Theory]
    [InlineData(503, "busy", -100000)]
    [InlineData(200, "<html>Welcome to the hotel's network</html>", -100000)]
    [InlineData(200, "", -100000)]
    [InlineData(200, "{}", -100000)]
    [InlineData(200, """{"code":501,"message":""}""", 501)]
    [InlineData(200, """{"code":0,"data":{"UserId":7,"SceneId":"1","Token":"t","UserData":"[1]"},"message":""}""", -100000)]
    public void AnAnswerWithoutSenseAsksThePlayerToTryAgain(int status, string body, int code)
    {
        using var odd = new OddServer();
        odd.Say(status, body);
        var game = Add(new NetworkGame(odd.Address)).Begin();
        game.Store.SetString("kept", "yes");
        game.App.RunUntil(() => game.Question != "");
        Assert.EndsWith($"({code})", game.Question, StringComparison.Ordinal);
        // No save has been taken over yet, so the store must not count as updated while the
        // question is open.
        Assert.False(game.Store.FirstUpdate);

        odd.Say(200, $$$"""{"code":0,"data":{"UserId":7,"SceneId":"1","Token":"t","UserData":"{{{Save}}}"},"message":""}""");
        game.Answer();
        game.WaitForSave();
        Assert.Equal("Ada", game.Store.GetString("name"));
        // Written before the login, this value is found in the device's store afterwards; the save
        // from the server must not wipe it out.
        Assert.Equal("yes", game.Store.GetString("kept", "", KeyStore.Device));
        game.App.Get<GameWatch>().Allow("The cloud save can't be read.");
    }

    [Fact]
    public void ASilentServerIsWaitedForAsLongAsThePlayerWants()
    {
        using var odd = new OddServer();
        var game = Add(new NetworkGame(odd.Address)).Begin();
        // The question has to come between 59 and 61 seconds of game time: 59 steps of one second
        // stay quiet, two more seconds bring it. The second round shows that answering yes starts
        // a full wait again.
        for (var i = 0; i < 2; i++)
        {
            // In long frames: the request itself has a limit in real time.
            for (var second = 0; second < 59; second++) game.App.Step(1);
            Assert.Equal("", game.Question);
            game.App.Run(2);
            Assert.EndsWith("(-100000)", game.Question, StringComparison.Ordinal);
            game.Answer();
        }

        odd.Say(200, $$$"""{"code":0,"data":{"UserId":7,"SceneId":"1","Token":"t","UserData":"{{{Save}}}"},"message":""}""");
        game.WaitForSave();
        // The login path must be in the list exactly once, although the player has chosen twice to
        // go on.
        Assert.Single(odd.Requests, "/account/login");
    }

    [Fact]
    public void ThePlayerMayGiveUp()
    {
        StopServer();
        var game = Game().Begin();
        game.App.RunUntil(() => game.Question != "");
        game.Answer(yes: false);
        Assert.True(game.App.IsQuitting);
    }

    [Fact]
    public void TheFirstStartWaitsForANetwork()
    {
        var game = Game();
        var device = game.App.Get<Device>();
        device.IsCutOff = true;
        game.Begin();
        // The device is still cut off, so this answer only leads to the question again; the same
        // answer works once the network is back.
        game.Answer();
        Assert.NotEqual("", game.Question);
        device.IsCutOff = false;
        game.Answer();
        game.WaitForSave();
    }

    [Fact]
    public void ALaterStartWithoutANetworkCanBeTriedAgain()
    {
        // This first session makes the account and stores the name. It has to be disposed before
        // the next game starts on the same device, which then must get the name back after its
        // failed start.
        var game = Game().LogIn();
        game.Store.SetString("name", "Ada");
        game.Dispose();
        StopServer();
        game = Game();
        game.App.Get<Device>().IsCutOff = true;
        game.Begin();
        game.App.RunUntil(() => game.Question != "");
        Assert.EndsWith("(-100000)", game.Question, StringComparison.Ordinal);
        StartServer();
        game.App.Get<Device>().IsCutOff = false;
        game.Answer();
        game.WaitForSave();
        Assert.Equal("Ada", game.Store.GetString("name"));
    }
}
