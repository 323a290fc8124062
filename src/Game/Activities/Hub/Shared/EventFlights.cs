/*
 * Starts the flight of goods from a list of items to their places in the event's top strip, which
 * it looks up in the current world.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Lets goods fly to where the event on screen counts them.</summary>
internal static class EventFlights
{
    public static void FlyCoins(int count) => Fly([new() { itemId = (int)GoodsType.Coin, itemNum = count }]);

    /// <param name="onArrived">Runs for every kind of goods.</param>
    public static void Fly(IReadOnlyList<CBagItem> items, Action? onArrived = null)
    {
        // Without items or a strip nothing flies, and onArrived does not run.
        if (items.Count == 0 || App.Current.World.FindComponent<EventTopInfo>() is not { } strip) return;

        // The four lists belong together by index, so each has to keep the order of the items.
        UIManager.Instance.ShowAnimation(new UIManager.ShowAnimationData
        {
            CommonAnimationTypes = [.. items.Select(item => UIManager.Instance.GetAnimationTypeByGoodsType((GoodsType)item.itemId))],
            EndPos = [.. items.Select(item => strip.PlaceOf((GoodsType)item.itemId).Position)],
            SpArr = [.. items.Select(item => RewardPicture.IconOf((GoodsType)item.itemId)!)],
            NumArr = [.. items.Select(item => item.itemNum)],
            FinishAction = onArrived,
        });
    }
}
