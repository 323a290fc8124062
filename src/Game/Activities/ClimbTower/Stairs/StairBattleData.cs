using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One stair: its levels, and the card that the player turned for it.</summary>
public sealed class StairBattleData
{
    /// <summary>Levels of every stair.</summary>
    public const int LevelCount = 3;

    private const int DefaultSeconds = 120;
    private const int FromPattern = -2;

    /// <summary>What the cards with coins or pieces pay, in the order in which they are turned. An account keeps its pattern.</summary>
    private static readonly int[][] patterns = [[1, 1, 1, 1, 1, 2, 2], [1, 1, 1, 1, 2, 1, 2], [1, 1, 1, 2, 2, 1, 1]];

    private readonly StairRow row;
    private readonly StoredInt pattern;
    private readonly StoredInt card;
    private readonly StoredInt cell;
    private readonly string finishKeys;

    internal StairBattleData(StairTables tables, StairRow row)
    {
        this.row = row;
        pattern = new($"{tables.CardKeys}ID_1", fallback: -1);
        card = new($"{tables.CardKeys}ID_{row.Id}", fallback: -1);
        cell = new($"{tables.CardKeys}GetIndex_{row.Id}", fallback: -1);
        finishKeys = StairLevelData.FinishKey(tables, row.Id, "");
        var isLonger = tables.GivesTimeForVideos && CNChannelTools.Instance.IsHardCodeChannel();
        Levels = [.. row.Levels.Zip(row.Seconds, (level, seconds) =>
            new StairLevelData(tables, row.Id, level, isLonger ? seconds * 10 / 8 : seconds))];
    }

    public int Id => row.Id;

    /// <summary>In the order in which they are played.</summary>
    public IReadOnlyList<StairLevelData> Levels { get; }

    /// <summary>The gift of a jigsaw stair: a kind and a value joined by "|".</summary>
    internal string Gift => row.Reward;

    /// <summary>
    /// The table may give a stair other levels than it had when the player began it. What was won of the former ones counts for as many
    /// of the present ones.
    /// </summary>
    internal void KeepFormerWins()
    {
        foreach (var key in UserDataManager.Instance.KeysWith(finishKeys).Except(Levels.Select(level => $"{finishKeys}{level.Id}")))
        {
            var former = new StoredInt(key);
            if (!former.IsSet) continue;
            former.IsSet = false;
            Levels.FirstOrDefault(level => !level.IsFinished)?.IsFinished = true;
        }
    }

    /// <summary>Marks every level as won.</summary>
    public void Finish() => SetAll(true);

    /// <summary>Starts over.</summary>
    public void QuitStair() => SetAll(false);

    public bool IsFinished() => Levels.All(level => level.IsFinished);

    public void FinishLevel(int levelId) => LevelOf(levelId)?.IsFinished = true;

    public bool BattleLevelIsFinished(int levelId) => LevelOf(levelId) is { IsFinished: true };

    /// <summary>0 for a level of another stair, too.</summary>
    public int GetLevelIndexById(int levelId) => Math.Max(Levels.ToList().FindIndex(level => level.Id == levelId), 0);

    public int GetTargetFinishLevelTime(int levelId) => LevelOf(levelId)?.TargetTime ?? DefaultSeconds;

    public void AddLevelBattleCount(int levelId) => LevelOf(levelId)?.BattleCount += 1;

    public int GetLevelBattleCount(int levelId) => LevelOf(levelId)?.BattleCount ?? 0;

    public int GetFinishLevelCount() => Levels.Count(level => level.IsFinished);

    /// <summary>The seconds that a revival adds.</summary>
    public int GetAdditionalBattleTime() => row.ExtraSeconds;

    public int GetRandomTeamId() => row.Board;

    /// <summary>What the card with this number, from 0, pays.</summary>
    public int GetRewardId(int index)
    {
        if (IdList.Number(row.Reward) is not FromPattern and var amount) return amount;
        if (pattern.Value < 1 || pattern.Value > patterns.Length) pattern.Value = App.Current.Rng.Range(1, patterns.Length + 1);
        var amounts = patterns[pattern.Value - 1];
        return amounts[index % amounts.Length];
    }

    /// <summary>The card that was turned for this stair; -1 before.</summary>
    public int GetRewardFragmentID() => card.Value;

    /// <summary>The cell of that card on its board; -1 before.</summary>
    public int GetRewardFragmentGetIndex() => cell.Value;

    public void SetRewardFragmentID(int result, int gridIndex) => (card.Value, cell.Value) = (result, gridIndex);

    private StairLevelData? LevelOf(int levelId) => Levels.FirstOrDefault(level => level.Id == levelId);

    private void SetAll(bool isFinished)
    {
        foreach (var level in Levels) level.IsFinished = isFinished;
    }
}
