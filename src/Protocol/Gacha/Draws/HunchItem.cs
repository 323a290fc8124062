namespace Brenvale.Protocol;

/// <summary>One prize of a gacha.</summary>
public sealed class HunchItem
{
    /// <summary>The daily and the time-limited gacha use only these two types; pieces are goods there.</summary>
    public const int DailyGoods = 1, DailyLevel = 2;

    /// <summary>A <see cref="GachaRewardType"/> in the gacha, else <see cref="DailyGoods"/> or <see cref="DailyLevel"/>.</summary>
    public int type;

    /// <summary>The level or the goods.</summary>
    public int typeId;
    public int typeValue;

    /// <summary>1 for a level or a piece that the player lacked.</summary>
    public int isNew;

    /// <summary>The crystal that replaced a repeated level, else 0.</summary>
    public int typeIdToId;

    /// <summary>The second tree's flower that replaced a flower, else 0.</summary>
    public int oldIdAndNewId;
    public int flowerSum;

    /// <summary>The number of this draw in its gacha, for analytics.</summary>
    public int hunchTimes;

    /// <summary>The models and pieces owned after this draw, for analytics.</summary>
    public int getTimes;
}
