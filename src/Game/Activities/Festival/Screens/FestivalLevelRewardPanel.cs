using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Reveals a thing for the pets' home that was in a gift bag.</summary>
public sealed class FestivalLevelRewardPanel : DataPanelBase
{
    public RewardPicture RewardImg = null!;
    public Text levelNameTxt = null!;

    /// <summary>Whether goods are a decoration or a plan, which deserve a screen of their own.</summary>
    public static bool IsForHome(GoodsType goods) => GoodItemsManager.Instance.GetSubType(goods)
        is GoodsSubType.Home_Decorate or GoodsSubType.Furntinue_Draw or GoodsSubType.SmallHouse_Draw or GoodsSubType.SmallHouse_GroundBase;

    public override void Init(object? data)
    {
        if (data is not CBagItem item) return;

        RewardImg.ShowGoods((GoodsType)item.itemId);
        var name = GoodItemsManager.Instance.GetIconName((GoodsType)item.itemId);
        levelNameTxt.Text = item.itemNum > 1 ? $"{name} x{item.itemNum}" : name;
    }

    public override void Reset()
    {
    }

    public void OnClickGetRewardBtn() => HomeUi.Close(GameState.FestivalLevelRewardPanel);

    protected override void OnEnabled() => HomeUi.PlaySound("reward");
}
