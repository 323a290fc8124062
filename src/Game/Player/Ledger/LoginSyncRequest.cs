/*
 * Gathers the login request from what is stored on the device, without changing any of it. Build
 * takes the counts of goods, the unlocked characters and the unlocked levels. Only levels named by
 * Candidates are looked at, which come from the fixed kits, the daily gachas and the limited
 * collections; an unlocked level outside of these is not sent.
 */
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>What the device tells the server of the player at login.</summary>
internal static class LoginSyncRequest
{
    /// <summary>The kits that can be won from the server, which therefore has to know their unlocks.</summary>
    private static readonly int[] syncedKits =
    [
        56, 44, 52, 24, 101, 107, 62, 49, 72, 75, 132, 116, 115, 127, 15, 144, 109, 157, 175, 142, 83, 150, 189, 141, 122, 114, 124, 165,
        163, 179, 156, 171, 169, 191, 177, 172, 202, 162, 173, 180, 195, 174, 203, 188, 178, 26, 194, 256, 197, 226, 14, 216,
    ];

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public static GoodsSynSendInitSubData Build() => new()
    {
        initResourceBodyList = Counts(),
        charactorList = [.. CharacterDataManager.Instance.AllCharacterDatas.Where(data => data.IsUnlockedFromLocalData()).Select(Describe)],
        levelList = [.. Candidates().Distinct().Select(id => (PuzzleName)id).Where(level => Player.GetIsUnlocked(level)).Select(Describe)],
        isVip = Player.IsVipInEffect() ? 1 : 0,
        photoNewUser = Player.IsRemovePhotoUser ? 1 : 0,
    };

    public static List<GoodsSynInitItem> Counts() => GoodItemsManager.Instance.GetAllNeedsSynGoodsList()
        .ConvertAll(type => new GoodsSynInitItem { type = (int)type, values = Player.GetGoods(type) });

    public static List<int> SyncedKitLevels() => [.. LevelsOf(syncedKits)];

    /// <summary>
    /// The sources can overlap, so an id may come more than once; Build removes the duplicates
    /// before it checks the unlocks.
    /// </summary>
    private static IEnumerable<int> Candidates() => SyncedKitLevels()
        .Concat(LevelsOf([.. DailyGachaManager.Instance.KitIdsAll, .. DailyTimeGachaManager.Instance.TimeUpKitIds]))
        .Concat(LimitedCollectManager.Instance.GetSyncLevelIds());

    private static IEnumerable<int> LevelsOf(int[] kits) => kits.SelectMany(kit => Player.GetKitLevelList((Kit)kit, true));

    /// <summary>
    /// A level character lists those of the forms 0 and 1 that are unlocked: with only form 1 it
    /// sends [1], with neither an empty list. Other characters send [0].
    /// </summary>
    private static CharactorSynSendData Describe(CharacterData character) => new()
    {
        id = character.Id,
        avatarUnLockList = character.IsLevelCharacter
            ? [.. Enumerable.Range(0, 2).Where(form => character.IsUnlockByLevelFromLocalData((CharacterForm)form))]
            : [0],
    };

    /// <summary>
    /// The lockState can be fixed at 1 because Build passes on unlocked levels only.
    /// </summary>
    private static LevelSynDataItem Describe(PuzzleName level) => new()
    {
        id = (int)level,
        lockState = 1,
        finishState = Player.GetFinishStatus(level) ? 1 : 0,
        shengHuaState = CharacterSublimationManager.Instance.CharacterSublimationData.GetLevelSublimateState(level) ? 1 : 0,
        fTime = (int)Player.GetLevelFinishTime(level),
    };
}
