namespace Brenvale.Game.Characters;

/// <summary>One way to get a character, its pieces or its kit.</summary>
/// <param name="Values">What the way needs to know besides, such as the cities of a gift.</param>
/// <param name="DescId">The text that describes the way; 0 for none.</param>
public sealed record CharacterWay(CharacterGetManner Manner, List<int> Values, int DescId)
{
    /// <summary>Reads a cell like "6_11|5|7" together with the cell of its texts.</summary>
    internal static List<CharacterWay> Parse(string ways, string texts)
    {
        var textIds = CharacterData.Numbers(texts);
        return
        [
            .. ways.Split('_', StringSplitOptions.RemoveEmptyEntries)
                .Select(way => way.Split('|').Select(IdList.Number).ToList())
                .Select((way, index) => new CharacterWay((CharacterGetManner)way[0], way[1..], textIds.ElementAtOrDefault(index))),
        ];
    }
}
