/*
 * Turns a list of bag items into one animation request, with the types, end points and amounts in
 * three arrays built from the same list. They must keep the same order and length, since an index
 * stands for one item in all of them.
 */
using Brenvale.Engine;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Board;

/// <summary>Lets goods fly to where the adventure board counts them.</summary>
internal static class AdventureFlights
{
    public static void Fly(IReadOnlyList<CBagItem> items)
    {
        var world = App.Current.World;
        // Without the top strip there is nowhere to aim, so nothing flies.
        if (items.Count == 0 || world.FindComponent<AdventureActivityTopInfo>() is not { } strip) return;

        // Red dice aim at this object; without the panel or its object they go to the strip like
        // other goods.
        var redDice = world.FindComponent<AdventurePanel>()?.RedDiceObj;
        UIManager.Instance.ShowAnimation(new UIManager.ShowAnimationData
        {
            commonAnimationTypes = [.. items.Select(item => UIManager.Instance.GetAnimationTypeByGoodsType((GoodsType)item.itemId))],
            endPos =
            [
                .. items.Select(item => (GoodsType)item.itemId == GoodsType.Adventure_Red_Dice && redDice != null
                    ? redDice.Position
                    : strip.PositionOf((GoodsType)item.itemId)),
            ],
            numArr = [.. items.Select(item => item.itemNum)],
        });
    }
}
