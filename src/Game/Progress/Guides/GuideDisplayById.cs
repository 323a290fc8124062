/*
 * Lets callers show a guide step by id, while the guide table supplies the module key and, for
 * steps in the UI, the choice between forced and unforced. The first method only fills in defaults
 * and calls the longer overload, as does the one with the guide character. That overload and the
 * one with several hands look up the row and pass the step on to GuideMgr. The method for the
 * world skips the choice and looks up only the key.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Progress;

/// <summary>Shows a step by its guide's id: forced or unforced, as the guide's row says.</summary>
public static class GuideDisplayById
{
    /// <summary>
    /// Default wait between typed characters. GuideDialog shortens an interval so that a message
    /// takes about a second at most: 0.03 holds up to 33 characters, and longer ones are typed
    /// faster.
    /// </summary>
    private const float TypingInterval = 0.03f;

    private static GuideMgr Guides => GuideMgr.Instance;

    extension(GuideHelper helper)
    {
        // For callers that need no positions: both are passed as zero, and the panel's object is
        // not returned. The given state is used only for a forced guide; an unforced one opens in
        // the usual guide panel.
        public void ShowCostumeGuide_ForceInUI(
            GameState ui, UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject? highLightObj, string msg = "",
            bool isCanCancel = false, bool isHideHand = false, bool isAutoClose = false, float autoCloseTime = 1,
            bool onlyLoadLocal = false, float dialogHeigh = 0, bool isForceAllStep = true) => helper.ShowCostumeGuide_ForceInUI(
                helper.GetIsForceGuide(guideType) ? ui : GameState.GuideForcePanel, group, guideType, step, callBack, highLightObj,
                Vector3.Zero, Vector3.Zero, msg, isCanCancel, isHideHand, isAutoClose, autoCloseTime, onlyLoadLocal, dialogHeigh,
                isForceAllStep: isForceAllStep);

        public SceneObject? ShowCostumeGuide_ForceInUI(
            GameState ui, UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject? highLightObj, Vector3 pos,
            Vector3 handPos, string msg = "", bool isCanCancel = false, bool isHideHand = false, bool isAutoClose = false,
            float autoCloseTime = 1, bool onlyLoadLocal = false, float dialogHeigh = 0, bool isTouchScreenClosed = false,
            bool isPlayAniMes = false, float playAniMesWaitTime = TypingInterval, bool isOpenHeadImage = false,
            bool isLightMaskCancel = true, bool isReversalHand = false, bool isForceAllStep = true, Sprite? headSprite = null,
            bool isChangeZorder = false)
        {
            // A guide without a row gets an empty key and counts as unforced, so it takes the
            // second branch below.
            var key = helper.GetGuideKeyByType(guideType);
            // The unforced call takes only the message, the store choice and the height.
            // Positions, cancelling, automatic closing, typing and the head are dropped there, so
            // changing those arguments has no effect on an unforced guide.
            return helper.GetIsForceGuide(guideType)
                ? Guides.ShowCostumeGuide_ForceInUI(
                    ui, group, key, step, callBack, highLightObj, pos, handPos, msg, isCanCancel, isHideHand, isAutoClose, autoCloseTime,
                    onlyLoadLocal, isForceAllStep, dialogHeigh, isTouchScreenClosed, isPlayAniMes, playAniMesWaitTime, isOpenHeadImage,
                    isLightMaskCancel, isReversalHand, isChangeZorder, headSprite)
                : Guides.ShowCostumeGuide_UnForceInUI(ui, group, key, step, callBack, highLightObj, msg, onlyLoadLocal, dialogHeigh);
        }

        /// <summary>The guide character speaks. Without the hand, a tap anywhere goes on.</summary>
        public SceneObject? ShowNewGuideWithRole_ForceInUI(
            UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject? highLightObj, Vector3 dialogPos, Vector3 handPos,
            string msg = "", bool isHideHand = false, float dialogHeigh = GuideMgr.dialogH, bool onlyLoadLocal = false,
            bool isForceAllStep = true, bool isReversalHand = false, bool isChangeZorder = false) => helper.ShowCostumeGuide_ForceInUI(
                GameState.GuideForcePanel, group, guideType, step, callBack, highLightObj, dialogPos, handPos, msg, isHideHand: isHideHand,
                onlyLoadLocal: onlyLoadLocal, dialogHeigh: dialogHeigh, isPlayAniMes: true, isOpenHeadImage: true,
                isReversalHand: isReversalHand, isForceAllStep: isForceAllStep, isChangeZorder: isChangeZorder);

        // Takes one position for each hand, but only a forced guide uses the list. This method
        // always opens the usual guide panel, and its typing, off by default, waits 0.02 instead
        // of the class's default.
        public SceneObject? ShowNewGuideWithMutiHand_ForceInUI(
            UIGroup group, GuideIdType guideType, int step, Action? callBack, SceneObject? highLightObj, Vector3 dialogPos,
            List<Vector3> handPosList, string msg = "", float dialogHeigh = GuideMgr.dialogH, bool onlyLoadLocal = false,
            bool isCanCancel = false, bool isPlayAniMes = false, float playAniMesWaitTime = 0.02f, bool isOpenHeadImage = false)
        {
            var (ui, key) = (GameState.GuideForcePanel, helper.GetGuideKeyByType(guideType));
            return helper.GetIsForceGuide(guideType)
                ? Guides.ShowMutiHandGuide_ForceInUI(
                    ui, group, key, step, callBack, highLightObj, dialogPos, handPosList, msg, isCanCancel, onlyLoadLocal, true,
                    dialogHeigh, isPlayAniMes, playAniMesWaitTime, isOpenHeadImage)
                : Guides.ShowCostumeGuide_UnForceInUI(ui, group, key, step, callBack, highLightObj, msg, onlyLoadLocal, dialogHeigh);
        }

        // Points at a place in the world by position and size instead of at an object. IsForce is
        // not consulted, so the same call is made whatever the row says.
        public void ShowCostumeGuide_ForceInWorld(
            GameState ui, GuideIdType guideType, int step, Action? callBack, Vector3 worldPos, Vector2 size,
            Sprite? worldGuideSprite = null, string msg = "", bool isCanCancel = false) => Guides.ShowCostumeGuide_ForceInWorld(
                ui, helper.GetGuideKeyByType(guideType), step, callBack, worldPos, size, worldGuideSprite, msg, isCanCancel);
    }
}
