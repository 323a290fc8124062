namespace Brenvale.Server;

/// <summary>Deals a round's floors: one for each model of the kit, with other levels than the last round, small ones first.</summary>
internal sealed class StarDeal(Player player, Round round)
{
    private const int FloorsOfRound = 100;

    private readonly StarRules rules = StarRules.Of(player);

    public List<StarFloor> Deal()
    {
        var models = KitTurns.ModelsOf(player, round.Kit);
        var sizes = models.Select((_, index) => rules.Stars[Math.Min(index, rules.Stars.Length - 1)]).ToList();
        var levels = Choose(sizes.Sum());
        return [.. models.Select((model, index) =>
            new StarFloor(round.Number * FloorsOfRound + index + 1, model, levels.GetRange(sizes.Take(index).Sum(), sizes[index])))];
    }

    private List<int> Choose(int count)
    {
        var fitting = LevelPool.Of(player);
        if (fitting.Count == 0) return [.. Enumerable.Repeat(0, count)];

        var first = (round.Number - 1) * count;
        var chosen = Enumerable.Range(first, count).Select(index => fitting[index % fitting.Count]);
        return [.. chosen.OrderBy(row => row.PieceNum).Select(row => row.Id)];
    }
}
