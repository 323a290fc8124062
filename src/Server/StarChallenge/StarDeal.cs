/*
 * Draws the levels for all floors of a round in one go and cuts the list into consecutive pieces,
 * one for each model of the round's kit.
 */
namespace Brenvale.Server;

/// <summary>Deals a round's floors: one for each model of the kit.</summary>
internal sealed class StarDeal(Player player, Round round)
{
    private const int FloorsOfRound = 100;

    private readonly StarRules rules = StarRules.Of(player);

    public List<StarFloor> Deal()
    {
        var models = KitTurns.ModelsOf(player, round.Kit);
        var sizes = models.Select((_, index) => rules.Stars[Math.Min(index, rules.Stars.Length - 1)]).ToList();
        var levels = LevelPool.Draw(player, sizes.Sum()).ConvertAll(row => row.Id);
        // With sizes 4, 9 and 9, 22 levels are drawn, and the second floor skips 4 and takes 9. In
        // round 3 its id is 302.
        return [.. models.Select((model, index) =>
            new StarFloor(round.Number * FloorsOfRound + index + 1, model, [.. levels.Skip(sizes.Take(index).Sum()).Take(sizes[index])]))];
    }
}
