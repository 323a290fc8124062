using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Characters;
using Brenvale.Game.Tests.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the makers read about tickets and unlucky draws.</summary>
public sealed class DrawReportTests : GachaTest
{
    private static readonly GachaShopItemData[] offers =
    [
        new() { itemType = GachaPriceType.Coins, ticketNum = 1 }, new() { itemType = GachaPriceType.Coins, ticketNum = 2, vipLimit = 1 },
        new() { itemType = GachaPriceType.Diamonds, ticketNum = 3 },
        new() { itemType = GachaPriceType.Diamonds, ticketNum = 4, vipLimit = 1 },
        new() { itemType = GachaPriceType.Money, ticketNum = 5, price = (int)PayProductEnum.DailyGacha_Reelticketpackage2 },
    ];

    [Fact]
    public void EachKindOfOfferHasItsNumber()
    {
        foreach (var offer in offers)
        {
            GachaReports.Bought(offer);
            DailyGachaReports.OfferBought(offer);
        }

        Assert.Equal([(2, 1), (3, 2), (4, 3), (3, 4), (5, 5)], Read("event_gacha_ticket"));
        Assert.Equal([(4, 1), (3, 2), (4, 3), (3, 4), (6, 5)], Read("system_gacha_ticket"));
    }

    [Fact]
    public void TenPrizesOfWhichNoneCanBeCollectedAreReportedAsAFault()
    {
        var tip = new Prize(GoodsType.Tip, 1);
        var piece = new Prize(CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.First), 1);
        foreach (var prizes in new List<Prize>[] { [tip], [tip, piece], [tip, tip] })
        {
            GachaReports.Drawn(new(), prizes);
            DailyGachaReports.Drawn(DrawType.Ten, prizes, 0, 0, 0);
        }

        Assert.Equal([(1, 1), (2, 1)], Read("gacha_bug_10"));
    }

    /// <summary>The type and the number of each report.</summary>
    private List<(int Type, int Number)> Read(string name) =>
    [
        .. KitsTest.EventsOf(Game.App).Where(line => line.Contains($" {name} "))
            .Select(line => (NumberAfter(line, " type="), NumberAfter(line, " number="))),
    ];

    private static int NumberAfter(string line, string name) => int.Parse(line.Split(name)[1].Split(' ')[0], null);
}
