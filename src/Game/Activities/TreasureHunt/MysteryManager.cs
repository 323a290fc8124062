/*
 * Answers questions about the mystery missions with fixed values: not open, not active, no red
 * point and no guide to show. The methods that would act have empty bodies, so calling them
 * changes nothing.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.TreasureHunt;

/// <summary>The mystery missions, on which characters are sent.</summary>
public sealed class MysteryManager : InnerSingleton<MysteryManager>
{
    /// <summary>
    /// Handlers are dropped on adding, so a subscriber is not called.
    /// </summary>
    [Pending("mystery dispatch")]
    public event Action? OnMysteryFirstGuideFinishAction { add { } remove { } }

    /// <summary>
    /// Unlike the event above, this field keeps what is assigned to it.
    /// </summary>
    [Pending("mystery dispatch")]
    public Action? OnMysteryPanelClosedAction;

    [Pending("mystery dispatch")]
    public bool IsRedPoint() => false;

    [Pending("mystery dispatch")]
    public MysteryOpenState GetMysteryOpenState() => MysteryOpenState.REMOTE_NOTOPNE;

    [Pending("mystery dispatch")]
    public string GetOpenConditionDesc(MysteryOpenState state) => "";

    /// <summary>
    /// The out value is None whenever the answer is false, which is the only answer given.
    /// </summary>
    [Pending("mystery dispatch")]
    public bool IsMysteryGuideCanShowAndGetType(out MysteryGuideType type)
    {
        type = MysteryGuideType.None;
        return false;
    }

    /// <summary>
    /// The step comes back unchanged for every type.
    /// </summary>
    [Pending("mystery dispatch")]
    public int GetMysteryStep(MysteryGuideType type, int step) => step;

    [Pending("mystery dispatch")]
    public void ShowMysteryGuide()
    {
    }

    /// <summary>
    /// The callback is not invoked, so a caller must not wait for it.
    /// </summary>
    [Pending("mystery dispatch")]
    public void ShowMysteryGuideDialog(
        MysteryGuideType type, int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
    }

    [Pending("mystery dispatch")]
    public void Init()
    {
    }

    [Pending("mystery dispatch")]
    public void ChangeMysteryLevelUnlockStatus()
    {
    }

    [Pending("mystery dispatch")]
    public bool IsActived() => false;

    [Pending("mystery dispatch")]
    public int GetMysteryLevelType() => 0;
}
