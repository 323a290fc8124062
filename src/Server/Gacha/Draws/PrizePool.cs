namespace Brenvale.Server;

/// <summary>Decides the draws of every gacha. It knows no player and stores nothing; what it draws from is what it shows.</summary>
internal sealed class PrizePool
{
    private static readonly PrizeKind[] turns = [PrizeKind.Model, PrizeKind.FirstPiece, PrizeKind.SecondPiece];

    private readonly DrawRules rules;
    private readonly int favouredKit;

    public PrizePool(DrawRules rules, List<Collectible> collectibles, int favouredKit)
    {
        (this.rules, this.favouredKit, Collectibles) = (rules, favouredKit, collectibles);
        var goods = rules.Goods.SelectMany(row =>
            row.Ids.Select(id => (Prize: new Prize(PrizeKind.Goods, id, row.Count), Chance: row.Chance / row.Ids.Length)));
        var chances = turns.SelectMany(ChancesOf).Concat(goods).ToList();
        var sum = chances.Sum(entry => entry.Chance);
        Odds = chances.ConvertAll(entry => (entry.Prize, entry.Chance * 100 / sum));
    }

    public List<Collectible> Collectibles { get; }

    /// <summary>The chances of an ordinary draw.</summary>
    public List<(Prize Prize, double Percent)> Odds { get; }

    /// <summary>The kit whose gaps the guaranteed draws fill now: the favoured one first; 0 when nothing is missing.</summary>
    public int ServedKit =>
        Collectibles.Where(each => each.IsMissing).OrderBy(each => each.Prize.Kit != favouredKit).FirstOrDefault()?.Prize.Kit ?? 0;

    /// <summary>Counts a draw and decides its prize. Call <see cref="Collect"/> before the next one.</summary>
    public Prize Draw(DrawCounter counter, Random random)
    {
        if (++counter.Draws % rules.SureEvery != 0) return Pick(Odds, random);
        if (Turns(counter.Turn) is not [var kind, ..]) return AnyCollectible(random);

        counter.Turn = turns[((int)kind + 1) % turns.Length];
        return Missing(kind, random);
    }

    /// <summary>The content of a gift box: a missing model, else a piece, a missing one if there is any.</summary>
    public Prize OpenBox(Random random)
    {
        var candidates = Collectibles.Where(each => each.IsMissing || each.Prize.Kind != PrizeKind.Model)
            .GroupBy(each => (IsPiece: each.Prize.Kind != PrizeKind.Model, !each.IsMissing, each.Prize.Kit != favouredKit))
            .MinBy(group => group.Key)?.ToList();
        return candidates is null ? AnyCollectible(random) : candidates[random.Next(candidates.Count)].Prize;
    }

    /// <summary>Counts a prize as owned; true when it is a model or piece that was missing.</summary>
    public bool Collect(Prize prize) => Collectibles.Find(each => each.Prize == prize)?.Collect() ?? false;

    /// <summary>What the served kit lacks, with the draws until each kind is guaranteed.</summary>
    public IEnumerable<(PrizeKind Kind, int Draws)> Promises(DrawCounter counter) =>
        Turns(counter.Turn).Select((kind, place) => (kind, rules.SureEvery * (place + 1) - counter.Draws % rules.SureEvery));

    public List<Collectible> Of(int kit, PrizeKind kind) => Collectibles.FindAll(each => each.Prize.Kit == kit && each.Prize.Kind == kind);

    private static Prize Pick(List<(Prize Prize, double Percent)> odds, Random random)
    {
        var point = random.NextDouble() * odds.Sum(entry => entry.Percent);
        foreach (var (prize, percent) in odds)
        {
            point -= percent;
            if (point < 0) return prize;
        }
        return odds[^1].Prize;
    }

    private Prize AnyCollectible(Random random) =>
        Pick(Collectibles.Count > 0 ? Odds.FindAll(entry => entry.Prize.Kind != PrizeKind.Goods) : Odds, random);

    private Prize Missing(PrizeKind kind, Random random)
    {
        var missing = Of(ServedKit, kind).FindAll(each => each.IsMissing);
        return missing[random.Next(missing.Count)].Prize;
    }

    private List<PrizeKind> Turns(PrizeKind first)
    {
        var kit = ServedKit;
        return [.. turns[(int)first..].Concat(turns[..(int)first]).Where(kind => Of(kit, kind).Exists(each => each.IsMissing))];
    }

    private IEnumerable<(Prize Prize, double Chance)> ChancesOf(PrizeKind kind)
    {
        var kits = Collectibles.Select(each => each.Prize).Where(prize => prize.Kind == kind).ToLookup(prize => prize.Kit);
        var chance = rules.Collectibles.GetValueOrDefault(kind);
        return kits.SelectMany(kit => kit.Select(prize => (prize, chance * ShareOf(kit.Key) / kit.Count())));

        double ShareOf(int kit)
        {
            if (kits.Count == 1 || !kits.Contains(favouredKit)) return 1.0 / kits.Count;

            var favoured = rules.FavouredPercent / 100;
            return kit == favouredKit ? favoured : (1 - favoured) / (kits.Count - 1);
        }
    }
}
