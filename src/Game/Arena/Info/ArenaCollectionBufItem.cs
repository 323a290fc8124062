/*
 * Fills one row of ArenaCollectionBufPanel, which calls Init for each copy with one bonus from
 * ArenaManager.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One bonus of the limited collection, and its last day.</summary>
public sealed class ArenaCollectionBufItem : Component
{
    public Text BuffGoodName = null!;
    public Text BuffLevelText = null!;
    public Text BuffAddRateDesText = null!;
    public RewardPicture IconImage = null!;

    public void Init(CollectBufferData buff)
    {
        // The end timestamp is turned into a last day, so the row gives a date and no hour.
        var lastDay = Deadline.AtTimestamp(buff.endTime).LastDay;
        // The item id is read as a GoodsType, which picks both the picture and the name.
        IconImage.ShowGoods((GoodsType)buff.itemId);
        BuffGoodName.Text = GoodItemsManager.Instance.GetIconName((GoodsType)buff.itemId);
        BuffLevelText.Text = Texts.Get(TextId.KitCharacterLevel, buff.level);
        BuffAddRateDesText.Text = Texts.Get(TextId.ArenaBonusUntil, CharacterUi.Percent(buff.buffAddition), Texts.Date(lastDay));
    }
}
