/*
 * Describes the player's state as a flat list of words, gathered from the game's managers. List
 * runs one method for each kind of thing and spreads the results into a finished collection, so
 * the answer shows the moment of the call and doesn't follow later changes. Nothing is stored
 * here. Several methods leave out what is zero, locked or not loaded, so a missing word has a
 * meaning of its own, which differs from kind to kind.
 */
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.LostPieces;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.Activities.StarChallenge;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Characters;
using Brenvale.Game.Enums;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Desktop.Scripting;

/// <summary>What the game shows the player as their own, one word for each thing: "Coin=120", "finished:Windmill", "piece:A2".</summary>
public static class Belongings
{
    /// <summary>
    /// Begins the word of a placed puzzle piece; the piece's part follows, as in "piece:A2".
    /// </summary>
    public const string Piece = "piece:";

    /// <summary>Begins what the game knows only once its page was open.</summary>
    public const string OnPage = "page:";

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>Pieces are listed only while a level screen is open.</summary>
    public static IEnumerable<string> List() =>
    [
        .. Goods(), .. Progress(), .. Medals(), .. Stairs(), .. Puzzles(), .. Characters(), .. Pets(), .. Levels(), .. Pieces(),
        .. OnPages(),
    ];

    /// <summary>
    /// Goods of which the player has none are left out, so a missing word stands for zero.
    /// </summary>
    private static IEnumerable<string> Goods() =>
        Enum.GetValues<GoodsType>().Where(type => Player.GetGoods(type) != 0).Select(type => $"{type}={Player.GetGoods(type)}");

    /// <summary>
    /// These words are listed even at zero. Spaces in the name become underscores to keep it one
    /// word: "Ann Lee" gives "name:Ann_Lee".
    /// </summary>
    private static IEnumerable<string> Progress() =>
    [
        $"city:{Player.CityGetLastUnlockCity()}",
        $"planeTickets={Player.CurrentTheTicketCount}", $"miles={TravelDiaryManager.Instance.Miles}",
        $"name:{Player.GetPlayerName().Replace(' ', '_')}",
    ];

    /// <summary>
    /// Badges and spending achievements are left out; the rest are listed even with a count of
    /// zero.
    /// </summary>
    private static IEnumerable<string> Medals() => AchievementDataManager.Instance.Systems
        .Where(medal => medal is { IsBadge: false, IsSpending: false })
        .Select(medal => $"medal:{(SysAchievementName)medal.Id}={medal.CurCount}");

    /// <summary>
    /// Several ways into a level may lead to the same activity, hence Distinct; OfType drops those
    /// that lead to none or to another kind. An activity is listed once it has a key or a current
    /// stair, where index 0 counts as a stair and a negative one doesn't. With two keys, stair 0
    /// and stairs of 1 and 3 finished levels, the word ends in "keys=2,stair=0,built=4".
    /// </summary>
    private static IEnumerable<string> Stairs() => Enum.GetValues<PuzzleLevelEnterType>()
        .Select(TimedActivities.Of).OfType<StairActivity>().Distinct().Append(ClimbTowerLostPiecesActivityManager.Instance)
        .Where(stairs => stairs.GetHadKeyCount() > 0 || stairs.GetCurrentBattleStairIndex() >= 0)
        .Select(stairs => $"{stairs.OpenStateType}:keys={stairs.GetHadKeyCount()},stair={stairs.GetCurrentBattleStairIndex()}"
            + $",built={stairs.StairDatas.Sum(stair => stair.GetFinishLevelCount())}{(stairs is CardTower tower ? Cards(tower) : "")}");

    /// <summary>
    /// Yields nothing while the activity is not activated, rather than a word full of zeros.
    /// </summary>
    private static IEnumerable<string> Puzzles()
    {
        var models = ClimbTowerPuzzleModelActivityManager.Instance;
        if (models.IsActivated())
            yield return $"puzzles:tickets={models.GetHadTicketCount()},pieces={models.CurrentHadItemPiecesCount}"
                + $",old={models.GetOldHadItemPiecesCount()},entries={models.GetBuyTicketCount()}";
    }

    /// <summary>
    /// Continues the word of its tower, hence the comma in front. Negative card numbers are
    /// skipped: two tickets and the cards 3, -1 and 7 give ",tickets=2,cards=3.7".
    /// </summary>
    private static string Cards(CardTower tower) => $",tickets={tower.GetCardVolumeTicket()}"
        + $",cards={string.Join('.', tower.StairDatas.Select(stair => stair.GetRewardFragmentID()).Where(card => card >= 0))}";

    /// <summary>
    /// Locked characters are left out. The dot in "star=2.3" separates the star level from its
    /// sub-level and is no decimal point.
    /// </summary>
    private static IEnumerable<string> Characters() => CharacterDataManager.Instance.AllCharacterDatas
        .Where(data => data.IsUnlocked())
        .Select(data => $"{data.CharacterEnum}:forms={data.AvatarUnlockList.Count},level={data.CurrentLevel}"
            + $",star={data.StarLevel}.{data.StarSubLevel},knowledge={data.CurView},starRoad={data.CurAstrologyAttributes}");

    private static IEnumerable<string> Pets() => PetDataManager.Instance.GetAllUnlockPetDatas().Select(pet => $"pet:{pet.PetId}");

    /// <summary>
    /// An unlocked level gives one word: once finished it is listed as "finished:" and no longer as
    /// "unlocked:". Locked levels don't appear.
    /// </summary>
    private static IEnumerable<string> Levels() => Player.LevelDataDic.Keys
        .Where(level => Player.GetIsUnlocked(level))
        .Select(level => $"{(Player.GetFinishStatus(level) ? "finished" : "unlocked")}:{level}");

    /// <summary>
    /// Each word depends on data that is null until it has been loaded, so a missing word means
    /// unknown, not zero.
    /// </summary>
    private static IEnumerable<string> OnPages()
    {
        if (ChallengeStarManager.Instance.State is { } stars) yield return $"{OnPage}starSeconds={stars.todayResTime}";
        if (PetHomeManager.Instance.GetGlobalConfigData() is { } home)
            yield return $"{OnPage}island:areas={home.unlockAreaList.Count(area => area.state == AreaPoint.Open)}"
                + $",decorations={PetHomeManager.Instance.GetOwnedDecorateBagDataList().Count}";
    }

    /// <summary>
    /// A screen that is missing or destroyed, or that has no LevelScreen, gives an empty list
    /// instead of an error. Pieces not yet placed are left out.
    /// </summary>
    private static IEnumerable<string> Pieces() =>
        UIManager.Instance.GetObjByGameState(PuzzleManager.Instance.ScreenState) is { IsDestroyed: false } screen
            ? screen.Get<LevelScreen>()?.Tray.Pieces.Where(piece => piece.IsPlaced).Select(piece => Piece + piece.Part) ?? []
            : [];
}
