using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Tasks that the device counts by itself, one for each row of <see cref="TaskSystem_Daily"/>. No screen shows them.</summary>
public sealed class DailyTaskDataModule : InnerSingleton<DailyTaskDataModule>
{
    private const string StoreKey = "DailyTaskData";

    private readonly Dictionary<int, BaseDailyTaskData> baseTaskDatas = [];
    private Data data = new();
    private TimeData? timeData;

    public BaseDailyTaskData? GetTaskData(int id) => baseTaskDatas.GetValueOrDefault(id);

    /// <param name="checkMutually">Of each exclusive group, only the open task of the greatest weight is given.</param>
    public Dictionary<int, BaseDailyTaskData> GetTaskDatas(bool checkMutually) => baseTaskDatas.Values
        .GroupBy(task => checkMutually ? task.LocalTableData.MutuallyExclusive : 0)
        .SelectMany(group => group.Key == 0
            ? group
            : group.Where(task => task.NodeData.m_isOpen).OrderByDescending(task => task.LocalTableData.Weights).Take(1))
        .ToDictionary(task => task.LocalTableData.Id);

    /// <summary>The server time of the day that the record belongs to.</summary>
    public DateTime? GetLastServerTime() => DateTime.TryParse(data.m_time, CultureInfo.InvariantCulture, out var time) ? time : null;

    public void SetTime(TimeData time) => timeData = time;

    public void Refresh() => OnRefreshData(LocalModelManager.Instance.TaskSystem_Daily.GetAllBeans());

    /// <summary>Moves the tasks of a kind on.</summary>
    /// <param name="activity">The activity that was joined or finished.</param>
    public void Count(DailyTaskType kind, DailyTaskActivityType activity = DailyTaskActivityType.None)
    {
        foreach (var task in baseTaskDatas.Values.Where(task => task.Kind == kind)) task.OnCounted((int)activity);
        OnSaveData();
    }

    /// <summary>A record of a clock that was ahead counts as today's.</summary>
    public static bool IsFarAhead(DateTime? record, DateTime now) => record - now > TimeSpan.FromDays(1);

    /// <summary>Reads the record and builds the tasks again; on a new day they start from nothing.</summary>
    public void OnRefreshData(IEnumerable<TaskSystem_Daily> rows)
    {
        data = Json.TryRead<Data>(UserDataManager.Instance.GetString(StoreKey), out var stored) ? stored : new();
        if (timeData is { IsServerTime: true, Time: var now } && GetLastServerTime()?.Date != now.Date)
        {
            if (GetLastServerTime() is { } last && !IsFarAhead(last, now)) data.m_nodes.Clear();
            data.m_time = now.ToString(CultureInfo.InvariantCulture);
        }

        baseTaskDatas.Clear();
        foreach (var row in rows) AddTask(row);
        OnSaveData();
    }

    private void AddTask(TaskSystem_Daily row)
    {
        var node = data.m_nodes.FindLast(saved => saved.m_id == row.Id) ?? new Node { m_id = row.Id };
        if (DailyTaskDataFactory.Create(row, node, this) is not { } task) return;

        if (!data.m_nodes.Contains(node)) data.m_nodes.Add(node);
        task.OnStart();
        baseTaskDatas[row.Id] = task;
    }

    private void OnSaveData()
    {
        if (baseTaskDatas.Count > 0) UserDataManager.Instance.SetString(StoreKey, Json.Write(data));
    }

    /// <summary>The time by which the module tells days apart.</summary>
    public sealed record TimeData(DateTime Time, bool IsServerTime);

    /// <summary>The saved state of one task.</summary>
    public sealed class Node
    {
        public int m_id;
        public bool m_isOpen;
        public bool m_isCanReceive;
        public bool m_isFinished;
        public string m_parameter = "";
    }

    private sealed class Data
    {
        public string m_time = "";
        public List<Node> m_nodes = [];
    }
}
