/*
 * Checks what ExchangeManager makes of the server's answers to a gift code. OddServer gives a
 * prepared reply, the routine runs to its end, and the three events write what they were told into
 * one list. The server is made before the game, which needs its address, and is closed after it.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Network;

public sealed class ExchangeManagerTests : IDisposable
{
    private readonly OddServer server = new();
    private readonly NetworkGame game;

    public ExchangeManagerTests()
    {
        game = new NetworkGame(server.Address);
        // Takes the place of a login, which this test does not go through.
        UserDataManager.Instance.UserInfoData = new() { ["gameid"] = "1", ["sceneId"] = "1", ["token"] = "t", ["userId"] = "7" };
    }

    public void Dispose()
    {
        game.Dispose();
        server.Dispose();
    }

    [Theory]
    [InlineData(500, "", "error NETWORK_ERROR")]
    [InlineData(200, "<html>", "error DATA_ERROR")]
    [InlineData(200, """{"message":"?"}""", "error DATA_ERROR")]
    [InlineData(200, """{"code":13}""", "refused CODE_USED")]
    [InlineData(200, """{"code":0}""", "Type_No")]
    [InlineData(200, """{"code":0,"data":{"type":"?"}}""", "Type_ItemsOnly")]
    [InlineData(200, """{"code":0,"data":{"type":1,"content":"{\"level\":\"7\"}"}}""", "Type_LevelOnly level 7")]
    [InlineData(200, """{"code":0,"data":{"content":"{\"level\":\"x\",\"items\":{\"1\":\"50\",\"2\":7,\"y\":1,\"3\":\"z\"}}"}}""",
        "Type_ItemsOnly level 0 1=50 2=7")]
    public void EveryAnswerToACodeRaisesOneEvent(int status, string body, string expected)
    {
        // One list for the three events, so that a second event after the right one is noticed
        // too.
        var told = new List<string>();
        var codes = ExchangeManager.Instance;
        codes.RequestFailed.Add(code => told.Add($"error {code}"));
        codes.ExchangeFailed.Add(code => told.Add($"refused {code}"));
        codes.Exchanged.Add((_, gift) => told.Add(gift.Type + Describe(gift.ExchangeData)));

        server.Say(status, body);
        var routine = NetWorkManager.Instance.StartRoutine(codes.Exchange("a&b"));
        game.App.RunUntil(() => routine.IsDone);
        Assert.Equal([expected], told);
        // The "&" has to be escaped, or it would end the code within the query. Single also shows
        // that a failed answer is not followed by another request.
        Assert.EndsWith("?code=a%26b", Assert.Single(server.Requests), StringComparison.Ordinal);
    }

    /// <summary>
    /// A reply without content has no gift data and adds nothing. In the last row the level "x"
    /// becomes 0, "50" and 7 are both read as numbers, and the items with key "y" or value "z" are
    /// left out.
    /// </summary>
    private static string Describe(ExchangeData? gift) =>
        gift is null ? "" : $" level {gift.Level}" + string.Concat(gift.Items.Select(item => $" {item.Key}={item.Value}"));
}
