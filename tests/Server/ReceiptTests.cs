/*
 * Runs the receipt messages through logged-in players: one books an order, then another player
 * tries to book and settle the same order. Each refusal is checked by its code, and the first test
 * also checks by what the players then own and see as open. The second test sends requests with
 * parts left out.
 */
using Brenvale.Protocol;

namespace Brenvale.Server.Tests;

public sealed class ReceiptTests : ServerTest
{
    private const int Diamonds = 1;
    private const int DiamondPack = 1;
    private const int Price = 0;

    /// <summary>
    /// xUnit makes a new instance for each test, so the product is in the table before anyone logs
    /// in.
    /// </summary>
    public ReceiptTests() => WriteTable("PlayerHierarchy_Product",
        [DiamondPack, "", "", "", "", "", Price, 1, 1, 0, 0, 60, "", 60, 0, 0, 0, "Diamonds", 0, "", 0]);

    [Fact]
    public async Task AnotherPlayersReceiptIsRefusedAndStaysOpen()
    {
        var (owner, other) = (await LogIn(), await LogIn("the device of the second player"));
        var order = new ReceiptData("order", DiamondPack);
        Assert.Equal(0, (await owner.Send<object>(NetMessageId.RECEIPT_BOOK, order)).code);

        // These gains are complete, so the refusal below is due to who sends them.
        var gains = new ReceiptSettlement(order.orderId, 1, [new() { type = Diamonds, values = 500 }]);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await other.Send<object>(NetMessageId.RECEIPT_BOOK, order)).code);
        Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await other.Send<object>(NetMessageId.RECEIPT_SETTLE, gains)).code);

        Assert.Equal((0, 0), (await owner.Count(Diamonds), await other.Count(Diamonds)));
        Assert.Equal([order], (await owner.Send<ReceiptListData>(NetMessageId.RECEIPT_LIST)).data!.open);
        Assert.Empty((await other.Send<ReceiptListData>(NetMessageId.RECEIPT_LIST)).data!.open);
    }

    [Fact]
    public async Task AnIncompleteRequestIsAnInvalidParameter()
    {
        var player = await LogIn();
        // With the order booked, the settlements below fail for their gains and not for an unknown
        // order.
        await player.Send<object>(NetMessageId.RECEIPT_BOOK, new ReceiptData("order", DiamondPack));

        foreach (var (message, request) in new (int, object)[]
        {
            (NetMessageId.RECEIPT_BOOK, new { product = DiamondPack }),
            (NetMessageId.RECEIPT_SETTLE, new { orderId = "order", round = 1 }),
            (NetMessageId.RECEIPT_SETTLE, new { orderId = "order", round = 1, gains = new object?[] { null } }),
        })
        {
            Assert.Equal(NetWorkErrorCode.INVALID_PARAM, (await player.Send<object>(message, request)).code);
        }
    }
}
