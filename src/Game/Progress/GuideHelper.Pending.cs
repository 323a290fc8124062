/*
 * Answers for a player to whom no guide is due: no guide counts as finished, none can start, and
 * the methods that would show one return null. The other half of the class relies on these answers
 * when it judges unlock conditions.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

public sealed partial class GuideHelper
{
    /// <summary>
    /// Holds asks this for FinishSomeGuide, so a function with that condition and a number stays
    /// locked.
    /// </summary>
    [Pending("tutorial")]
    public bool IsGuideFinished(GuideIdType guide, bool onlyLoadLocal = false) => false;

    [Pending("tutorial")]
    public Action<GuideIdType>? OnFindOutGuideIdTypeCanShow;

    [Pending("tutorial")]
    public Action<GuideIdType>? OnFindOutUnForceGuideIdTypeCanShow;

    [Pending("tutorial")]
    public Action? OnCharactorListPanelClose;

    /// <summary>
    /// With None, AchievementPanel returns before it points at anything.
    /// </summary>
    [Pending("tutorial")]
    public GuideIdType GetCanShowGuideTypeByScene(GuideAllScene scene, bool onlyLoadLocal = false) => GuideIdType.None;

    [Pending("tutorial")]
    public bool IsCanStartGuide(GuideIdType guideIdType, bool onlyLoadLocal = false) => false;

    /// <summary>
    /// A caller has to accept null, and callBack is not invoked.
    /// </summary>
    [Pending("tutorial")]
    public SceneObject? ShowNewGuideWithRole_ForceInUI(
        UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject highLightObj, Vector3 dialogPos, Vector3 handPos,
        string msg = "", float dialogHeigh = 0) => null;

    [Pending("tutorial")]
    public SceneObject? ShowCostumeGuide_ForceInUI(
        GameState ui, UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject highLightObj, Vector3 pos,
        Vector3 handPos, string msg = "", float autoCloseTime = 1, float dialogHeigh = 0, bool isPlayAniMes = false,
        bool isOpenHeadImage = false, Sprite? headSprite = null, bool isHideHand = false) => null;
}
