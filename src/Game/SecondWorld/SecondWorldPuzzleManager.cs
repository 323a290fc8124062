/*
 * Gives callers the surface of a scored level: time, combos, pieces and the burning mode. The
 * methods here change no state; those that return a value give a constant. The events keep no
 * subscribers, and only the two public fields hold what is assigned to them.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.SecondWorld;

/// <summary>The level of the second world that is played.</summary>
public sealed class SecondWorldPuzzleManager : InnerSingleton<SecondWorldPuzzleManager>
{
    [Pending("second world")]
    public void ResetData() { }

    [Pending("second world")]
    public void SWSetStopUpdateTime(float seconds) { }

    /// <summary>Begins the burning mode when the player was quick enough.</summary>
    [Pending("second world")]
    public void CheckIsTriggerBurnMode()
    {
    }

    /// <summary>
    /// Starts as false and changes only when a caller assigns it; nothing in this class reads it.
    /// </summary>
    [Pending("second world")]
    public bool canCombosUpdateTime;

    /// <summary>
    /// Both accessors are empty, so a handler added here is not stored or called, and removing one
    /// has no effect.
    /// </summary>
    [Pending("second world")]
    public event Action? OnTriggerBurnModeAction { add { } remove { } }

    [Pending("second world")]
    public event Action? OnBurnModeEndAction { add { } remove { } }

    /// <summary>
    /// A plain delegate field, unlike the events around it: callers can replace or invoke it, and
    /// it is null until one is assigned.
    /// </summary>
    [Pending("second world")]
    public Action? OnCloseTutorialAction;

    [Pending("second world")]
    public event Action<float>? OnUpdateTimeDelayBufferAction { add { } remove { } }

    [Pending("second world")]
    public event Action<int, SecondWorldComBoType, float, bool, bool>? OnUpdateCombosScoreAction { add { } remove { } }

    /// <summary>Advances the burning clock by one frame.</summary>
    [Pending("second world")]
    public void Update()
    {
    }

    [Pending("second world")]
    public void SWAddComBosCount(float comTime, int iAdd)
    {
    }

    [Pending("second world")]
    public void SWAddPieceCount(int iCount, bool isFinish)
    {
    }

    [Pending("second world")]
    public void SWBackStep()
    {
    }

    [Pending("second world")]
    public void AddUseQuickSplicingCount(int iAdd)
    {
    }

    /// <summary>
    /// The answer is false for every combo type.
    /// </summary>
    [Pending("second world")]
    public bool GetIsGreateGood(SecondWorldComBoType lastType) => false;

    [Pending("second world")]
    public int GetSecondWorldReportState() => 0;

    [Pending("second world")]
    public int GetIsTriggerBurnFalg() => -1;
}
