/*
 * Checks the prize pool without a server, by drawing from small collections with seeded random
 * numbers. A pool is built from the rules, the collectibles and a favoured kit; Draw or OpenBox
 * chooses a prize, and Collect records it and tells whether it was new. Choosing depends on what
 * was collected before, so each prize must be collected before the next one is drawn. The counter
 * that Draw takes decides when a sure draw is due.
 */
namespace Brenvale.Server.Tests;

public sealed class PrizePoolTests
{
    private const int Favoured = 2;

    /// <summary>
    /// Assert.Fail is passed as the handler for complaints, so a faulty rule file fails the test
    /// with its message.
    /// </summary>
    private static DrawRules Rules(string subject = "Gacha") =>
        new RuleBook(Path.Combine(AppContext.BaseDirectory, "Rules"), Assert.Fail).On<GachaRules>(subject).Draws;

    /// <summary>Three kits of two models; the third has no character.</summary>
    private static List<Collectible> Collection(int pieces) =>
    [
        .. new[] { 10, 11, 20, 21, 30, 31 }.Select(level => new Collectible(new(PrizeKind.Model, level, Kit: level / 10), 0, 1)),
        .. new[] { 1, 2 }.Select(kit => new Collectible(new(PrizeKind.FirstPiece, 300 + kit, Kit: kit), 0, pieces)),
        .. new[] { 1, 2 }.Select(kit => new Collectible(new(PrizeKind.SecondPiece, 400 + kit, Kit: kit), 0, pieces)),
    ];

    [Theory]
    [InlineData("Gacha")]
    [InlineData("DailyGacha")]
    public void AMillionDrawsMatchTheShownOddsAndEveryTenthFillsAGap(string subject)
    {
        // That makes 2,000 players, each with a fresh pool and counter.
        const int draws = 1_000_000, drawsPerPlayer = 500;
        var (rules, random, counts) = (Rules(subject), new Random(19), new Dictionary<Prize, int>());
        for (var players = 0; players < draws / drawsPerPlayer; players++)
        {
            var (pool, counter) = (new PrizePool(rules, Collection(pieces: 15), Favoured), new DrawCounter());
            for (var draw = 1; draw <= drawsPerPlayer; draw++)
            {
                // Read before the draw, because collecting the prize can move the pool on to
                // another kit.
                var served = draw % 10 == 0 ? pool.ServedKit : 0;
                var prize = pool.Draw(counter, random);
                var isNew = pool.Collect(prize);
                // Sure draws are left out of the tally, as they do not follow the odds. They must
                // bring something new of the served kit or, when no kit is left to serve, anything
                // but goods.
                if (draw % 10 != 0) counts[prize] = counts.GetValueOrDefault(prize) + 1;
                else Assert.True(served == 0 ? prize.Kind != PrizeKind.Goods : isNew && prize.Kit == served);
            }
        }

        var odds = new PrizePool(rules, Collection(pieces: 15), Favoured).Odds;
        Assert.Equal(odds.Count, counts.Count);
        Assert.All(odds, entry =>
        {
            // The factor 0.9 stands for the nine ordinary draws in ten. An entry of 1.2 % is
            // expected 10,800 times and may miss that by about 416, four standard deviations.
            var expected = draws * 0.9 * entry.Percent / 100;
            Assert.InRange(counts[entry.Prize], expected - 4 * Math.Sqrt(expected), expected + 4 * Math.Sqrt(expected));
        });
    }

    /// <summary>
    /// Models have 4 % in all. Favoured kit 2 takes 60 % of it, 1.2 for each of its two models, and
    /// the four other models share 1.6, or 0.4 each. Kit 3 has no pieces, so favouring it leaves
    /// the 8 % for first pieces split evenly between kits 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(Favoured, 20, 1.2)]
    [InlineData(Favoured, 30, 0.4)]
    [InlineData(Favoured, 302, 4.8)]
    [InlineData(Favoured, 401, 3.2)]
    [InlineData(Favoured, 2004, 6)]
    [InlineData(3, 301, 4)]
    [InlineData(0, 10, 4.0 / 6)]
    public void TheFavouredKitTakesItsShareAndTheOthersSplitTheRest(int favoured, int id, double percent) =>
        Assert.Equal(percent, new PrizePool(Rules(), Collection(5), favoured).Odds.Single(entry => entry.Prize.Id == id).Percent, 6);

    [Fact]
    public void SureDrawsTakeTurnsSkipWhatIsCompleteAndKeepTheirPromises()
    {
        var (pool, counter) = (new PrizePool(Rules(), Collection(pieces: 1), Favoured), new DrawCounter { Draws = 3 });
        // After three draws the next sure one is seven away, and the two other kinds follow at
        // steps of ten.
        Assert.Equal([(PrizeKind.Model, 7), (PrizeKind.FirstPiece, 17), (PrizeKind.SecondPiece, 27)], pool.Promises(counter));

        var served = new List<string>();
        while (pool.ServedKit != 0)
        {
            // Nine draws behind it make the next draw the tenth, so the loop consists of sure
            // draws alone.
            counter.Draws = 9;
            var prize = pool.Draw(counter, new Random(1));
            pool.Collect(prize);
            served.Add($"{prize.Kit}{prize.Kind.ToString()[0]}");
        }

        // The kinds take turns as model, first piece and second piece, and a kind with nothing
        // missing is skipped. The favoured kit is completed first, then kits 1 and 3.
        Assert.Equal("2M 2F 2S 2M 1F 1S 1M 1M 3M 3M", string.Join(' ', served));
        Assert.Empty(pool.Promises(counter));
    }

    [Fact]
    public void TheOnlyKitHasTheWholeChanceAndWithoutAnyEveryDrawBringsGoods()
    {
        const double modelChance = 4, goodsChance = 80;
        var models = Collection(pieces: 1)[..2];
        var odds = new PrizePool(Rules(), models, favouredKit: 1).Odds;
        var percent = odds.Where(entry => entry.Prize.Kind == PrizeKind.Model).Sum(entry => entry.Percent);
        // No pieces exist here, so their chance drops out and the rest is scaled up: 4 of 84 is
        // about 4.76 %.
        Assert.Equal(100 * modelChance / (modelChance + goodsChance), percent, 6);

        models.ForEach(model => model.Collect());
        Assert.Equal(PrizeKind.Model, new PrizePool(Rules(), models, favouredKit: 1).OpenBox(new Random(1)).Kind);
        var empty = new PrizePool(Rules(), [], favouredKit: 0);
        Assert.Equal(PrizeKind.Goods, empty.OpenBox(new Random(1)).Kind);
        Assert.Equal(PrizeKind.Goods, empty.Draw(new DrawCounter { Draws = 9 }, new Random(1)).Kind);
    }

    [Fact]
    public void BoxesHoldTheMissingModelsThenPieces()
    {
        var pool = new PrizePool(Rules(), Collection(pieces: 1), Favoured);
        // Select is lazy, so each box is opened and collected before the next is opened. Making a
        // list between the two steps would open all boxes from an untouched pool.
        var boxes = Enumerable.Range(0, 11).Select(seed => pool.OpenBox(new Random(seed)))
            .Select(prize => (prize, isNew: pool.Collect(prize)))
            .ToList();

        Assert.Equal([Favoured, Favoured], boxes.Take(2).Select(box => box.prize.Kit));
        // The six models fill indexes 0 to 5 and the four pieces 6 to 9, so the eleventh box is
        // the first repeat.
        Assert.Equal(6, boxes.FindIndex(box => box.prize.Kind != PrizeKind.Model));
        Assert.Equal(10, boxes.FindIndex(box => !box.isNew));
        Assert.NotEqual(PrizeKind.Model, boxes[^1].prize.Kind);
    }
}
