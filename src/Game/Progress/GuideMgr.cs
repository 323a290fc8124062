/*
 * Takes the calls of the scripted guides and lets the game go on without showing them. Nothing is
 * stored: modules always count as finished, and finishing or resetting one has no effect.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>Leads new players.</summary>
public sealed class GuideMgr : InnerSingleton<GuideMgr>
{
    [Pending("tutorial")]
    public void ShowCostumeGuide_ForceInUI(
        GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject highLightObj, bool isForceAllStep = false)
    {
    }

    [Pending("tutorial")]
    public void FinishModuleStep(string module, int step, bool onlyLoadLocal = true)
    {
    }

    /// <summary>
    /// True whatever was passed to ForceFinishModule, so callers that wait for a module can
    /// proceed.
    /// </summary>
    [Pending("tutorial")]
    public bool IsModuleFinishAll(string module, bool onlyLoadLocal = true) => true;

    [Pending("tutorial")]
    public void ForceFinishModule(string module, bool value, bool onlyLoadLocal = true)
    {
    }

    [Pending("tutorial")]
    public void Init()
    {
    }

    /// <summary>Shows one step of a forced guide; without a tutorial the step is over at once, unless it is always shown.</summary>
    [Pending("tutorial")]
    public SceneObject? ShowCostumeGuide_ForceInUI(
        GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject highLightObj, Vector3 pos, Vector3 handPos,
        string msg = "", bool isHideHand = false, float autoCloseTime = 1, bool onlyLoadLocal = true, bool isForceAllStep = false,
        float dialogHeigh = 0, bool isTouchScreenClosed = false, bool isPlayAniMes = false, float playAniMesWaitTime = 0.1f,
        bool isOpenHeadImage = false, bool isLightMaskCancel = false, bool isReversalHand = false)
    {
        // The callback runs before this method returns, so the caller has no result yet while it
        // runs. With isForceAllStep it is not invoked, and the result is null either way.
        if (!isForceAllStep) callBack?.Invoke();
        return null;
    }

    [Pending("tutorial")]
    public void ResetDataFromServer()
    {
    }
}
