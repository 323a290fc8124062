using System.Globalization;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The rewards of some floors.</summary>
/// <param name="Floors">From 0.</param>
/// <param name="Groups">One of them is dealt in each ride.</param>
internal sealed record FortuneRewardPoolData(FortuneFloorType Type, List<int> Floors, List<List<FortuneItemData>> Groups)
{
    /// <param name="floors">Numbers from 1, joined by commas.</param>
    /// <param name="rewards">Groups joined by "|" of entries joined by ",", such as "7_20" or "7_20_0.45" with a chance.</param>
    public static FortuneRewardPoolData Parse(int type, string floors, string rewards)
    {
        var kind = (FortuneFloorType)type;
        return new(
            kind,
            [.. floors.Split(',').Select(IdList.Number).Where(floor => floor > 0).Select(floor => floor - 1)],
            [.. rewards.Split('|').Select(group => group.Split(',').Select(entry => Read(entry, kind)).OfType<FortuneItemData>().ToList())
                .Where(group => group.Count > 0)]);
    }

    private static FortuneItemData? Read(string entry, FortuneFloorType kind)
    {
        var parts = entry.Split('_');
        if (parts.Length != (kind == FortuneFloorType.Common ? 2 : 3)) return null;
        if (!TryRead(parts[0], out var id) || !TryRead(parts[1], out var count)) return null;
        if (parts.Length == 2) return new(id, count);
        if (!decimal.TryParse(parts[2], NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var rate)) return null;
        return new(id, count, rate, kind == FortuneFloorType.Top ? FortuneItemType.Charactor : FortuneItemType.Common);
    }

    private static bool TryRead(string text, out int number) => int.TryParse(text, CultureInfo.InvariantCulture, out number);
}
