/*
 * Resolves a gift from the server into what a row and the claim need. The constructor parses the
 * types and counts, then looks up words and icon in the gift table of the current reward pool.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>The icon, words and counts of one gift of the track.</summary>
public sealed class GachaGiftLook
{
    public GachaGiftLook(GachaGift gift)
    {
        Gift = gift;
        // Types and counts pair up by position: "3_5" with "10_2" gives 10 of type 3 and 2 of type
        // 5. The shorter cell sets the length.
        Rewards = [.. Numbers(gift.type).Zip(Numbers(gift.num), (type, count) => ((GachaRewardType)type, count))];
        var (words, icon) = RowOf(gift.id);
        Icon = icon > 0 ? IconManager.Instance.GetSpriteByIconId(icon) : null;
        // The first number is the text id of the format, and the rest are text ids that fill its
        // places. An empty cell gives an empty description.
        Description = Numbers(words) is [var format, .. var parts] ? Texts.Get(format, [.. parts.Select(part => Texts.Get(part))]) : "";
    }

    public GachaGift Gift { get; }

    public IReadOnlyList<(GachaRewardType Type, int Count)> Rewards { get; }

    /// <summary>None for a gift of several rewards.</summary>
    public GachaRewardType Kind => Rewards is [var only] ? only.Type : GachaRewardType.None;

    public int Count => Rewards.Sum(reward => reward.Count);

    public Sprite? Icon { get; }

    public string Description { get; }

    /// <summary>The goods behind one of its rewards.</summary>
    public GoodsType GoodsOf(GachaRewardType type) => type is >= GachaRewardType.HumanitiesFlower and <= GachaRewardType.NaturalFlower
        ? GoodsType.Flow_Cultural + (type - GachaRewardType.HumanitiesFlower)
        : (GoodsType)Gift.typeId;

    private static List<int> Numbers(string cell) => [.. cell.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(IdList.Number)];

    private static (string Words, int Icon) RowOf(int id)
    {
        var tables = LocalModelManager.Instance;
        // Pool 1, or a missing config row, uses the first gift table; other pools use the second.
        if ((tables.Gacha_GachaConfig.GetBeanById(GachaManager.ID)?.RelateRewardPool ?? 1) == 1)
            return tables.Gacha_GachaGift1.GetBeanById(id) is { } first ? (first.ItemlanId, first.IconNameId) : ("", 0);
        return tables.Gacha_GachaGift2.GetBeanById(id) is { } second ? (second.ItemlanId, second.IconNameId) : ("", 0);
    }
}
