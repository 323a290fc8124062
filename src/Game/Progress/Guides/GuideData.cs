/*
 * Tracks the steps of a module in memory and its end as one stored flag. The constructor fills the
 * steps from the store, FinishStep marks them one at a time and saves the flag at the end, and
 * ForceFinish sets steps and flag together. The modules of StoresEachStep also store the last
 * finished step and resume after it.
 */
using Brenvale.Game.Kits;

namespace Brenvale.Game.Progress;

/// <summary>The steps of one guide module. Only its end is stored, so a half-done module starts again after a restart.</summary>
public sealed class GuideData
{
    private readonly string module;
    private readonly int endStep;
    private readonly bool[] stepStatus;

    /// <param name="endStep">The number of steps after which the module counts as finished; 0 for all of them.</param>
    public GuideData(string module, int endStep, int maxStep)
    {
        (this.module, this.endStep) = (module, endStep);
        // The highest step already done: -1 marks none, a stored 2 marks steps 0 to 2, and maxStep
        // covers the whole array.
        var lastDone = StoresEachStep ? Store.GetInt(StepKey, -1, KeyStore.Account) : IsFinishAll(true) ? maxStep : -1;
        stepStatus = [.. Enumerable.Range(0, maxStep).Select(step => step <= lastDone)];
    }

    public string Module => module;

    private static UserDataManager Store => UserDataManager.Instance;

    private bool StoresEachStep => module is GuideModuleKeys.MysteryLevel or GuideModuleKeys.MysteryStar or GuideModuleKeys.MysteryAll;

    private string StepKey => module + "_step";

    public bool IsFinishAll(bool onlyLoadLocal) => Store.GetBoolean(module, false, Place(onlyLoadLocal));

    public bool IsFinishStep(int step)
    {
        // Before the end, the account flag alone is enough, even if the step was not marked in
        // this object.
        if (HasStep(step)) return stepStatus[step] || (!IsAfterEnd(step) && IsFinishAll(true));

        U2Utils.DebugLog("引导step异常  /" + step);
        return false;
    }

    public void FinishStep(int step, bool onlyLoadLocal)
    {
        if (!HasStep(step)) return;

        if (StoresEachStep) Store.SetInt(StepKey, step, KeyStore.Account);
        stepStatus[step] = true;
        // With endStep 3 of 5 steps, finishing step 2 saves the module, because step 3 is already
        // past the end.
        if (!HasStep(step + 1) || IsAfterEnd(step + 1)) Save(true, onlyLoadLocal);
    }

    /// <summary>Finishes all steps, or with false resets the module.</summary>
    public void ForceFinish(bool value, bool onlyLoadLocal)
    {
        Array.Fill(stepStatus, value);
        Save(value, onlyLoadLocal);
    }

    private static KeyStore Place(bool onlyLoadLocal) => onlyLoadLocal ? KeyStore.Account : KeyStore.Synced;

    private bool HasStep(int step) => step >= 0 && step < stepStatus.Length;

    private bool IsAfterEnd(int step) => endStep > 0 && step >= endStep;

    private void Save(bool isFinished, bool onlyLoadLocal)
    {
        // Has to come before the write: the event is sent only when the flag in that store changes
        // from unfinished to finished.
        if (isFinished && !IsFinishAll(onlyLoadLocal) && GuideHelper.Instance.GetGuideIdWithKey(module) is > 0 and var id)
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_guide, id, 1);
        Store.SetBoolean(module, isFinished, Place(onlyLoadLocal));
    }
}
