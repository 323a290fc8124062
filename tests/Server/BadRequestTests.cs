/*
 * Sends the server requests that are malformed, too large or from the wrong place, and checks that
 * it answers with a code or status. Most go through a logged-in player; where the HTTP client
 * would tidy up the request, the test builds it by hand or writes to a socket. Limits are tried on
 * both sides, with the largest value accepted and the next one refused.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class BadRequestTests : ServerTest
{
    /// <summary>
    /// A null inside a list is valid JSON, so it gets through the parser and has to be caught by
    /// the check of the values.
    /// </summary>
    [Fact]
    public async Task ANullInAListIsAnInvalidParameter()
    {
        var player = await LogIn();
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await player.Post(AccountPaths.Save, """{"Changes":[null]}"""u8.ToArray())).code);
        var goods = await player.Send<object>(NetMessageId.PLAYER_GOODS_SYNGOODS, """{"addResourceBodyList":[null]}"""u8.ToArray());
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, goods.code);
    }

    /// <summary>
    /// Two players receive the same messages in the same order, one without a body and one with an
    /// empty object. Their states change alike, so a different code can only come from the missing
    /// body. Differences are collected, so that a failure lists all the messages concerned.
    /// </summary>
    [Fact]
    public async Task ARequestWithoutABodyIsAnsweredLikeOneWithoutValues()
    {
        UseGameTables();
        var (silent, empty) = (await LogIn(), await LogIn("the device of another player"));
        var faults = new List<int>();
        foreach (var message in MessageWalk.Messages)
        {
            var withoutBody = await silent.Send<object>(message);
            var withoutValues = await empty.Send<object>(message, "{}"u8.ToArray());
            if (withoutBody.code != withoutValues.code) faults.Add(message);
        }

        Assert.Empty(faults);
    }

    [Fact]
    public async Task AnImpossibleChunkSizeIsAnInvalidParameter()
    {
        // A raw socket is needed because HttpClient writes chunk sizes itself. The size has more
        // than the sixteen hex digits that fit into 64 bits, so reading it as a number overflows.
        using var client = new TcpClient();
        await client.ConnectAsync(IPAddress.Loopback, Server.Address.Port);
        await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(
            "POST /any HTTP/1.1\r\nHost: localhost\r\nConnection: close\r\nTransfer-Encoding: chunked\r\n\r\nffffffffffffffffff\r\n"));
        using var answer = new StreamReader(client.GetStream());
        // The request asks for the connection to be closed; without that, reading to the end would
        // wait for more.
        Assert.Contains($"\"code\":{NetWorkErrorCode.INVALID_PARAM}", await answer.ReadToEndAsync());
    }

    [Theory]
    [InlineData("Host", "rebound.example", HttpStatusCode.Forbidden)]
    [InlineData("Host", "localhost.rebound.example", HttpStatusCode.Forbidden)]
    [InlineData("Host", "127.0.0.1.rebound.example", HttpStatusCode.Forbidden)]
    [InlineData("Origin", "https://page.example", HttpStatusCode.Forbidden)]
    [InlineData("Origin", "null", HttpStatusCode.Forbidden)]
    [InlineData("Host", "192.168.0.7", HttpStatusCode.Forbidden)]
    [InlineData("Host", "localhost", HttpStatusCode.OK)]
    [InlineData("Origin", "own", HttpStatusCode.OK)]
    public async Task AWebPageCannotUseTheServerOnLoopback(string header, string value, HttpStatusCode expected)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(Server.Address, AccountPaths.Login));
        // The port is known only at run time and cannot stand in an attribute, so "own" is
        // replaced by the server's scheme, host and port.
        request.Headers.Add(header, value == "own" ? Server.Address.GetLeftPart(UriPartial.Authority) : value);
        using var response = await Http.SendAsync(request);
        Assert.Equal(expected, response.StatusCode);
    }

    [Fact]
    public async Task ValuesBeyondWhatTheGameSendsAreRefusedAndTheLargestAreKept()
    {
        const int keyLength = NetLimits.SaveKeyLength, nameLength = 50, reportLength = 8 * 1024, wholePercent = 10_000;
        var player = await LogIn();
        // An excess of 0 tries each limit itself and 1 the first value beyond it, so a limit moved
        // in either direction fails.
        foreach (var (excess, code) in new[] { (0, NetWorkErrorCode.OK), (1, NetWorkErrorCode.INVALID_PARAM) })
        {
            Assert.Equal(code, (await player.Post(AccountPaths.Save, new SaveUpload([new(Text(keyLength), "1")]))).code);
            Assert.Equal(code, await Keep(new() { name = Text(nameLength) }));
            Assert.Equal(code, await Keep(new() { completePercent = wholePercent + excess }));
            // The limit covers both texts together: 4 letters of "help" and 8188 more make 8192,
            // and one further letter is refused.
            Assert.Equal(code, (await player.Post(DataReport.Path, new DataReport("help", Text(reportLength - "help".Length)))).code);

            // Declared inside the loop because it adds the excess of the current round to the
            // length.
            string Text(int length) => new('x', length + excess);
        }

        // The lower ends have no accepted twin here: a negative percentage and an empty key are
        // refused.
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, await Keep(new() { completePercent = -1 }));
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await player.Post(AccountPaths.Save, new SaveUpload([new("", "1")]))).code);

        async Task<int> Keep(SendCompletePercentData data) => (await player.Post("checkorder/arena/completePercent", data)).code;
    }

    [Theory]
    [InlineData(50, 0)]
    [InlineData(51, NetWorkErrorCode.CHECK_ERROR)]
    public async Task ANameHasFiftyLettersAtMost(int length, int code)
    {
        var player = await LogIn();
        var reply = await Post<object>("gamedata/checktext", null,
            (NetHeaders.UserId, $"{player.Login.UserId}"), (NetHeaders.Token, player.Login.Token), ("txt", new string('x', length)));
        Assert.Equal(code, reply.code);
    }

    [Fact]
    public async Task AHundredActivitiesCanBeAskedForAtOnce()
    {
        var player = await LogIn();
        // The entries are identical, so the limit counts entries and not different activities.
        foreach (var (count, code) in new[] { (100, NetWorkErrorCode.OK), (101, NetWorkErrorCode.INVALID_PARAM) })
        {
            var states = new OverAllActivityOpenStateReqData();
            states.actList.AddRange(Enumerable.Repeat(new OverAllActivityOpenStateReqDataConfig(1, 1), count));
            Assert.Equal(code, (await player.Send<object>(NetMessageId.ACTIVITY_GLOBAL_ACTOPENSTATE_CONFIG, states)).code);
        }
    }

    [Theory]
    [InlineData(0, false, 0)]
    [InlineData(0, true, 0)]
    [InlineData(1, false, NetWorkErrorCode.INVALID_PARAM)]
    [InlineData(1, true, NetWorkErrorCode.INVALID_PARAM)]
    public async Task ARequestHoldsOneMegabyteAlsoWhenItComesInParts(int excess, bool isInParts, int code)
    {
        var player = await LogIn();
        using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(Server.Address, AccountPaths.Save));
        // Spaces after the JSON are allowed and take one byte each, so the body stays valid and
        // its size alone decides.
        request.Content = new StringContent("""{"Changes":[]}""".PadRight(NetLimits.RequestBytes + excess));
        // A chunked request announces no length, so the server can notice the excess only while it
        // reads.
        request.Headers.TransferEncodingChunked = isInParts;
        request.Headers.Add(NetHeaders.UserId, $"{player.Login.UserId}");
        request.Headers.Add(NetHeaders.Token, player.Login.Token);
        using var response = await Http.SendAsync(request);
        Assert.Equal(code, WireJson.Read<MessageDataTemplate<object>>(await response.Content.ReadAsByteArrayAsync()).code);
    }

    [Fact]
    public async Task AFullSaveRefusesMoreUntilThereIsRoomAgain()
    {
        const int keys = 32;
        var player = await LogIn();
        // Each value leaves 10 characters of its share free, about 320 in all. The short keys fit
        // into that, but a further value does not.
        var value = new string('x', NetLimits.SaveBytes / keys - 10);
        for (var i = 0; i < keys; i++) await player.Store($"{i}", value);

        var more = new SaveUpload([new("more", value)]);
        Assert.Equal(AccountCode.SaveTooLarge, (await player.Post(AccountPaths.Save, more)).code);
        // Storing null removes the key and frees the room of one value, so the same upload that
        // was refused now fits.
        await player.Store("0", null);
        Assert.Equal(NetWorkErrorCode.OK, (await player.Post(AccountPaths.Save, more)).code);
    }
}
