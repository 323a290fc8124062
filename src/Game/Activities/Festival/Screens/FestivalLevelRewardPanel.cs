/*
 * Shows the picture and name of the one bag item passed to Init, and plays a sound whenever the
 * panel is enabled. Other input leaves the panel as it is.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Reveals a thing for the pets' home that was in a gift bag.</summary>
public sealed class FestivalLevelRewardPanel : DataPanelBase
{
    public RewardPicture RewardImg = null!;
    public Text LevelNameTxt = null!;

    public override void Init(object? data)
    {
        if (data is not CBagItem item) return;

        RewardImg.ShowGoods((GoodsType)item.itemId);
        var name = GoodItemsManager.Instance.GetIconName((GoodsType)item.itemId);
        // The count is added only from two up: three pieces show name and count, a single one just
        // the name.
        LevelNameTxt.Text = item.itemNum > 1 ? $"{name} {Texts.Times(item.itemNum)}" : name;
    }

    public override void Reset()
    {
    }

    public void OnClickGetRewardBtn() => HomeUi.Close(GameState.FestivalLevelRewardPanel);

    protected override void OnEnabled() => HomeUi.PlaySound("reward");
}
