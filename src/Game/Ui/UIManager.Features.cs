/*
 * Opens feature screens through the general Show and ShowUI methods and hands the caller's
 * arguments to the panel's component once it exists. When no panel comes up, the data is dropped
 * without an error. Panels inside an activity's tab take another way: the open activity bar
 * creates and removes them.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Ui;

/// <summary>Short ways to the screens of features.</summary>
public sealed partial class UIManager
{
    private const string LoginOffered = "QMLogin_IsPopLoginSelectUI";

    /// <summary>Offers the next city.</summary>
    public void ShowCommonDialogUnLockLevel(
        int cityId,
        bool isSendUnlockRequest,
        CommonDialogEnumType commonDialogEnumType,
        string yesText = "",
        string cancleText = "",
        string bodyInfoText = "",
        Action? onClickYes = null,
        Action? onClickNo = null,
        string subtitle = "",
        int subtitleFontSize = 20,
        string title = "",
        Sprite? headSprite = null,
        bool hideBodyText = false,
        bool IsReplacenewLine = false,
        UIGroup group = UIGroup.FIRST) => Show<CityUnlockDialog>(GameState.CommonDialogUnlockLevel, group)?.Init(
            cityId, isSendUnlockRequest, commonDialogEnumType, yesText, cancleText, bodyInfoText, onClickYes, onClickNo,
            subtitle, subtitleFontSize, title, headSprite, hideBodyText, IsReplacenewLine);

    /// <summary>
    /// InitByEnterType takes the type before the id, the reverse of the order here. If the panel is
    /// open already, ShowUI closes it first, so the new arguments meet a fresh start.
    /// </summary>
    public void ShowCharactorsPanelByEnterType(
        int charactorId = 0,
        CharactorEnterType type = CharactorEnterType.CharactorAll,
        bool showHand = false,
        AchievementFromScene fromScene = AchievementFromScene.NONE,
        CharacterGuideType characterGuideType = CharacterGuideType.Default) =>
        Show<CharactorsPanel>(GameState.CharactorsPanel, UIGroup.FIRST)?.InitByEnterType(type, charactorId, showHand, fromScene, characterGuideType);

    /// <param name="isNeedBackToFromSourcePanel">Only for the tree: it closes onto the panel that opened it.</param>
    public void ShowAchievementByEnterType(
        int charactorId = 0,
        AchievementEnterType type = AchievementEnterType.City,
        int achievementId = 0,
        bool isNeedBackToFromSourcePanel = false)
    {
        // Only the default case closes the other panels. The tree and the characters open over
        // what is there, and both ignore achievementId.
        switch (type)
        {
            case AchievementEnterType.CivilizationTree:
                // Set before the tree opens, because ShowCivilizationTree passes no data along. It
                // is written for false too, or a true from an earlier call would still hold.
                CivilizationTreeManager.Instance.isNeedBackToFromSourcePanel = isNeedBackToFromSourcePanel;
                ShowCivilizationTree();
                break;
            case AchievementEnterType.Charactor:
                ShowCharactorsPanelByEnterType(charactorId);
                break;
            default:
                // Has to come before the show: the new panel is not locked, so hiding afterwards
                // would close it as well.
                HideAllUI();
                var info = new AchievementPanelInfo { achievementType = type, achievementId = achievementId };
                ShowUIWithInputData(GameState.AchievementPanel, UIGroup.FIRST, info);
                break;
        }
    }

    public void ShowCivilizationTree() => ShowUI(GameState.CivilizationTreePanel, UIGroup.SECOND);

    /// <summary>Shows a panel inside the tab of an activity. It is no state of its own: nobody is told, and it has no place among the open ones.</summary>
    public SceneObject? ShowUiAboveActivity(GameState state, OverallActivityType activityType, string path, object? data = null) =>
        ActivityBar()?.ShowUiFromActivity(state, activityType, path, data);

    /// <summary>
    /// HideUI would not find such a panel, as it is missing from PanelsByState. Without an open
    /// activity bar this does nothing.
    /// </summary>
    public void HideUiFromActivity(GameState state) => ActivityBar()?.RemoveUiFromActivity(state);

    /// <summary>On some channels the player is offered a login, or kept out at night, whenever a main screen starts.</summary>
    public void ShowAntiAddictionAndPhoneLoginUI()
    {
        var channel = CNChannelTools.Instance;
        // On other channels neither the login nor the night check runs.
        if (!channel.IsHardCodeChannel()) return;

        // All three must hold, or the call falls through to the restriction check. A phone login
        // channel whose flag is already true, for example, gets RestrictCheck and no dialog.
        var isLoginDue = channel.IsPhoneLoginChannel() && !UserDataManager.Instance.GetBoolean(LoginOffered, false, true) && LoginManager.Instance.isLoaded;
        U2Utils.DebugLog("ShowAntiAddictionAndPhoneLoginUI " + (isLoginDue ? "show LoginDialog" : "RestrictCheck"));
        if (isLoginDue) ShowUI(GameState.LoginDialog, UIGroup.THIRD);
        else AntiAddictionManager.Instance.RestrictCheck();
    }

    /// <summary>
    /// Looked up at each call instead of being stored, since the bar may have closed or opened anew
    /// in between. Null when it is not there, which both callers pass over.
    /// </summary>
    private OverallActivityBar? ActivityBar() => GetObjByGameState(GameState.OverallActivtyBar).OrNone()?.Get<OverallActivityBar>();
}
