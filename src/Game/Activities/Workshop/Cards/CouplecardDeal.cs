using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Puts the cards of a round in their order.</summary>
internal static class CouplecardDeal
{
    /// <summary>What a kind of card wins.</summary>
    public static Sprite? PictureOf(int kind) => Resources.Load<Sprite>(
        $"TextureUI/Icon/Icon/{LocalModelManager.Instance.Couplecard_Assets.GetBeanById(kind)?.SpriteName}.png");

    /// <summary>Reads "7_2,9_1": two pairs of kind 7 and one of kind 9. What can't be read is left out.</summary>
    public static Dictionary<int, int> Read(string text)
    {
        var pairs = new Dictionary<int, int>();
        foreach (var part in text.Split(',').Select(part => part.Split('_')).Where(part => part.Length == 2))
        {
            var (id, count) = (IdList.Number(part[0]), IdList.Number(part[1]));
            if (count > 0 && LocalModelManager.Instance.Couplecard_Assets.GetBeanById(id) is not null)
                pairs[id] = pairs.GetValueOrDefault(id) + count;
        }

        return pairs;
    }

    /// <summary>Shuffles some pairs at a time, so that the cards of a pair come soon after each other.</summary>
    /// <param name="startsWithPair">The first two cards belong together.</param>
    public static List<Couplecard_Assets> Shuffle(IReadOnlyDictionary<int, int> pairs, int atOnce, bool startsWithPair, Rng random)
    {
        var kinds = LocalModelManager.Instance.Couplecard_Assets;
        var pool = Mixed(pairs.SelectMany(pair => Enumerable.Repeat(kinds.GetBeanById(pair.Key)!, pair.Value)));
        var cards = pool.Chunk(Math.Max(atOnce, 1)).SelectMany(chunk => Mixed(chunk.Concat(chunk))).ToList();
        var second = startsWithPair && cards.Count > 2 ? cards.FindIndex(1, card => card.Id == cards[0].Id) : 0;
        if (second > 1) (cards[1], cards[second]) = (cards[second], cards[1]);
        return cards;

        List<Couplecard_Assets> Mixed(IEnumerable<Couplecard_Assets> some) => [.. some.OrderBy(_ => random.Range(0, int.MaxValue))];
    }
}
