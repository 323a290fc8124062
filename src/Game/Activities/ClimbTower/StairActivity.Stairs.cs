using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The stairs, and how far the player has come.</summary>
public abstract partial class StairActivity
{
    private const int DefaultSeconds = 120;
    private const int DefaultExtraSeconds = 30;

    private readonly StoredInt finishedStair;
    private readonly StoredInt currentStair;
    private readonly StoredInt stairsGivenUp;

    /// <summary>The stairs, the lowest first. Empty when a row of the tables is damaged, which closes the activity.</summary>
    public IReadOnlyList<StairBattleData> StairDatas => field ??= LoadStairs();

    /// <summary>The stair that the player has entered last, from 0; -1 before the first.</summary>
    public int GetCurrentBattleStairIndex() => currentStair.Value;

    /// <summary>The last stair that was won; -1 before the first.</summary>
    public int HadFinishStairIndex() => finishedStair.Value;

    /// <summary>The stair whose levels can be played now; -1 while its card or the way up is due.</summary>
    public int GetPlayableStairIndex() => Math.Max(GetCurrentBattleStairIndex(), 0) is var stair && IsStairFinished(stair) ? -1 : stair;

    public StairBattleData? GetStairDataByIndex(int stairIndex) => StairDatas.ElementAtOrDefault(stairIndex);

    public IReadOnlyList<StairLevelData> GetStairAllLevelDatas(int stairIndex) => GetStairDataByIndex(stairIndex)?.Levels ?? [];

    /// <summary>Enters a stair, and a level of it unless that is -1.</summary>
    public void SetCurrentBattleStair(int stair, int levelId)
    {
        if (stair >= StairDatas.Count) return;
        currentStair.Value = stair;
        GetStairDataByIndex(stair)?.AddLevelBattleCount(levelId);
    }

    /// <summary>The level's place in the present stair; 0 for one that is not in it.</summary>
    public int GetCurrentStairBattleLevelIndex(PuzzleName level) =>
        GetStairDataByIndex(Math.Max(GetCurrentBattleStairIndex(), 0))?.GetLevelIndexById((int)level) ?? 0;

    /// <summary>Which level of the activity it is, from 1; the present one unless another is given.</summary>
    public int GetReportIndex(PuzzleName puzzle = PuzzleName.None) => Math.Max(GetCurrentBattleStairIndex(), 0) * StairBattleData.LevelCount
        + GetCurrentStairBattleLevelIndex(puzzle == PuzzleName.None ? PuzzleManager.Instance.CurrentLevel : puzzle) + 1;

    /// <summary>The seconds in which a level of the present stair has to be built.</summary>
    public int GetLevelTargetTime(PuzzleName level) =>
        GetStairDataByIndex(GetCurrentBattleStairIndex())?.GetTargetFinishLevelTime((int)level) ?? DefaultSeconds;

    /// <summary>The seconds that a revival adds.</summary>
    public int GetAdditionBattleTime() =>
        GetStairDataByIndex(GetCurrentBattleStairIndex())?.GetAdditionalBattleTime() ?? DefaultExtraSeconds;

    public int GetLevelBattleCount(int stairIndex, int levelId) => GetStairDataByIndex(stairIndex)?.GetLevelBattleCount(levelId) ?? 0;

    public bool StairBattleLevelIsFinished(int levelId, int stairIndex) =>
        GetStairDataByIndex(stairIndex)?.BattleLevelIsFinished(levelId) == true;

    public int GetFinishedLevelsInStair(int stairIndex) => GetStairDataByIndex(stairIndex)?.GetFinishLevelCount() ?? 0;

    public bool IsStairFinished(int stairIndex) => GetStairDataByIndex(stairIndex) is { } stair
        && (stairIndex <= HadFinishStairIndex() || stair.GetFinishLevelCount() >= StairBattleData.LevelCount);

    /// <summary>Marks a whole stair as won.</summary>
    public void FinishStair(int stairIndex)
    {
        if (GetStairDataByIndex(stairIndex) is not { } stair) return;
        finishedStair.Value = Math.Max(finishedStair.Value, stairIndex);
        stair.Finish();
        ForgetInterruptedLevels(stair);
        GiveKitWhenFinished();
    }

    /// <summary>Marks a level of the present stair as won, also after the round has ended.</summary>
    public void FinishCurrentStairBattleLevel(PuzzleName level)
    {
        var index = GetCurrentBattleStairIndex();
        if (GetStairDataByIndex(index) is not { } stair) return;
        stair.FinishLevel((int)level);
        if (!stair.IsFinished()) return;

        FinishStair(index);
        FinishKitModels();
        LevelCoins.PayAllUnclaimed();
    }

    /// <summary>Once all stairs are won, the models of the kit that were built in them count as built in the kit, too.</summary>
    internal void FinishKitModels()
    {
        if (!IsFinished()) return;

        var built = StairDatas.SelectMany(stair => stair.Levels).Select(level => (PuzzleName)level.Id);
        foreach (var level in Player.LevelsOf((Kit)GetLevelKitId()).Intersect(built)) InterruptedFinish.Book(level);
    }

    /// <summary>True when the stair is won, and its reward card is still to turn. Only the climb towers have cards.</summary>
    public virtual bool IsCardDue(int stairIndex) => false;

    /// <summary>The way up from the present stair costs no keys.</summary>
    public virtual bool IsWayUpFree => false;

    /// <summary>
    /// Goes up to the next stair; false when the player has still to win this one or to take its reward, or lacks the keys.
    /// </summary>
    public bool MoveUp()
    {
        var stair = Math.Max(GetCurrentBattleStairIndex(), 0);
        var price = IsWayUpFree ? 0 : GetConsumeTicketCount();
        if (stair + 1 >= StairDatas.Count || !IsSettled(stair) || GetHadKeyCount() < price) return false;

        OnMovingUp(stair);
        SetCurrentBattleStair(stair + 1, -1);
        ChangeUpStairKeyCount(-price);
        RecordParticipation();
        App.Current.Get<Settings>().SaveAgainstKill();
        return true;
    }

    /// <summary>Lets the present stair start over, and counts that.</summary>
    public void QuitCurrentStair()
    {
        if (GetStairDataByIndex(GetCurrentBattleStairIndex()) is { } stair)
        {
            stair.QuitStair();
            ForgetInterruptedLevels(stair);
        }

        stairsGivenUp.Value++;
        ResetResurrectionAndTipsCount();
    }

    /// <summary>How many stairs the player has given up.</summary>
    public int GetQuitClimbBattleCount() => stairsGivenUp.Value;

    /// <summary>The stair is won, and its reward taken.</summary>
    private protected virtual bool IsSettled(int stair) => IsStairFinished(stair);

    private protected virtual void OnMovingUp(int from)
    {
    }

    /// <summary>The levels of a stair that is won or given up can't be continued any more.</summary>
    private protected virtual void ForgetInterruptedLevels(StairBattleData stair)
    {
    }

    /// <summary>Brings the stored stairs into line after a kill between two of them.</summary>
    private protected virtual void RepairProgress()
    {
        var won = StairDatas.Select((stair, index) => stair.GetFinishLevelCount() >= StairBattleData.LevelCount ? index : -1)
            .Append(-1).Max();
        var last = Math.Max(HadFinishStairIndex(), won);
        if (last >= 0 && last < StairDatas.Count && (last != HadFinishStairIndex() || !StairDatas[last].IsFinished())) FinishStair(last);
    }

    private IReadOnlyList<StairBattleData> LoadStairs()
    {
        var rows = (Row?.Stairs ?? []).ConvertAll(id => Tables.Stair(id));
        var damaged = rows.FindIndex(row => row is null || row.Levels.Count != StairBattleData.LevelCount
            || row.Seconds.Count != StairBattleData.LevelCount || IsDamaged(row));
        if (damaged < 0) return rows.ConvertAll(row => new StairBattleData(Tables, row!));

        Log.Warning($"{GetType().Name} stays closed, since its stair {damaged + 1} is damaged.");
        return [];
    }

    private protected virtual bool IsDamaged(StairRow row) => false;
}
