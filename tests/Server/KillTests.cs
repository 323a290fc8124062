/*
 * Eight workers pay coins to a server in a process of its own until it is killed, and its books
 * are then compared with what was sent and answered. StartProcess runs that server on the test's
 * own data folder, so the server that answers afterwards finds the same books.
 */
using System.Diagnostics;

namespace Brenvale.Server.Tests;

public sealed class KillTests : ServerTest
{
    [Fact]
    public async Task AServerKilledInTheMiddleOfItsWorkLosesAndDoublesNothing()
    {
        using var process = StartProcess();
        OtherAddress = new Uri((await process.StandardOutput.ReadLineAsync())!);
        var player = await LogIn();

        var sent = 0;
        var answered = 0;
        await Task.WhenAll(Enumerable.Range(0, 8).Select(async _ =>
        {
            try
            {
                while (true)
                {
                    await player.Add(Goods.Coin, 1, $"payment {Interlocked.Increment(ref sent)}");
                    if (Interlocked.Increment(ref answered) == 100) process.Kill();
                }
            }
            catch (HttpRequestException)
            {
                // The server is gone.
            }
        }));
        await process.WaitForExitAsync();

        OtherAddress = null;
        Clock.Now = TimeProvider.System.GetUtcNow();
        // Sent counts before a request and answered after its reply. With 100 answered and 105
        // sent, 100 to 105 coins are right, as the five between may or may not be booked.
        Assert.InRange(await player.Count(Goods.Coin), answered, sent);
        // Under their first ids, payments already booked add nothing and lost ones are made up.
        for (var payment = 1; payment <= sent; payment++) await player.Add(Goods.Coin, 1, $"payment {payment}");
        Assert.Equal(sent, await player.Count(Goods.Coin));
    }

    private Process StartProcess() => Process.Start(new ProcessStartInfo
    {
        FileName = "dotnet",
        ArgumentList =
        {
            Path.Combine(AppContext.BaseDirectory, "Brenvale.Server.dll"), "--urls", "http://127.0.0.1:0", "--data",
                Path.Combine(Folder, "data"),
        },
        RedirectStandardOutput = true,
    })!;
}
