using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The scored level in a cell. The scores of all attempts add up to its goal.</summary>
internal sealed class TreasureHuntChallenge
{
    private const int Slots = 3, OwnShare = 100;

    private readonly TreasureHunt hunt;
    private readonly TreasureHuntCaseData cell;
    private readonly LevelConfig_Level level;

    private TreasureHuntChallenge(TreasureHunt hunt, TreasureHuntCaseData cell, LevelConfig_Level level) =>
        (this.hunt, this.cell, this.level) = (hunt, cell, level);

    private TreasureHuntState State => hunt.State;

    private int Score => State.Scores.GetValueOrDefault(cell.pos);

    private int Goal => level.PieceNum * hunt.Rules.GoalPerPiece * State.Floor;

    private int Property => TreasureHuntFloor.PropertyOf(level);

    private int Bonus => GardenBonus.Of(hunt.Player, Property).Percent;

    private List<CBagItem> Energy => [hunt.Player.Goods.Total(HuntGoods.Energy)];

    /// <summary>Null when the cell has no open challenge.</summary>
    public static TreasureHuntChallenge? Find(TreasureHunt hunt, int pos) =>
        hunt.Board[pos] is { type: TreasureHuntGridType.ChallengeLevel, state: TreasureHuntGridStatus.OpenedNotFinish } cell
        && hunt.Player.Tables.Rows<LevelConfig_Level>().Find(row => row.Id == cell.rewardId) is { } level
            ? new(hunt, cell, level)
            : null;

    public Reply<TreasureHuntChallengeLevelData> Describe() => new TreasureHuntChallengeLevelData
    {
        levelId = level.Id,
        totalScore = Score,
        operateScore = hunt.Buildings.GetValueOrDefault(level.Id),
        levelScore = CharacterScore.GardenBase,
        goalScore = Goal,
        firstFight = State.Scores.ContainsKey(cell.pos) ? 1 : 0,
        gardenBonus = Bonus,
        characterMainProperty = Property,
        changeItemList = Energy,
    };

    /// <summary>Starts an attempt: the first one is free.</summary>
    public Reply<TreasureHuntCostPowerData> Start()
    {
        var isPaid = Begin();
        return new(isPaid ? NetWorkErrorCode.OK : NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, new()
        {
            openState = (int)ActivityOpenStateEnum.Started,
            changeItemList = Energy,
        });
    }

    /// <summary>Scores the started attempt, or starts another one; one that is skipped is scored at once.</summary>
    public Reply<TreasureHuntChallengeLevelFinishData> Book(TreasureHuntReqChallengeLevel request)
    {
        var (isSkipped, isNew) = (request.fastSplicing == 1, request.isNeedPower == 1);
        if (isNew && !Begin()) return new(NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH, Describe(Score, []));
        if (isNew && !isSkipped) return Describe(Score, []);

        var garden = CharacterScore.Garden(Bonus);
        var team = new CharacterTeam($"{Property},{OwnShare}", Slots, garden).ScoreOf(hunt.Player, request.fightList);
        var placements = new Placements(request);
        if (State.Attempt != cell.pos || team is null || !placements.ArePossible(level.PieceNum)
            || (isSkipped && !hunt.Buildings.ContainsKey(level.Id)))
        {
            return NetWorkErrorCode.INVALID_PARAM;
        }

        if (!isSkipped)
        {
            hunt.Buildings.Note(level.Id, level.PieceNum, placements.Factors);
            hunt.Player.Did(PlayerAct.FinishModel, subject: level.Id);
        }

        var factors = isSkipped ? hunt.Buildings.Repeat(level.Id, level.PieceNum) : placements.Factors;
        return Add(BestBuildings.ScoreOf(team.Value, factors, Goal - Score));
    }

    private bool Begin()
    {
        if (State.Scores.ContainsKey(cell.pos) && !hunt.PayEnergy()) return false;

        State.Scores.TryAdd(cell.pos, 0);
        State.Attempt = cell.pos;
        return true;
    }

    private TreasureHuntChallengeLevelFinishData Add(int score)
    {
        var before = Score;
        State.Attempt = null;
        State.Scores[cell.pos] = before + score;
        if (Score < Goal) return Describe(before, []);

        List<TreasureHuntCaseUpdateData> changes =
            [.. hunt.Board.Release(cell.pos), new(cell.pos, TreasureHuntGridStatus.OpenedAndFinished)];
        hunt.Board.Apply(changes);
        return Describe(before, changes);
    }

    private TreasureHuntChallengeLevelFinishData Describe(int before, List<TreasureHuntCaseUpdateData> changes) => new()
    {
        levelId = level.Id,
        totalScore = Score,
        preScore = before,
        goalScore = Goal,
        operateScore = hunt.Buildings.GetValueOrDefault(level.Id),
        changeItemList = Energy,
        caseDataList = changes,
        openState = (int)ActivityOpenStateEnum.Started,
    };
}
