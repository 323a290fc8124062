/*
 * Maps each kind of announcement to the panels it opens and to its activity in the hub.
 * GameReleaseManager sorts the rows of the version's table, looks each one up through Of, and
 * appends the panels to the pop-up orders of the two main screens, as far as IsOffered and
 * IsOnlyInMyWorld allow. The same sorted windows number the hub's activities, followed by
 * LastActivities and then by whatever activity is still missing.
 */
using System.Collections.Frozen;
using System.Collections.Immutable;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Shell;

/// <summary>How an activity announces itself: its pop-ups, and its tab in the activity hub if it has one.</summary>
internal sealed record PopWindow(PopWindowType Type, OverallActivityType Activity, params ImmutableArray<GameState> Panels)
{
    /// <summary>The activities without an announcement, behind all others.</summary>
    public static readonly ImmutableArray<OverallActivityType> LastActivities =
    [
        OverallActivityType.Tamberlo, OverallActivityType.EntityModel, OverallActivityType.ClimbTowerAroundWorld,
        OverallActivityType.FastFurious, OverallActivityType.LostPieces, OverallActivityType.Troy,
    ];

    /// <summary>
    /// The order of these entries has no effect, since the version's table decides it; only the
    /// panels within one entry keep theirs, so ReturnGift shows its two in the order written.
    /// Activity None means that the window gives the hub no place: GetOverAllActivityTypeDic
    /// filters it out. Each type may stand here once, because a duplicate key makes the
    /// dictionary's creation throw, and with it the first use of this type.
    /// </summary>
    private static readonly FrozenDictionary<PopWindowType, PopWindow> All = new PopWindow[]
    {
        new(PopWindowType.ReturnGift, OverallActivityType.None, GameState.ReturnGiftPackagePanel, GameState.ReturnValueGiftPackagePanel),
        new(PopWindowType.WorkShop, OverallActivityType.WorkShop, GameState.WorkShopPopPanel),
        new(PopWindowType.ClimbTowerFragment, OverallActivityType.ClimbTowerFragment, GameState.ClimbTowerFramentPublicityPanel),
        new(PopWindowType.Fortune, OverallActivityType.Fortune, GameState.FortunePublicityPanel),
        new(PopWindowType.LimitCoin, OverallActivityType.None, GameState.LimitedPurchasePopPanel),
        new(PopWindowType.PuzzleDiversified, OverallActivityType.PuzzleDiversified, GameState.PuzzleModelDiversifiedPublicPanel),
        new(PopWindowType.EntityModel, OverallActivityType.None, GameState.TamberloPopPanel),
        new(PopWindowType.ClimbTowerDiversified, OverallActivityType.ClimbTowerDiversified, GameState.ClimbTowerDiversifiedPublicityPanel),
        new(PopWindowType.PuzzleModel, OverallActivityType.PuzzleModel, GameState.PuzzleModelPublicPanel),
        new(PopWindowType.LimitCoinDiversified, OverallActivityType.None, GameState.LimitedPurchaseDiversifiedPopPanel),
        new(PopWindowType.TravelDiary, OverallActivityType.TravelDiary, GameState.TravelDiaryPublicPanel),
        new(PopWindowType.GraffitiChamber, OverallActivityType.GraffitiChamber, GameState.GraffitiChamberPublicPanel),
        new(PopWindowType.CombosPop, OverallActivityType.CombosPop, GameState.CombosPopPublicPanel),
        new(PopWindowType.Gacha, OverallActivityType.None, GameState.GachaPublicityPanel),
        new(PopWindowType.DailyGacha, OverallActivityType.None, GameState.DailyGachaPublicityPanel),
        new(PopWindowType.Invite, OverallActivityType.None, GameState.InvitePanel),
        new(PopWindowType.CharacterLottery, OverallActivityType.CharacterLottery, GameState.CharacterLotteryPublicPanel),
        new(PopWindowType.Festival, OverallActivityType.None, GameState.FestivalPopPanel),
        new(PopWindowType.LimitedCollect, OverallActivityType.LimitedCollect, GameState.LimitedCollectPopPanel),
        new(PopWindowType.TreasureHunt, OverallActivityType.TreasureHunt, GameState.TreasureHuntPublicPanel),
        new(PopWindowType.Tower, OverallActivityType.None, GameState.TowerPopPanel),
        new(PopWindowType.PetHomeBattle, OverallActivityType.PetHomeBattle, GameState.PetHomeBattlePublicPanel),
        new(PopWindowType.Adventure, OverallActivityType.Adventure, GameState.AdventurePublicPanel),
        new(PopWindowType.Championships, OverallActivityType.Championships, GameState.ChampionshipsPublicPanel),
        new(PopWindowType.ChallengeStar, OverallActivityType.ChallengeStar, GameState.ChallengeStarPublicPanel),
    }.ToFrozenDictionary(window => window.Type);

    /// <summary>
    /// The panels of these two go into the myWorld list alone; those of the other types go into
    /// both lists.
    /// </summary>
    public bool IsOnlyInMyWorld => Type is PopWindowType.ReturnGift or PopWindowType.Invite;

    /// <summary>The tie-in with real models is not sold everywhere.</summary>
    public bool IsOffered => Type != PopWindowType.EntityModel || !CNChannelTools.Instance.IsHuaWeiOverSeas();

    /// <summary>
    /// A number without an entry gives null, which the caller drops, so a new PopWindowType stays
    /// silent until the table above has a row for it.
    /// </summary>
    public static PopWindow? Of(PopWindowType type) => All.GetValueOrDefault(type);
}
