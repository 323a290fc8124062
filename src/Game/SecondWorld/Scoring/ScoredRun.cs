using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The placements of one scored level: grades, streak and points. An undone placement takes back its own.</summary>
internal sealed class ScoredRun(ScoreBuffs buffs)
{
    // Indexed by SecondWorldComBoType, in seconds.
    private readonly float[] limits = [0, float.MaxValue, 3.5f, 2.5f, 1.7f];
    private readonly GradeCounts counts = new();
    private readonly GradeCounts doubled = new();
    private readonly List<ScoreRecord> records = [];

    public GradeCounts Counts => counts;

    public GradeCounts Doubled => doubled;

    /// <summary>The pieces of the level.</summary>
    public int Pieces { get; set; }

    /// <summary>Placements in a row that were better than good.</summary>
    public int Streak { get; private set; }

    /// <summary>Placements that a buff raised to a super combo.</summary>
    public int Upgrades => records.Count(record => record.IsChangeSuper);

    public int Points => Sum(record => record.TotalScore);

    public int BuffPoints => Sum(record => record.DoubleScore + record.ChangeSuperScore);

    private int PiecesLeft => Pieces - records.Count;

    /// <param name="seconds">The time since the placement before.</param>
    /// <param name="baseScore">What a plain placement earns.</param>
    public ScoreRecord Add(float seconds, bool isBurning, float baseScore)
    {
        var grade = seconds > 0 ? GradeCounts.Grade(seconds, limits) : (int)SecondWorldComBoType.None;
        var left = PiecesLeft - 1;
        var isUpgraded = grade == (int)SecondWorldComBoType.Good && buffs.Upgrades(left, Pieces);
        if (isUpgraded) grade = (int)SecondWorldComBoType.SuperCombo;
        var isDoubled = grade > 0 && buffs.Doubles(left, Pieces);

        var plain = baseScore * (isBurning ? PlacementScore.Burning : 1);
        var points = plain * PlacementScore.Factors[grade];
        var gain = isUpgraded ? points - plain : 0;
        var record = new ScoreRecord(
            (SecondWorldComBoType)grade, isBurning, isDoubled ? points * 2 : points, isDoubled ? points : 0, gain, isDoubled, isUpgraded);
        records.Add(record);
        Count(record, 1);
        Streak = grade > (int)SecondWorldComBoType.Good ? Streak + 1 : grade == 0 ? Streak : 0;
        return record;
    }

    /// <summary>Takes back the last placement; false when there is none. A slow one that ended a streak does not bring it back.</summary>
    public bool Undo()
    {
        if (records.Count == 0) return false;
        var last = records[^1];
        records.RemoveAt(records.Count - 1);
        Count(last, -1);
        if (last.Grade > SecondWorldComBoType.Good && Streak > 0) Streak--;
        return true;
    }

    public void Clear()
    {
        records.Clear();
        counts.Clear();
        doubled.Clear();
        Streak = 0;
    }

    private void Count(ScoreRecord record, int count)
    {
        if (record.Grade == SecondWorldComBoType.None) return;
        counts.Add((int)record.Grade, record.IsBurning, count);
        if (record.IsDouble) doubled.Add((int)record.Grade, record.IsBurning, count);
    }

    private int Sum(Func<ScoreRecord, float> points) => (int)MathF.Ceiling(records.Aggregate(0f, (sum, record) => sum + points(record)));
}
