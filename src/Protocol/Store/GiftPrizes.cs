using System.Globalization;

namespace Brenvale.Protocol;

/// <summary>The prizes of the fixed gift packs, as game and server both read them.</summary>
public static class GiftPrizes
{
    /// <summary>Reads "type_count,type_count".</summary>
    public static IEnumerable<(int Type, int Count)> Parse(string prizes) => prizes
        .Split(',', StringSplitOptions.RemoveEmptyEntries)
        .Select(prize => prize.Split('_'))
        .Select(parts => (int.Parse(parts[0], CultureInfo.InvariantCulture), int.Parse(parts[1], CultureInfo.InvariantCulture)));

    /// <summary>The kind of goods that a prize type stands for; 0 for prizes that are no goods.</summary>
    public static int GoodsOf(int prizeType) => prizeType switch
    {
        1 => 2,
        2 => 3,
        8 => 4,
        9 => 202,
        15 => 1,
        72 => 6,
        113 => 7,
        164 => 1101,
        165 => 701,
        166 => 702,
        199 => 201,
        _ => 0,
    };
}
