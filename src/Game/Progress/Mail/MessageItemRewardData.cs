using System.Globalization;

namespace Brenvale.Game.Progress;

/// <summary>One reward of a mail: "item_2" with a count, "char_12" with a form, or a key of the save with its value.</summary>
public sealed record MessageItemRewardData(string Key, string Value)
{
    public bool IsGoods => Key.StartsWith("item_", StringComparison.Ordinal);

    public bool IsCharacter => Key.StartsWith("char_", StringComparison.Ordinal);

    /// <summary>The number at the end of the key.</summary>
    public int? Id => Parse(Key[(Key.LastIndexOf('_') + 1)..]);

    public int? Number => Parse(Value);

    private static int? Parse(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
