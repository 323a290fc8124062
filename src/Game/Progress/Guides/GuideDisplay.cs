using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>The ways to show a step of a module. A step that is done is not shown, unless <c>isForceAllStep</c> asks for it.</summary>
public static class GuideDisplay
{
    extension(GuideMgr guides)
    {
        /// <summary>Opens a guide panel for the step and gives its object; none for a step that is done.</summary>
        public SceneObject? Show(GameState ui, UIGroup group, GuideStep step, bool isForceAllStep = false)
        {
            if (!isForceAllStep && guides.IsModuleFinishStep(step.Module, step.Number)) return null;

            var panel = UIManager.Instance.ShowUI(ui, group);
            panel?.Get<GuideForcePanel>()?.Init(ui, step);
            return panel;
        }

        public void ShowCostumeGuide_ForceInUI(
            GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject? highLightObj, string msg = "",
            bool isCanCancel = false, bool isHideHand = false, bool isAutoClose = false, float autoCloseTime = 1, bool onlyLoadLocal = true,
            bool isForceAllStep = false, float dialogHeigh = 0) => guides.ShowCostumeGuide_ForceInUI(
                ui, group, module, step, callBack, highLightObj, Vector3.Zero, msg, isCanCancel, isHideHand, isAutoClose, autoCloseTime,
                onlyLoadLocal, isForceAllStep, dialogHeigh);

        public void ShowCostumeGuide_ForceInUI(
            GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject? highLightObj, Vector3 pos, string msg = "",
            bool isCanCancel = false, bool isHideHand = false, bool isAutoClose = false, float autoCloseTime = 1, bool onlyLoadLocal = true,
            bool isForceAllStep = false, float dialogHeigh = 0, bool isOpenHeadImage = false) => guides.ShowCostumeGuide_ForceInUI(
                ui, group, module, step, callBack, highLightObj, pos, Vector3.Zero, msg, isCanCancel, isHideHand, isAutoClose,
                autoCloseTime, onlyLoadLocal, isForceAllStep, dialogHeigh, isOpenHeadImage: isOpenHeadImage);

        public SceneObject? ShowCostumeGuide_ForceInUI(
            GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject? highLightObj, Vector3 pos, Vector3 handPos,
            string msg = "", bool isCanCancel = false, bool isHideHand = false, bool isAutoClose = false, float autoCloseTime = 1,
            bool onlyLoadLocal = true, bool isForceAllStep = false, float dialogHeigh = 0, bool isTouchScreenClosed = false,
            bool isPlayAniMes = false, float playAniMesWaitTime = 0.1f, bool isOpenHeadImage = false, bool isLightMaskCancel = true,
            bool isReversalHand = false, bool isChangeZorder = false, Sprite? headSprite = null) =>
            guides.Show(ui, group, new GuideStep(module, step, callBack)
            {
                Target = highLightObj,
                Message = msg,
                DialogPosition = pos,
                DialogHeight = dialogHeigh,
                TypingInterval = isPlayAniMes ? playAniMesWaitTime : 0,
                ShowsHead = isOpenHeadImage,
                HeadSprite = headSprite,
                HandPosition = handPos,
                HidesHand = isHideHand,
                MirrorsHand = isReversalHand,
                CompletesOnTarget = isLightMaskCancel,
                CompletesOnAnyTouch = isCanCancel || (!isAutoClose && (isHideHand || isTouchScreenClosed)),
                ClosesAfter = isAutoClose ? autoCloseTime : null,
                OnlyLoadLocal = onlyLoadLocal,
                IsInFront = isChangeZorder,
            }, isForceAllStep);

        public SceneObject? ShowMutiHandGuide_ForceInUI(
            GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject? highLightObj, Vector3 pos,
            List<Vector3> handPosList, string msg = "", bool isCanCancel = false, bool onlyLoadLocal = true, bool isForceAllStep = false,
            float dialogHeigh = 0, bool isPlayAniMes = false, float playAniMesWaitTime = 0.1f, bool isOpenHeadImage = false) =>
            guides.Show(ui, group, new GuideStep(module, step, callBack)
            {
                Target = handPosList.Count == 0 ? highLightObj : null,
                Message = msg,
                DialogPosition = pos,
                DialogHeight = dialogHeigh,
                TypingInterval = isPlayAniMes ? playAniMesWaitTime : 0,
                ShowsHead = isOpenHeadImage,
                HandCycle = [.. handPosList],
                CompletesOnTarget = false,
                CompletesOnAnyTouch = isCanCancel,
                OnlyLoadLocal = onlyLoadLocal,
            }, isForceAllStep);

        /// <summary>A hand and a message over a screen that stays usable; shown even when the step is done.</summary>
        public SceneObject? ShowCostumeGuide_UnForceInUI(
            GameState ui, UIGroup group, string module, int step, Action? callBack, SceneObject? highLightObj, string msg = "",
            bool onlyLoadLocal = false, float dialogHeigh = 20) =>
            guides.Show(ui, group, new GuideStep(module, step, callBack)
            {
                Target = highLightObj,
                Message = msg,
                DialogHeight = dialogHeigh,
                IsUnforced = true,
                HidesShade = true,
                LetsTouchesThrough = true,
                OnlyLoadLocal = onlyLoadLocal,
            }, isForceAllStep: true);

        public void ShowCostumeGuide_ForceInWorld(
            GameState ui, string module, int step, Action? callBack, Vector3 worldPos, Vector2 size, Sprite? worldGuideSprite = null,
            string msg = "", bool isCanCancel = false) =>
            guides.Show(ui, UIGroup.FIRST, new GuideStep(module, step, callBack)
            {
                WorldTarget = (worldPos, size),
                TargetSprite = worldGuideSprite,
                Message = msg,
                CompletesOnAnyTouch = isCanCancel,
            });

        /// <summary>A hint that any touch dismisses.</summary>
        /// <param name="handPos">In the world.</param>
        public void ShowCostumeGuide_Unforce(
            GameState ui, string module, int step, Action? callBack, bool isTouchCross = false, Vector3 handPos = default, string msg = "",
            SceneObject? highLightObj = null) =>
            guides.Show(ui, UIGroup.FIRST, new GuideStep(module, step, callBack)
            {
                Target = highLightObj,
                Message = msg,
                HandPosition = handPos == default ? default : UIManager.Instance.uiCanvasList[0].Owner.PointToLocal(handPos),
                LetsTouchesThrough = isTouchCross,
                CompletesOnAnyTouch = true,
            });

        /// <summary>A hint that completes itself after a delay.</summary>
        public void ShowCostumeGuide_Delay(
            GameState ui, string module, int step, Action? callBack, float delay, bool isTouchCross = false, string msg = "",
            bool isHideBg = false) =>
            guides.Show(ui, UIGroup.FIRST, new GuideStep(module, step, callBack)
            {
                Message = msg,
                HidesShade = isHideBg,
                LetsTouchesThrough = isTouchCross,
                CompletesOnAnyTouch = isTouchCross,
                ClosesAfter = delay,
                CompletesOnTimeout = true,
            });
    }
}
