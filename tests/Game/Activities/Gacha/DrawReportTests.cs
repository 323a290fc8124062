/*
 * Checks the lines that draws and ticket purchases write to the event log, for the event's gacha
 * and the daily one side by side. The tests call GachaReports and DailyGachaReports directly,
 * without any screen, and then read the log back. Read picks the lines of one event by name and
 * turns each into its type and number, in the order in which they were written.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the event log tells the game's makers about tickets and prizes.</summary>
public sealed class DrawReportTests : GachaTest
{
    /// <summary>With the numbers of their kinds in the reports of the event's gacha and of the daily one.</summary>
    private static readonly (GachaShopItemData Offer, int Type, int DailyType)[] offers =
    [
        (new() { itemType = GachaPriceType.Coins, ticketNum = 1 }, 2, 4),
        (new() { itemType = GachaPriceType.Coins, ticketNum = 2, vipLimit = 1 }, 3, 3),
        (new() { itemType = GachaPriceType.Diamonds, ticketNum = 3 }, 4, 4),
        (new() { itemType = GachaPriceType.Diamonds, ticketNum = 4, vipLimit = 1 }, 3, 3),
        (new() { itemType = GachaPriceType.Money, ticketNum = 5, price = (int)PayProductEnum.DailyGacha_Reelticketpackage2 }, 5, 6),
    ];

    [Fact]
    public void TicketsAreReportedByTheKindOfTheirOffer()
    {
        // Each offer has its own number of tickets, so every report can be matched to its offer.
        // An offer with a vipLimit is reported as 3 in both gachas, whatever it is paid with.
        foreach (var (offer, _, _) in offers)
        {
            GachaReports.Bought(offer);
            DailyGachaReports.OfferBought(offer);
        }

        Assert.Equal(offers.Select(each => (each.Type, each.Offer.ticketNum)), Read("event_gacha_ticket"));
        Assert.Equal(offers.Select(each => (each.DailyType, each.Offer.ticketNum)), Read("system_gacha_ticket"));
    }

    [Fact]
    public void OnlyDrawsOfSeveralCardsWithoutAModelOrPieceAreReportedAsFaults()
    {
        var tip = new Prize(GoodsType.Tip, 1);
        var piece = new Prize(CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.First), 1);
        // A single tip is no fault, and neither is a tip with a piece; only two tips together are.
        foreach (var prizes in new List<Prize>[] { [tip], [tip, piece], [tip, tip] })
        {
            GachaReports.Drawn(new(), prizes);
            DailyGachaReports.Drawn(DrawType.Ten, prizes, 0, 0, 0);
        }

        // One of each gacha.
        Assert.Equal([(1, 1), (2, 1)], Read("gacha_bug_10"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void APieceThatOnlyComesWithTheLastCardIsReportedAsTheSurePrize(bool isLast)
    {
        var piece = CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.First);
        var (sure, tip) = (new Prize(piece, 1), new Prize(GoodsType.Tip, 1));
        // The same two cards are reported in both orders, so only the piece's place can make the
        // difference.
        GachaReports.Drawn(new GachaConfigData(), isLast ? [tip, sure] : [sure, tip]);
        Assert.Equal(isLast, KitsTest.EventsOf(Game.App).Any(line => line.Contains("event_gacha_guaranteed")));
    }

    /// <summary>The type and the number of each report.</summary>
    private List<(int Type, int Number)> Read(string name) =>
    [
        .. KitsTest.EventsOf(Game.App).Where(line => line.Contains($" {name} "))
            .Select(line => (NumberAfter(line, " type="), NumberAfter(line, " number="))),
    ];

    /// <summary>
    /// Takes what stands between the name and the next space: for " type=" in "x type=3 number=2"
    /// that is 3. A line without the name makes the test fail with an exception.
    /// </summary>
    private static int NumberAfter(string line, string name) => int.Parse(line.Split(name)[1].Split(' ')[0], null);
}
