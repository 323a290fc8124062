/*
 * Adds, subtracts, scales and prices three counts side by side as an immutable value, so each
 * operation returns a new one and leaves its operands alone.
 */
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Counts of likes, hearts and stars.</summary>
internal readonly record struct ComboItems(int Likes, int Hearts, int Stars)
{
    /// <summary>Those above 0.</summary>
    public List<CombosPopItemData> ToList() => [.. new CombosPopItemData[]
    {
        new(PopItemsType.Like, Likes), new(PopItemsType.Heart, Hearts), new(PopItemsType.Star, Stars),
    }.Where(item => item.popItemNum > 0)];

    public static ComboItems operator +(ComboItems one, ComboItems other) =>
        new(one.Likes + other.Likes, one.Hearts + other.Hearts, one.Stars + other.Stars);

    /// <summary>
    /// A count goes below 0 where the other has more: 3 hearts minus 5 gives -2, which AtLeastZero
    /// turns into 0.
    /// </summary>
    public static ComboItems operator -(ComboItems one, ComboItems other) =>
        new(one.Likes - other.Likes, one.Hearts - other.Hearts, one.Stars - other.Stars);

    /// <summary>The sum of the products: a price for these counts.</summary>
    public static int operator *(ComboItems one, ComboItems other) =>
        one.Likes * other.Likes + one.Hearts * other.Hearts + one.Stars * other.Stars;

    /// <summary>
    /// Multiplies before it divides, and each count loses its fraction: 50 percent of 7 is 350 /
    /// 100, so 3.
    /// </summary>
    public ComboItems Percent(int percent) => new(Likes * percent / 100, Hearts * percent / 100, Stars * percent / 100);

    public ComboItems AtLeastZero() => new(Math.Max(Likes, 0), Math.Max(Hearts, 0), Math.Max(Stars, 0));
}
