/*
 * Buys each thing in a table of sales and compares the price that its page told beforehand with
 * what was really taken from the player's goods. The test goes through eight weeks, because a sale
 * may belong to an event that isn't running yet; a sale that took nothing is tried again a week
 * later. Differences are gathered as text, so that one run shows all of them. To cover another
 * page, add an entry to the table.
 */
using System.Text;
using System.Text.Json;
using Brenvale.Protocol;
using static Brenvale.Protocol.NetMessageId;

namespace Brenvale.Server.Tests;

/// <summary>Pages that tell the price of what they sell, and some how many are left. A new one is a line here.</summary>
public sealed class ToldPriceTests : DrawTest
{
    /// <summary>
    /// Plenty is how many of all goods a player gets, enough for any price here; the others are
    /// numbers that the requests name.
    /// </summary>
    private const int Plenty = 100_000, Pass = 10, Diary = 70, Miles = 601, Graffiti = 67;
    private static readonly CivilizationTreeReqData tree = new(1, 0);

    /// <summary>
    /// The key is the name used in fault texts. Price and Left are paths that Read follows in the
    /// page's reply.
    /// </summary>
    private static readonly Dictionary<string, Sale> sales = new()
    {
        ["growth of a garden"] = new(CIVILIZATIONTREE_GLOBAL_CONFIG, "stateBuyDiamond", CIVILIZATIONTREE_SKIPONHOOK_CONFIG, tree)
        {
            Before = [(CIVILIZATIONTREE_OPENONHOOK_CONFIG, tree)],
        },
        ["rest of a garden"] = new(CIVILIZATIONTREE_GLOBAL_CONFIG, "stateBuyDiamond", CIVILIZATIONTREE_SKIPCOOLING_CONFIG, tree)
        {
            Before =
            [
                (CIVILIZATIONTREE_OPENONHOOK_CONFIG, tree), (CIVILIZATIONTREE_SKIPONHOOK_CONFIG, tree),
                (CIVILIZATIONTREE_RECEIVEFRUIT_CONFIG, new CivilizationTreeReceiveFruitReqData(1, CTreeReceiveType.Finished, 0, 0)),
            ],
        },
        ["miles"] = new(TRAVEL_GLOBAL_CONFIG, "costDiamondNum", TRAVEL_BUY_TRAVEL, new TraveDiaryReqBuyTravel(Miles, Diary)),
        ["gacha ticket"] = new(GACHA_DATA_CONFIG, "ticketPrice", GACHA_BUY_TICKET, new BuyTicketReqData(1)),
        ["brush"] = new(
            GRAFFITICHAMBER_GLOBAL_CONFIG, "brushBuyPrice",
            GRAFFITICHAMBER_BUYBRUSH_DATA, new GraffitiChamberBuyBrushReqData(Graffiti, 0, 1, 0)),
        ["island's box"] = new(
            PETHOME_CONFIG_DATA, "gold", PETHOME_GET_RANDOM_BOX, new GetPetHomeRadBoxReq(Pass, GetPetHomeRadBoxReq.Coins))
        {
            Left = "surplusGiftSum",
        },
        ["tower ticket"] = new(TOWER_ONE_TOWER_DATA, "freeItemList.itemNum", TOWER_BUY_TICKETS, """{"towerTypeId":7}"""),
        ["workshop ticket"] = new(
            WORKSHOP_GLOBAL_CONFIG, "diamondTimes", WORKSHOP_CONSUME_TICKETS, new ConsumeTicketsReq(0, WorkShopTicketType.Diamonds))
        {
            Left = "surplusTicketsSum",
        },
        ["dice"] = new(ADVENTURE_GLOBAL_CONFIG, "generalDicePrice", ADVENTURE_BUY_DICE, new AdventureBuyDiceReqData(1, 0, 0)),
    };

    [Fact]
    public async Task APageTellsThePriceThatIsTakenAndWhatIsLeft()
    {
        // A name stays in this set until its sale has taken a price, so what remains at the end
        // was never tested.
        var (left, faults, players) = (sales.Keys.ToHashSet(), new List<string>(), 0);
        await LogIn();
        using var walk = new MessageWalk(Folder);

        // By then every event has run.
        for (var week = 0; week < 8 && left.Count > 0; week++, SkipDays(7))
        {
            // The names are copied, as the loop removes from the set.
            foreach (var name in left.ToList())
            {
                // Every attempt gets a new player, so that earlier purchases can't raise a price
                // or use up a limit.
                var player = await LogIn($"the device of player {players++}");
                await MessageWalk.Visit(player);
                walk.Fill(player, Plenty);
                var sale = sales[name];
                // These steps must succeed in whichever week they are tried, unlike the sale
                // itself, which may be refused while its event is closed.
                foreach (var (message, request) in sale.Before) Assert.Equal(0, await Code(player, message, request));

                // The page is read before the purchase, as buying may change the price it tells.
                var page = await Open();
                // Goods that were gained are left out: a change of -60 diamonds and +1 ticket
                // gives -60.
                var price = (await walk.Send(player, sale.Message, sale.Request)).Values.Where(change => change < 0).Sum();
                if (page.code != 0 || price == 0) continue;

                left.Remove(name);
                if (Read(page.data, sale.Price) != -price) faults.Add($"{name}: {Read(page.data, sale.Price)} told, {-price} taken");
                // The page is opened a second time for sales that tell a count, which must have
                // gone down by exactly one.
                if (sale.Left is { } path && Read((await Open()).data, path) != Read(page.data, path) - 1)
                    faults.Add($"{name}: wrong count left");

                Task<MessageDataTemplate<JsonElement>> Open() =>
                    player.Send<JsonElement>(sale.Page, Encoding.UTF8.GetBytes(walk.Ask(sale.Page, 1)));
            }
        }

        Assert.Empty(left);
        Assert.Empty(faults);
    }

    /// <summary>A member by its path; of a list, that of its first entry.</summary>
    private static int Read(JsonElement data, string path)
    {
        // For "freeItemList.itemNum" the first step finds a list and goes on with its first entry,
        // the second reads the number there. A missing name or an empty list throws and so fails
        // the test.
        foreach (var name in path.Split('.'))
        {
            data = data.GetProperty(name);
            if (data.ValueKind == JsonValueKind.Array) data = data[0];
        }

        return data.GetInt32();
    }

    /// <param name="Page">The message whose reply tells the price.</param>
    /// <param name="Price">Where it stands there.</param>
    private sealed record Sale(int Page, string Price, int Message, object Request)
    {
        /// <summary>
        /// Sent in this order before the page is opened; empty where a sale needs no preparation.
        /// </summary>
        public (int Message, object Request)[] Before { get; init; } = [];

        /// <summary>Where the page tells how many are left today; null where it doesn't.</summary>
        public string? Left { get; init; }
    }
}
