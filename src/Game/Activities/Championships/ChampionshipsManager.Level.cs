using Brenvale.Game.Characters;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The model that is played for points.</summary>
public sealed partial class ChampionshipsManager
{
    private const int PackComboChance = 10, PackDoubleChance = 20;

    private readonly AccountLocal<ChampionshipsChallengeLevelData?> level = new();

    /// <summary>How the model that was started last is scored.</summary>
    public ChampionshipsChallengeLevelData? Level => level.Value;

    /// <summary>The prop that is used in the level can be used now; it works once a level.</summary>
    public bool IsCanUseProp { get; set; } = true;

    /// <summary>By what the model weighs characters.</summary>
    public CharacterTerms Terms => new(
        LevelNo2.ReadShares(Level?.roleAddition ?? ""), CharacterScore.Garden(Level?.treeAddition ?? 0, Level?.levelScore ?? 0))
    {
        Guard = GetCharacterGuardAdd(),
        Favoured = Data is { } known ? ((CharacterConstellation)known.astrologyAddIndex, known.astrologyAdd) : null,
    };

    public int GetBuyPriceByGoodId(int goodsId) => Level?.buyGoodPriceList.Find(price => price.goodsId == goodsId)?.buyPrice ?? 0;

    /// <summary>Asks to play a model. The reply says how it is scored.</summary>
    public void StartChallengeLevelRequest(PuzzleName model, Action<NetReply<ChampionshipsChallengeLevelData>> onReply) =>
        Send<ChampionshipsChallengeLevelData>(
            NetMessageId.CHAMPSHIP_CHALLENGE_LEVEL, new ChampionshipsLevelReq(ActivityId, (int)model),
            started => level.Value = started, onReply);

    /// <summary>Opens the level with the best character and some props. The player comes back to the tab.</summary>
    /// <param name="character">0 for a player whose characters can't come.</param>
    public void Play(int character, IEnumerable<GoodsType> props)
    {
        if (Level is not { } started) return;

        var (world, play, hasPack) = (SecondWorldManager.Instance, SecondWorldPuzzleManager.Instance, Data is { buySaleGiftFlag: 1 });
        world.SetUpCharacterList(character > 0 ? [character] : []);
        play.Buffs.Take(props);
        play.Buffs.UpgradeRate = started.effectCount + (hasPack ? PackComboChance : 0);
        play.Buffs.DoubleRate = started.doubleScoreCount + (hasPack ? PackDoubleChance : 0);
        IsCanUseProp = true;
        play.StartPuzzle((PuzzleName)started.levelId, ChampionshipPlay.Instance);
    }

    /// <summary>Reports the finished model. Placements that counted double are told twice.</summary>
    public void UploadChallengeResultData(Action<NetReply<ChampionshipsChallengeLevelFinishData>> onReply)
    {
        var play = SecondWorldPuzzleManager.Instance;
        var report = new ChampionshipsReqChallengeLevelReq
        {
            activityId = ActivityId,
            levelId = (int)PuzzleManager.Instance.CurrentLevel,
            name = Player.GetPlayerName(),
            avatar = $"{Player.GetPlayerIcon()}",
            avatarFrame = $"{Player.GetPlayerIconBg(IsVip)}",
            costItemIdList = [.. play.Buffs.Items.Select(prop => (int)prop)],
        };
        SecondWorldManager.Instance.Fill(
            report,
            [.. play.GetNormalCombosCount().Zip(play.GetNormalCombosDoubleCount(), (all, doubled) => all + doubled)],
            [.. play.GetBurnCombosCount().Zip(play.GetBurnCombosDoubleCount(), (all, doubled) => all + doubled)]);
        Send<ChampionshipsChallengeLevelFinishData>(NetMessageId.CHAMPSHIP_CHALLENGE_RESULT, report, result =>
        {
            Data?.champShipModel = result.champShipModel;
            ChampionshipReports.Played(result, this);
        }, onReply);
    }
}
