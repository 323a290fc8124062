/*
 * Configures stair event 1 directly on StairActivity, not on StairEvent as the Chang'an and Troy
 * events do. Its settings make the keys reset and start it on the second day. On top of that it
 * takes the number of free daily keys from the cloud and adds a player card to its kit.
 */
using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The first stair event, at Christmas. It has no tab, and its keys are tickets that last for a day.</summary>
public sealed class UpStairsActivityManager() : StairActivity(
    new(1, ActivityOpenStateType.Christmas, OverallActivityType.None, "")
    {
        Route = PuzzleLevelEnterType.UPSTAIR,
        KitMode = PlayMode.PlayMode_Activity,
        KitPlace = 260,
        ResetsKeys = true,
        LeastKeys = 0,
        KeyPrices = [10, 20, 30],
        StartsOnSecondDay = true,
        OddKeys = ImmutableDictionary<string, string>.Empty.Add("CurrentUpStairKeyDataKey", "CurrentUpStairTicketDataKey"),
    }), ILeadingKit
{
    private static readonly AppLocal<UpStairsActivityManager> instance = new(() => new());

    public static UpStairsActivityManager Instance => instance.Value;

    // The base class's count is handed along as the default for the cloud setting.
    public override int GetEveryDayFreeGiveKeyCount() =>
        CloudMgr.Instance.GetIntValue(CloudDataKey.UpstairFreeGiveTicketCount, base.GetEveryDayFreeGiveKeyCount());

    private protected override void OnKitGiven()
    {
        // The card is added only while the player has none, so giving the kit again does not raise
        // the count above one.
        if (Player.GetGoods(GoodsType.PlayerCard_Christms) == 0) Player.AddGoods(GoodsType.PlayerCard_Christms, 1);
    }
}
