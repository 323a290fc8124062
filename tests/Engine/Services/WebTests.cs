/*
 * Sends requests to bad addresses, missing files and a small server on this machine, and checks
 * how they end. The test plays both sides on one thread: RunUntil keeps the App going until a
 * condition holds, and in between the test accepts the connection, reads the request and writes
 * raw HTTP bytes. The order matters, because AcceptTcpClient blocks the thread, and with it the
 * App, unless a connection is already pending.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Brenvale.Engine.Tests.Services;

public sealed class WebTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("no address")]
    [InlineData("file:///")]
    [InlineData("file:///nowhere/at/all")]
    public void ARequestThatCannotWorkStillEnds(string address)
    {
        using var request = WebRequest.Get(address).Send();
        app.RunUntil(() => request.IsDone);
        Assert.True(request.HasFailed);
    }

    /// <summary>
    /// The border lies between 399, which is still an answer, and 400, the first status reported as
    /// an error.
    /// </summary>
    [Theory]
    [InlineData("200 OK", "")]
    [InlineData("399 Odd", "")]
    [InlineData("400 Bad Request", "HTTP 400")]
    [InlineData("404 Not Found", "HTTP 404")]
    [InlineData("503 Service Unavailable", "HTTP 503")]
    public void AServerThatRefusesHasNotAnswered(string status, string error)
    {
        using var server = Listen(out var address);
        using var request = WebRequest.Get(address).Send();
        app.RunUntil(server.Pending);
        using (var client = server.AcceptTcpClient())
        {
            // Zero bytes would mean that the other side had closed the connection without sending
            // a request.
            Assert.NotEqual(0, client.GetStream().Read(new byte[4096]));
            client.GetStream().Write(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nContent-Length: 2\r\nConnection: close\r\n\r\nhi"));
            app.RunUntil(() => request.IsDone);
        }

        // The body is kept for a refused request as well, so its text can be read beside the
        // error.
        Assert.Equal((error, "hi"), (request.Error, request.Text));
    }

    [Fact]
    public void ALongAnswerTellsHowMuchOfItIsThere()
    {
        using var server = Listen(out var address);
        using var request = WebRequest.Get(address).Send();
        app.RunUntil(server.Pending);
        using var client = server.AcceptTcpClient();
        Assert.NotEqual(0, client.GetStream().Read(new byte[4096]));
        client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 4\r\nConnection: close\r\n\r\nha"u8);
        // Two of the four announced bytes have arrived, which gives 2 / 4 = 0.5. The connection
        // stays open, so the request has to wait for the rest.
        app.RunUntil(() => request.Progress == 0.5f);
        client.GetStream().Write("lf"u8);
        app.RunUntil(() => request.IsDone);
        Assert.Equal((1, "half"), (request.Progress, request.Text));
    }

    [Fact]
    public void AnAnswerOfUnknownLengthIsReadToItsEnd()
    {
        using var server = Listen(out var address);
        using var request = WebRequest.Get(address).Send();
        app.RunUntil(server.Pending);
        // Without a Content-Length only the closed connection marks the end of the answer, so the
        // client is disposed before the test waits for the request.
        using (var client = server.AcceptTcpClient())
        {
            Assert.NotEqual(0, client.GetStream().Read(new byte[4096]));
            client.GetStream().Write("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\nhello"u8);
        }

        app.RunUntil(() => request.IsDone);
        Assert.Equal(("", "hello"), (request.Error, request.Text));
    }

    [Fact]
    public void InLockstepEvenSlowWorkHasEndedByTheNextFrame()
    {
        app.Get<Lockstep>().IsOn = true;
        var work = app.Get<BackgroundWork>().Run(() => Thread.Sleep(50));
        using var request = WebRequest.Get("file:///nowhere").Send();
        // The request's end becomes visible in a frame, and none has run since Send.
        Assert.False(request.IsDone);

        // Frames is called just once, so in lockstep it has to wait for the sleeping work instead
        // of passing it by.
        app.Frames();
        Assert.True(work.IsCompleted && request.IsDone);
    }

    /// <summary>The player reads the reason.</summary>
    [Theory]
    [InlineData(0.05f, "Request timeout")]
    [InlineData(60, "Request aborted")]
    public void ARequestWithoutAnAnswerSaysWhetherItTookTooLongOrWasAborted(float timeout, string error)
    {
        // The server accepts connections into its queue but the test never answers, so only the
        // timeout or Abort can end the request.
        using var server = Listen(out var address);
        using var request = WebRequest.Get(address);
        request.TimeoutSeconds = timeout;
        request.Send();
        if (error == "Request aborted")
        {
            // Waiting for the connection makes sure that Abort meets a request that is under way.
            app.RunUntil(server.Pending);
            request.Abort();
        }

        app.RunUntil(() => request.IsDone);
        Assert.Equal(error, request.Error);
    }

    [Fact]
    public void GivingARequestUpTwiceDoesNoHarm()
    {
        // There is no using, since the test disposes the request itself. A disposed request must
        // still reach IsDone, or the wait below would not end.
        var request = WebRequest.Get("file:///nowhere").Send();
        request.Dispose();
        request.Abort();
        request.Dispose();
        app.RunUntil(() => request.IsDone);
        Assert.True(request.HasFailed);
    }

    /// <summary>Takes requests, which the test answers itself.</summary>
    private static TcpListener Listen(out string address)
    {
        var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        address = $"http://{server.LocalEndpoint}/";
        return server;
    }
}
