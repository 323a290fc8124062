/*
 * Gives the draw and garden tests their common start and their ways to send requests. Ask is for
 * requests that must succeed, and Code for those whose result code is itself the point. Both go
 * through the test player, while SkipDays moves the clock that the server reads.
 */
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>A server with the game's tables and rules, at the start of a round.</summary>
public abstract class DrawTest : ServerTest
{
    protected const int Diamonds = 1, Coins = 2, AdTickets = 15, MonthCard = 9;

    protected DrawTest()
    {
        UseGameTables();
        // A whole number of 28-day rounds is added, so skipping 28 days lands at the same point of
        // the next one.
        Clock.Now = new DateTimeOffset(2024, 1, 1, 10, 0, 0, TimeSpan.Zero).AddDays(28 * 50);
    }

    protected static async Task<int> Code(TestPlayer player, int message, object? request = null) =>
        (await player.Send<object>(message, request)).code;

    /// <summary>
    /// A new receipt id each time makes two purchases of one product separate ones.
    /// </summary>
    protected static Task<int> Purchase(TestPlayer player, int product) =>
        Code(player, RECEIPT_BOOK, new ReceiptData($"{Guid.NewGuid()}", product));

    protected static async Task<T> Ask<T>(TestPlayer player, int message, object? request = null, string uuid = "")
    {
        var reply = await player.Send<T>(message, request, uuid);
        Assert.Equal(0, reply.code);
        return reply.data!;
    }

    protected void SkipDays(double days) => Clock.Now = Clock.Now.AddDays(days);
}
