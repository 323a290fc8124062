/*
 * Registers itself with the lottery manager when created, so that code holding only the manager
 * can send won goods flying to a counter or to the player's icon.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The strip above the lottery's tab: the rules, and the places to which won goods fly.</summary>
public sealed class CharacterLotteryActivityTopInfo : Component
{
    public SceneObject PlayerIconObj = null!;
    public GoodsCounter Coins = null!;
    public GoodsCounter Diamonds = null!;

    public void Fly(GoodsType goods, int count)
    {
        // Coins and diamonds have counters here; goods of another type, such as pieces, fly to the
        // player's icon.
        var target = goods switch { GoodsType.Coin => Coins.Icon.Owner, GoodsType.Diamond => Diamonds.Icon.Owner, _ => PlayerIconObj };
        UIManager.Instance.ShowAnimation([UIManager.Instance.GetAnimationTypeByGoodsType(goods)], [target.Position], numArr: [count]);
    }

    /// <summary>
    /// The manager has one slot for the strip, so a later strip replaces an earlier one.
    /// </summary>
    protected override void OnCreated() => CharacterLotteryManager.Instance.TopInfo = this;

    private void OnHelpBtnClick() => UIManager.Instance.ShowUIWithInputData(GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(0, false, GuideIdType.CharacterLottery, BodyTextStr: CharacterLotteryManager.Instance.Rules));
}
