/*
 * Picks at most one guide for the result screen and points its bubble at a part of the panel.
 * TryShow asks GuideHelper what is due and schedules it on the panel; when it returns false,
 * PuzzleResultPanel goes on to AskForReview, so guide and rating do not meet on one visit. The
 * delayed Show looks again at whether the target is visible.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Puzzle;

/// <summary>The tutorial's steps on the result screen, and the one request for a rating.</summary>
internal static class ResultGuides
{
    // The model has its moment first.
    private const float Delay = 1.5f;
    private const int LevelsBeforeReview = 11;

    // How far below the upper edge the title's middle stands.
    private const float TitleDepth = 130;

    // The bubble covers the title or the words about the model, never the model.
    private static readonly Vector3 onWords = new(0, -400, 0);

    public static bool TryShow(PuzzleResultPanel panel)
    {
        var guide = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.LevelResultUI, false);
        if (guide == default) return false;
        // A record badge covers the screen for 2.5 seconds, so the guide waits that long instead
        // of 1.5. The badge must therefore be shown before this call.
        panel.CallLater(() => Show(panel, guide), panel.NewRecord.Owner.ActiveSelf ? NewRecordBadge.Seconds : Delay);
        // Means that a guide is due, not that it will appear.
        return true;
    }

    public static void AskForReview()
    {
        var player = PlayerDataManager.Instance;
        // Eleven finished levels are not enough; the twelfth is.
        if (player.IsRemovePhotoUser && player.FinishLevelNum > LevelsBeforeReview
            && !UserDataManager.Instance.GetBoolean("HadShownAppReview"))
            UIManager.Instance.ShowUI(GameState.RatingStarPanel, UIGroup.SECOND);
    }

    private static void Show(PuzzleResultPanel panel, GuideIdType guide)
    {
        // A guide without a matching case, or whose condition fails, shows nothing.
        switch (guide)
        {
            case GuideIdType.Share when !CNChannelTools.Instance.IsHardCodeChannel():
                ShowWithRole(guide, panel.Pictures.ShareButton.Owner, panel.Pictures.ShareTexture, Texts.Get(TextId.ResultShareGuide));
                break;
            case GuideIdType.PersonalSetting:
                var home = panel.GuideMainTutorial;
                ShowWithRole(guide, home.Owner, home.OnClickSetMainPage, Texts.Get(TextId.GuideSetHome));
                break;
            case GuideIdType.CorePlayBestTime when panel.ShowMode.TimeChip.IsActive:
                // Measured from the middle of the panel: at a height of 1920 the bubble stands at
                // 960 - 130 = 830.
                var onTitle = new Vector3(0, panel.Rect!.Height / 2 - TitleDepth, 0);
                Show(panel.ShowMode.TimeChip, GuideStep.Spoken(guide, 0, Texts.Get(TextId.ResultBestTimeGuide), null), onTitle);
                break;
        }
    }

    private static void ShowWithRole(GuideIdType guide, SceneObject target, Action onTap, string message)
    {
        if (target.IsActive) Show(target, GuideStep.Spoken(guide, 0, message, onTap), onWords);
    }

    private static void Show(SceneObject target, GuideStep step, Vector3 place) => GuideMgr.Instance.Show(UIGroup.FIRST, step with
    {
        Target = target,
        DialogPosition = place,
        IsUnforced = true,
    });
}
