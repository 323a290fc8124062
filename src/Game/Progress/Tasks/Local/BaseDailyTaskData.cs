using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>A device-side task: a row of its table and the saved node that holds its progress.</summary>
public abstract class BaseDailyTaskData(TaskSystem_Daily row, DailyTaskDataModule.Node node)
{
    public TaskSystem_Daily LocalTableData => row;

    public DailyTaskDataModule.Node NodeData => node;

    public DailyTaskType Kind => (DailyTaskType)row.TypeID;

    protected int Count
    {
        get => Number(node.m_parameter);
        set => node.m_parameter = $"{value}";
    }

    public virtual float GetProgress() => Count;

    public virtual string GetProgressTxt() => "";

    public void OnStart() => (node.m_isOpen, node.m_isCanReceive) = (OnIsOpen(), OnIsCanReceive());

    public void OnCounted(int activity)
    {
        Advance(activity);
        node.m_isCanReceive = OnIsCanReceive();
    }

    protected static int Number(string? text) => int.TryParse(text, out var number) ? number : 0;

    /// <summary>One of the comma-separated numbers of the row's parameter.</summary>
    protected int Parameter(int index) => Number(row.TypeParameter?.Split(',').ElementAtOrDefault(index));

    protected abstract bool OnIsOpen();

    protected abstract bool OnIsCanReceive();

    protected abstract void Advance(int activity);
}
