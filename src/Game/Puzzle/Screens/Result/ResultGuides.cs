using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Puzzle;

/// <summary>The tutorial's steps on the result screen, and the one request for a rating.</summary>
internal static class ResultGuides
{
    private const float Delay = 0.1f;
    private const float DialogHeight = 200;
    private const int LevelsBeforeReview = 11;

    private static Vector3 DialogOffset => new(0, -30, 0);

    public static bool TryShow(PuzzleResultPanel panel)
    {
        var guide = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.LevelResultUI, false);
        if (guide == default) return false;
        panel.CallLater(() => Show(panel, guide), Delay);
        return true;
    }

    public static void AskForReview()
    {
        var player = PlayerDataManager.Instance;
        if (player.IsRemovePhotoUser && player.finishLevelNum > LevelsBeforeReview
            && !UserDataManager.Instance.GetBoolean("HadShownAppReview"))
            UIManager.Instance.ShowUI(GameState.RatingStarPanel, UIGroup.SECOND);
    }

    private static void Show(PuzzleResultPanel panel, GuideIdType guide)
    {
        switch (guide)
        {
            case GuideIdType.Share when !CNChannelTools.Instance.IsHardCodeChannel():
                ShowWithRole(guide, panel.Pictures.ShareButton.Owner, panel.Pictures.ShareTexture, Texts.Get(TextId.ResultShareGuide));
                break;
            case GuideIdType.PersonalSetting:
                var home = panel.GuideMainTutorial;
                ShowWithRole(guide, home.Owner, home.OnClickSetMainPage, Texts.Get(TextId.GuideSetHome));
                break;
            case GuideIdType.CorePlayBestTime when panel.showMode.TimeChip.IsActive:
                GuideHelper.Instance.ShowCostumeGuide_ForceInUI(
                    GameState.GuideForcePanel, UIGroup.FIRST, guide, 0, null, panel.showMode.TimeChip, DialogOffset,
                    HandAt(panel.showMode.TimeChip), Texts.Get(TextId.ResultBestTimeGuide), dialogHeigh: DialogHeight,
                    isOpenHeadImage: true);
                break;
        }
    }

    private static void ShowWithRole(GuideIdType guide, SceneObject target, Action onTap, string message)
    {
        if (!target.IsActive) return;
        GuideHelper.Instance.ShowNewGuideWithRole_ForceInUI(
            UIGroup.FIRST, guide, 0, onTap, target, DialogOffset, HandAt(target), message, dialogHeigh: DialogHeight);
    }

    private static Vector3 HandAt(SceneObject target) =>
        new(GetScreenPostionFromUI.GetSreenPosition(target, UIManager.Instance.uiCanvasList[(int)UIGroup.FIRST]), 0);
}
