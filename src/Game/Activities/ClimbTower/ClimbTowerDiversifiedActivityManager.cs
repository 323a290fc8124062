/*
 * Configures the diversified tower by handing its rules to the ReleaseTower constructor and
 * overriding the values the base code reads, such as goods, panels, product and rank list.
 * IsAbTest pairs it with the fragment tower: ReleaseTower compares it with the release's answer,
 * so one of the two is the present tower. Stored state lives under keys built from the rules, with
 * OddKeys listing those spelled irregularly. The old-key list comes from OldTowerKeys, which
 * covers both towers and advances its own stored edition counter.
 */
using System.Collections.Immutable;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The diversified tower.</summary>
public sealed class ClimbTowerDiversifiedActivityManager() : ReleaseTower(
    new(80, ActivityOpenStateType.ClimbTowerDiversified, OverallActivityType.ClimbTowerDiversified, "ClimbTowerDiversified")
    {
        Route = PuzzleLevelEnterType.ClimbTowerDiversified,
        KitMode = PlayMode.PlayMode_ClimbTowerDiversified,
        KitPlace = 200,
        KitIcon = 112,
        Function = FunctionIdType.ClimbTower,
        DailyActivity = DailyTaskActivityType.ClimbTowerDiversifiedActivity,
        OddKeys = ImmutableDictionary.CreateRange(
        [
            KeyValuePair.Create("CardVolumeBuyCountDataKey", "ClimbTowerDiversifiedtCardVolumeBuyCountDataKey"),
            KeyValuePair.Create("VipIsGetDateKeyDateKey", "ClimbTowerDiversifiedtVipIsGetDateKeyDateKey"),
            KeyValuePair.Create("IsHadOpenRankListPanelDataKey", "ClimbTowerDiversifieIsHadOpenRankListPanelDataKey"),
            KeyValuePair.Create("IsHadOpenRankRewadAlertDataKey", "ClimbTowerDiversifieIsHadOpenRankRewadAlertDataKey"),
            KeyValuePair.Create("WatchVideoResurrectionCountKey", "ClimbTowerDiversifieWatchVideoResurrectionCountKey"),
            KeyValuePair.Create("WatchVideoTipsCountKey", "ClimbTowerDiversifieWatchVideoTipsCountKey"),
        ]),
    })
{
    private static readonly AppLocal<ClimbTowerDiversifiedActivityManager> instance = new(() => new());

    public static ClimbTowerDiversifiedActivityManager Instance => instance.Value;

    // Offered to the store whether or not this is the present tower, unlike the booster and the
    // vouchers.
    private protected override ProductHandler KitProduct => ProductHandler.DiversifiedTowerKit;

    private protected override ActRankListType RankList => ActRankListType.ClimbTowerDiversified;

    // A grant of this type goes to ChangeUpStairKeyCount, so these goods are counted by the tower
    // itself.
    private protected override GoodsType KeyGoods => GoodsType.ClimbTowerDiversifiedTicket;

    private protected override GoodsType TicketGoods => GoodsType.ClimbTowerDiversifiedFlipCardsVouchers;

    // Must be the opposite of the fragment tower's value, or both towers would be present in one
    // release and none in the other.
    public override bool IsAbTest => true;

    public override VipEnterType VipType => VipEnterType.ClimbTowerDiversified;

    protected override GameState TicketOffer => GameState.ClimbTowerDiversifiedCardVolumePanel;

    protected override GameState FreeTicket => GameState.ClimbTowerDiversifiedFreeReceivePanel;

    // InitDataInfo announces the panel under this key, and ClimbTowerPlayerSetup sets the same key
    // far ahead to silence it, so both have to read it from here.
    internal override (GameState Panel, string Key) Poster =>
        (GameState.ClimbTowerDiversifiedPublicityPanel, "lastPopClimbTowerDiversifiedTimeKey");

    protected override PlayerIconBg UsualFrame => PlayerIconBg.IconBg110;

    public override string GetWelfareDataKey() => KeyOf("WelfareRewardKey");

    /// <summary>The stored keys of earlier editions, one edition a call.</summary>
    public override IReadOnlyList<string> GetDeleteKeepAccountKeyList() => OldTowerKeys.TakeNext();
}
