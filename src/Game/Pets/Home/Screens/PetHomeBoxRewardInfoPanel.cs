/*
 * Shows the goods that came out of a box, one copied cell for each item, and starts their flight
 * when the player taps the background. Init keeps the list because the tap needs it again after
 * the cells are filled.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Lists what was in a box; a tap lets it fly to the counters.</summary>
public sealed class PetHomeBoxRewardInfoPanel : DataPanelBase
{
    private List<CBagItem> found = [];

    public CommonRewardInfoItem Reward = null!;

    public override void Init(object? data)
    {
        if (data is not List<CBagItem> items) return;

        found = items;
        Reward.ShowCopies(items, (cell, item) => cell.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum)));
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    private void OnBgClick()
    {
        var ui = UIManager.Instance;
        ui.HideUI(GameState.PetHomeBoxRewardPanel);
        if (App.Current.World.FindComponent<PetHomeTopContent>().OrNone() is not { } strip) return;

        // Keeps the first item of each animation type, so the type, position and amount lists
        // built from it have equal length and match by index.
        var kinds = found.DistinctBy(item => ui.GetAnimationTypeByGoodsType((GoodsType)item.itemId)).ToList();
        ui.ShowAnimation(
            kinds.ConvertAll(item => ui.GetAnimationTypeByGoodsType((GoodsType)item.itemId)),
            kinds.ConvertAll(_ => strip.HomeTokens.Position), UIGroup.SECOND, numArr: kinds.ConvertAll(item => item.itemNum));
    }
}
