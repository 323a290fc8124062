using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>Opens the panels of the arena's battles with something to show.</summary>
public sealed class ArenaBattlePlayerSetup : IPlayerSetup
{
    private static ArenaManager Arena => ArenaManager.Instance;

    private static MatchScoreData Mine => new()
    {
        charactorId = 6, charactorLevel = 12, maxStarLevel = 5, starLevel = 2, charactorScore = 320, modelId = (int)PuzzleName.KyotoPagoda,
        modelScore = 540, treeScore = 0.12f, treeAddRate = 0.12, timeScore = 180, totalScore = 1040, modelTime = 96, titleCount = 1,
        titleAddRate = 0.1, totalBuildPower = 860, viewLevel = 3, homeLevel = 2, userId = "10001", pet = 1,
    };

    private static MatchScoreData Others => new()
    {
        charactorId = 1, charactorLevel = 9, maxStarLevel = 5, starLevel = 3, charactorScore = 280,
        modelId = (int)PuzzleName.ParisNotreDame, modelScore = 600, treeScore = 0.2f, treeAddRate = 0.2, timeScore = 90, totalScore = 970,
        modelTime = 240, titleCount = 2, titleAddRate = 0.2, totalBuildPower = 880,
        viewLevel = 1, homeLevel = 4, userId = "20002", name = "Marguerite",
        avatar = "Icon03", avatarFrame = "IconBg02",
    };

    private static ArenaMatchResultData Result => new()
    {
        myMatchScore = Mine, opponentMatchScore = Others, win = true, addScore = 20, addToken = 5, token = 120, rank = -1, mainProperty = 1,
        title1 = 2, title2 = 3, bagPhotoNum = 3, leftBonusTimes = 2, rewardBonusItem = new CBagItem { itemId = 702, itemNum = 1 },
    };

    private static ArenaBaseData Player(string name, int score) => new()
    {
        name = name, score = score, userId = 20002, win = 3, completePercent = 0.3412, totalBuildPower = 860, buildPowerModeScore = 540,
        buildPowerCharScore = 320, treeAddRate = 0.12f, titleAddRate = 0.1f, avatar = "Icon03", avatarFrame = "IconBg02", viewLevel = 3,
        arenaData = new ArenaBaseSubData { mainProperty = 1, title1 = 2, title2 = 3 },
    };

    private static ArenaGloableMessageData Season => new()
    {
        arena = new() { score = 260, lastWeekScore = 400, lastWeekRank = 6 }, lastWeekRewardSeason = ArenaManager.Id,
    };

    private static ArenaMatchData Match => new()
    {
        charactorId = 1, modelId = (int)PuzzleName.KyotoPagoda, seasonStatus = ArenaStatus.OPENING, myArena = Player("", 260),
        opponentArena = Player("Marguerite", 340),
    };

    public void Advance(PlayerStage stage)
    {
        GuideMgr.Instance.ForceFinishModule(GuideMooduleKeys.Arena, true, false);
        GuideMgr.Instance.ForceFinishModule(GuideMooduleKeys.ArenaLike, true, false);
    }

    public bool TryOpen(GameState state)
    {
        if (state is GameState.ArenaPanel or GameState.ArenaInfoPanel) LoadSeason();
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        if (state == GameState.ArenaBattlePanel) Arena.ArenaBatterPrepareCompleteEvent.Raise();
        return true;
    }

    private static void LoadSeason()
    {
        Arena.RequestBattleAreaGloableData(false, false, true, RequestAreaGlobalDataSourceType.FROM_DEFAULT);
        App.Current.RunUntil(() => Arena.Season is not null);
    }

    private static object? DataOf(GameState state) => state switch
    {
        GameState.ArenaBattlePanel or GameState.ArenaBattlePreparePanel => Match,
        GameState.ArenaResultPanel or GameState.ArenaBattleDetailPanel or GameState.ArenaBattleResultDetailPanel => Result,
        GameState.ArenaBattleResultRewardPanel => new BattleResultRewardData(53, Result, state, 12, 15, 1, 1),
        GameState.ArenaResultRankPanel => 7,
        GameState.ArenaResultTierUpPanel or GameState.ArenaBattleTierUpRewardPanel => 9,
        GameState.ArenaPanel => Arena.m_arenaData,
        GameState.ArenaGuidePanel => false,
        GameState.ArenaTierInitThisWeekPanel or GameState.ArenaTierLastWeekResultPanel => Season,
        GameState.ArenaChangeModelPanel => new ArenaChangeModelData { data = [(int)Kit.Prague, (int)Kit.Troy] },
        _ => null,
    };
}
