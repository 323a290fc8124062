using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>One bonus of the limited collection, and its last day.</summary>
public sealed class ArenaCollectionBufItem : Component
{
    public Text buffGoodName = null!;
    public Text buffLevelText = null!;
    public Text buffAddRateDesText = null!;
    public RewardPicture iconImage = null!;

    public void Init(CollectBufferData buff)
    {
        var lastDay = U2TimeUtils.GetUtcTime(buff.endTime).AddDays(-1);
        iconImage.ShowGoods((GoodsType)buff.itemId);
        buffGoodName.Text = GoodItemsManager.Instance.GetIconName((GoodsType)buff.itemId);
        buffLevelText.Text = Texts.Get(TextId.KitCharacterLevel, buff.level);
        buffAddRateDesText.Text = Texts.Get(TextId.ArenaBonusUntil, CharacterUi.Percent(buff.buffAddition), Texts.Date(lastDay));
    }
}
