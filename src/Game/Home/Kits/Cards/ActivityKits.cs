using Brenvale.Engine;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Arena;
using Brenvale.Game.Store;

namespace Brenvale.Game.Home;

/// <summary>Which kits get the activity card, and with which icon.</summary>
internal static class ActivityKits
{
    private const string IconSheet = "TextureUI/Activity/ActivityIcon/ActivityIcon";

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static int[] KitsOfActivities =>
    [
        ClimbTowerFastFuriousActivityManager.Instance.GetLevelKitId(), ClimbTowerLostPiecesActivityManager.Instance.GetLevelKitId(),
        UpStairTroyActivityManager.Instance.GetLevelKitId(), UpStairChangAnActivityManager.Instance.GetLevelKitId(),
        UpStairsActivityManager.Instance.GetLevelKitId(), ArenaManager.Instance.GetLevelKitId(),
        CumulateRechargeManager.Instance.GetLevelKitId(),
    ];

    public static bool IsListedAsActivity(Kit kit) => IsActivityKit(kit)
        || HasMode(kit, PlayMode.PlayMode_LimitedCollect)
        || (HasMode(kit, PlayMode.PlayMode_DailyTimeGacha) && DailyTimeGachaManager.Instance.IsTimeUpActived(kit));

    public static bool IsRecommendedAsActivity(Kit kit) => IsActivityKit(kit) || HasMode(kit, PlayMode.PlayMode_DailyTimeGacha)
        || LimitedCollectManager.Instance.GetLevelKitId() == (int)kit;

    public static Sprite? GetAtlasImage(Kit kit) => KitLook.FindSprite(IconSheet, $"KIT_ICON_{IconNumberOf(kit)}.png");

    private static bool IsActivityKit(Kit kit) => ModesOf(kit).Any(IsActivityMode) || KitsOfActivities.Contains((int)kit)
        || WorkShopManager.Instance.Kit_IsWorkShopKit(kit) || FortuneManager.Instance.Kit_IsFortuneKit(kit)
        || IsOfferedBy(LimitedPurchaseManager.Instance, kit) || IsOfferedBy(LimitedPurchaseDiversifiedManager.Instance, kit);

    private static bool IsOfferedBy(ILimitedPurchase offers, Kit kit) =>
        offers.curLimitedPurchaseKit == kit || offers.GetEndActivityKitId().Contains(kit);

    private static bool HasMode(Kit kit, PlayMode mode) => ModesOf(kit).Contains(mode);

    private static IEnumerable<PlayMode> ModesOf(Kit kit) =>
        Player.LevelsOf(kit).Select(level => Player.getLevelDataByID(level)?.playMode ?? PlayMode.None);

    private static bool IsActivityMode(PlayMode mode) => mode
        is PlayMode.PlayMode_ClimbTowerDiversified or PlayMode.PlayMode_ClimbTowerAroundWorld or PlayMode.PlayMode_ClimbTowerFragmentPuzzle
        or PlayMode.PlayMode_LasVegasPuzzle or PlayMode.PlayMode_LasVegasPuzzleDiversified or PlayMode.PlayMode_TravelDiary
        or PlayMode.PlayMode_GraffitiChamber or PlayMode.PlayMode_CombosPop or PlayMode.PlayMode_TreasureHunt
        or PlayMode.PlayMode_ChallengeStar or PlayMode.PlayMode_Adventure or PlayMode.PlayMode_Tower or PlayMode.PlayMode_Championships
        or PlayMode.PlayMode_Gacha or PlayMode.PlayMode_DailyGacha or PlayMode.PlayMode_MysteryStore or PlayMode.PlayMode_Invite
        or PlayMode.PlayMode_Anniversary or PlayMode.PlayMode_LimitedTimeGift;

    private static int IconNumberOf(Kit kit) => Player.GetPlayModeByKitId(kit) switch
    {
        PlayMode.PlayMode_WorkShop => 33,
        PlayMode.PlayMode_Fortune => 45,
        PlayMode.PlayMode_Arena => 110,
        PlayMode.PlayMode_ClimbTowerDiversified => 112,
        PlayMode.PlayMode_CombosPop => 113,
        PlayMode.PlayMode_TravelDiary => 114,
        PlayMode.PlayMode_GraffitiChamber => 115,
        PlayMode.PlayMode_ClimbTowerFragmentPuzzle => 116,
        PlayMode.PlayMode_Gacha => 119,
        PlayMode.PlayMode_MysteryStore => 122,
        PlayMode.PlayMode_Invite => 123,
        PlayMode.PlayMode_Anniversary or PlayMode.PlayMode_LimitedTimeGift => 124,
        PlayMode.PlayMode_LimitedCollect => 125,
        PlayMode.PlayMode_TreasureHunt => 126,
        PlayMode.PlayMode_DailyGacha when DailyGachaManager.Instance.Banner.Features(kit) => 127,
        PlayMode.PlayMode_DailyTimeGacha => 127,
        PlayMode.PlayMode_Tower => 128,
        PlayMode.PlayMode_Adventure => 129,
        PlayMode.PlayMode_Championships => 130,
        PlayMode.PlayMode_ChallengeStar => 131,
        _ => (int)kit,
    };
}
