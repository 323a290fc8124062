/*
 * Configures the fragment tower through the rules given to ReleaseTower and the overrides that its
 * shared code reads. With IsAbTest false it is the present tower when the release answers false,
 * and IsActivated then still depends on the base check. Selling, granting, ranking and card logic
 * are inherited; what differs here is which goods, panels, product and stored keys they use.
 */
using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The fragment tower, which has the diversified tower's place in other releases.</summary>
public sealed class ClimbTowerFragmentActivityManager() : ReleaseTower(
    new(79, ActivityOpenStateType.ClimbTowerFragment, OverallActivityType.ClimbTowerFragment, "ClimbTowerFragment")
    {
        Route = PuzzleLevelEnterType.ClimbTowerFragment,
        KitMode = PlayMode.PlayMode_ClimbTowerFragmentPuzzle,
        KitPlace = 190,
        KitIcon = 116,
        Function = FunctionIdType.ClimbTower,
        DailyActivity = DailyTaskActivityType.ClimbTowerFragmentActivity,
        OddKeys = ImmutableDictionary.CreateRange(
        [
            KeyValuePair.Create("DailyTicketBuyCountKey", "ClimbTowerFragmentDailyTicketBuyCounptKey"),
            KeyValuePair.Create("CurrentNewbieGuideCountKey", "CurrentNewbieGuideCountKey"),
        ]),
    })
{
    private static readonly AppLocal<ClimbTowerFragmentActivityManager> instance = new(() => new());

    public static ClimbTowerFragmentActivityManager Instance => instance.Value;

    private protected override ProductHandler KitProduct => ProductHandler.FragmentTowerKit;

    private protected override ActRankListType RankList => ActRankListType.ClimbTowerFragment;

    // ReleaseTower compares granted goods with this before TicketGoods, so the two types must
    // differ for tickets to be reached.
    private protected override GoodsType KeyGoods => GoodsType.ClimbTowerFramentTicket;

    private protected override GoodsType TicketGoods => GoodsType.ClimbTowerFlipCardsVouchers;

    public override bool IsAbTest => false;

    public override VipEnterType VipType => VipEnterType.Climb;

    protected override GameState TicketOffer => GameState.ClimbTowerFramentCardVolumePanel;

    protected override GameState FreeTicket => GameState.ClimbTowerFramentFreeReceivePanel;

    // The key remembers the announcement apart from the diversified tower's, so silencing one
    // leaves the other as it was.
    internal override (GameState Panel, string Key) Poster =>
        (GameState.ClimbTowerFramentPublicityPanel, "lastPopClimbTowerFragmentTimeKey");

    // Used when the row is missing or its RankPrizes is not two parts split by a colon, the second
    // naming a PlayerIconBg value.
    protected override PlayerIconBg UsualFrame => PlayerIconBg.IconBg109;

    public override string GetWelfareDataKey() => "";
}
