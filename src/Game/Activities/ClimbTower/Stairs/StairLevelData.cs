namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>One level of a stair. What the player has done with it is read from the save and written to it at once.</summary>
public sealed class StairLevelData
{
    private readonly StoredInt isFinished;
    private readonly StoredInt battleCount;
    private readonly StoredInt isUnlocked;

    internal StairLevelData(StairTables tables, int stairId, int levelId, int targetTime)
    {
        (Id, TargetTime) = (levelId, targetTime);
        isFinished = new(FinishKey(tables, stairId, $"{levelId}"));
        battleCount = new($"{tables.LevelKeys}BattleCount_{stairId}_{levelId}");
        isUnlocked = new($"climbTowercurrLevelIsUnLockState_{stairId}_{levelId}", fallback: 1);
    }

    internal static string FinishKey(StairTables tables, int stairId, string level) => $"{tables.LevelKeys}FinishKey_{stairId}_{level}";

    /// <summary>A <see cref="PuzzleName"/>, or a jigsaw.</summary>
    public int Id { get; }

    /// <summary>The seconds in which it has to be built.</summary>
    public int TargetTime { get; }

    public bool IsFinished
    {
        get => isFinished.IsSet;
        set => isFinished.IsSet = value;
    }

    /// <summary>How often it was entered.</summary>
    public int BattleCount
    {
        get => battleCount.Value;
        set => battleCount.Value = value;
    }

    /// <summary>False for a jigsaw that costs a video.</summary>
    public bool IsUnlocked
    {
        get => isUnlocked.IsSet;
        set => isUnlocked.IsSet = value;
    }
}
