using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>Leads new players.</summary>
public sealed class GuideMgr : InnerSingleton<GuideMgr>
{
    [Pending("tutorial")]
    public void Init()
    {
    }

    /// <summary>Shows one step of a forced guide; without a tutorial the step is over at once.</summary>
    [Pending("tutorial")]
    public SceneObject? ShowCostumeGuide_ForceInUI(
        GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject highLightObj, Vector3 pos, Vector3 handPos,
        string msg = "", bool isHideHand = false, float dialogHeigh = 0, bool isPlayAniMes = false)
    {
        callBack?.Invoke();
        return null;
    }

    [Pending("tutorial")]
    public void ResetDataFromServer()
    {
    }
}
