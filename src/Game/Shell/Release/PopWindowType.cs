/*
 * Numbers the announcements as the version's tables store them: GameReleaseManager casts a row's
 * PopType straight to this enum, so renumbering a member would make existing rows announce a
 * different activity.
 */
namespace Brenvale.Game.Shell;

/// <summary>The pop-ups that announce a running activity.</summary>
public enum PopWindowType
{
    ReturnGift = 1,
    WorkShop = 2,
    ClimbTowerFragment = 3,
    Fortune = 4,
    LimitCoin = 5,
    PuzzleDiversified = 6,
    EntityModel = 7,
    ClimbTowerDiversified = 8,
    PuzzleModel = 9,
    LimitCoinDiversified = 10,
    TravelDiary = 11,
    GraffitiChamber = 12,
    CombosPop = 13,
    Gacha = 14,
    DailyGacha = 15,
    Invite = 16,
    CharacterLottery = 17,
    Festival = 18,
    LimitedCollect = 19,
    TreasureHunt = 20,
    Tower = 21,
    PetHomeBattle = 22,
    Adventure = 23,
    Championships = 24,
    ChallengeStar = 25,
}
