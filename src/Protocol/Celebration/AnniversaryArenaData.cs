namespace Brenvale.Protocol;

/// <summary>What the arena, too, tells of its celebration. Times are milliseconds.</summary>
public class AnniversaryArenaData
{
    public int openState;
    public long startTime;
    public long endTime;

    /// <summary>0 once it has ended, also while it is extended.</summary>
    public long resTimes;

    /// <summary>How long the extension can still be bought.</summary>
    public long buyDelayLeftSec;

    /// <summary>What is left of a bought extension.</summary>
    public long actDelayLeftSec;

    /// <summary>The points won by battles.</summary>
    public int arenaScoreTotal;
    public List<AnniverTask> arenaTokenTasks = [];
    public int arenaTaskKitId;
}
