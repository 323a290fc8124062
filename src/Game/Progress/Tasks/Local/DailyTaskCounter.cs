/*
 * Each count adds one to the number saved in the node, whatever activity is named, and stops at
 * the row's target.
 */
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Progress;

/// <summary>Counts used tips or finished models up to a target.</summary>
public sealed class DailyTaskCounter(TaskSystem_Daily row, DailyTaskDataModule.Node node) : BaseDailyTaskData(row, node)
{
    private int Target => Parameter(0);

    /// <summary>
    /// A target of 0 or less reads as full, which also avoids a division by zero.
    /// </summary>
    public override float GetProgress() => Target > 0 ? (float)Count / Target : 1;

    public override string GetProgressTxt() => $"<color=#e259ff>{Count}</color>/{Target}";

    protected override bool OnIsOpen() => true;

    protected override bool OnIsCanReceive() => Count >= Target;

    protected override void Advance(int activity) => Count = Math.Min(Count + 1, Target);
}
