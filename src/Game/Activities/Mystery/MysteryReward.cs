/*
 * Shows one reward of a task, and for the goods named by the task's rewardID also what the
 * characters and VIP add to it. That comparison, kept in isGrowing, steers the width, the added
 * amount, the VIP tag and the button.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>A reward that grows with the characters who go, and for VIP players.</summary>
public sealed class MysteryReward : Component
{
    private const float WideWidth = 300;

    private bool isGrowing;

    public GoodsTile Tile = null!;
    public Text GrowthText = null!;
    public SceneObject VipTag = null!;
    public Text VipText = null!;

    public void Show(MysteryBaseData task, GoodsType goods, int count, int characters)
    {
        isGrowing = (int)goods == task.Row.rewardID;
        // Other rewards are as wide as they are high: at a height of 120 they measure 120 by 120,
        // a growing one 300 by 120.
        Owner.Rect!.Size = new(isGrowing ? WideWidth : Owner.Rect.Size.Y, Owner.Rect.Size.Y);
        Tile.Show(goods, count);
        var growth = isGrowing ? task.Row.AddedBy(characters, MysteryManager.IsVip) : 0;
        GrowthText.Text = growth > 0 ? $"+{growth}" : "";
        VipTag.SetActive(isGrowing && task.Row.vip > 0);
        Get<Button>()!.Enabled = isGrowing && !MysteryManager.IsVip;
        VipText.Text = Texts.Get(TextId.MysteryVipBonus, Texts.Percent(task.Row.vip));
    }

    private void OnClick() => HomeUi.Ask(Texts.Get(TextId.MysteryVipOffer), VipOffer.Open, height: 150);
}
