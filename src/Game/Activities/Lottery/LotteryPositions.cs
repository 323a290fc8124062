using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>Decides where the cards of a board lie.</summary>
internal static class LotteryPositions
{
    /// <summary>
    /// Positions by id: turned cards stay where they are, a single drawn one takes the tapped place, several are scattered.
    /// </summary>
    public static Dictionary<int, int> OfTurned(CharLotteryConfigData data, Dictionary<int, int> stored)
    {
        var free = Enumerable.Range(0, data.luckPoolItems.Count).ToList();
        var positions = new Dictionary<int, int>();
        foreach (var card in data.Turned)
        {
            if (stored.TryGetValue(card.id, out var position) && free.Remove(position)) positions[card.id] = position;
        }

        if (!data.type.IsAll && data.selPoolId is [var drawn] && !positions.ContainsKey(drawn) && free.Remove(data.index))
            positions[drawn] = data.index;
        if (data.type.IsAll) free.Shuffle();

        var unplaced = data.Turned.FindAll(card => !positions.ContainsKey(card.id));
        foreach (var (card, position) in unplaced.Zip(free)) positions[card.id] = position;
        return positions;
    }

    /// <summary>All cards by position; the face-down ones fill the gaps in the server's order.</summary>
    public static List<CharLotteryItemData> Arrange(CharLotteryConfigData data, Dictionary<int, int> turned)
    {
        var placed = data.Turned.ToDictionary(card => turned[card.id]);
        var faceDown = new Queue<CharLotteryItemData>(data.luckPoolItems.Where(card => !card.IsTurned));
        return [.. Enumerable.Range(0, data.luckPoolItems.Count)
            .Select(position => placed.GetValueOrDefault(position) ?? faceDown.Dequeue())];
    }
}
