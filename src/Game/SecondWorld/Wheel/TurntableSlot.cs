/*
 * Draws one reward of the wheel from a TurntableData record, either in the look of its tier or,
 * once won, faded and without a count.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>One sector of a lucky wheel.</summary>
public sealed class TurntableSlot : Component
{
    private const float WonAlpha = 0.4f;

    public Image Sector = null!;
    public RewardPicture Icon = null!;
    public Text Count = null!;
    public Text GoodsName = null!;

    /// <summary>The sectors of the tiers, from the best.</summary>
    public List<Sprite> TierSectors = [];
    public List<Color> TierInks = [];
    public Sprite? WonSector;

    public void Show(TurntableData slot)
    {
        // Tiers count from 1 and are clamped to the sectors there are: with three, type 5 gives
        // index 2. TierInks is read with the same index, so it needs as many entries.
        var (isWon, tier) = (slot.isReceive == 1, Math.Clamp(slot.turntableType, 1, TierSectors.Count) - 1);
        var reward = slot.boxItemList[0];
        // A positive oldIdAndNewId replaces the box's goods and count, yet the box is read first
        // and must hold an item.
        var (goods, count) = slot.oldIdAndNewId > 0 ? (slot.oldIdAndNewId, slot.flowerSum) : (reward.itemId, reward.itemNum);
        Sector.Sprite = isWon ? WonSector : TierSectors[tier];
        Icon.ShowGoods((GoodsType)goods);
        Icon.Get<Image>()!.Color = new Color(1, 1, 1, isWon ? WonAlpha : 1);
        GoodsName.Text = GoodItemsManager.Instance.GetIconName((GoodsType)goods);
        GoodsName.Color = TierInks[tier] with { A = isWon ? WonAlpha : 1 };
        Count.Text = isWon ? "" : Texts.Times(count);
    }
}
