using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The film and the poster that announce the tower, and the guide to the first ride.</summary>
public sealed partial class FortuneManager
{
    public const int FortuneGuideStep1 = 0;
    public const int FortuneGuideStep2 = 1;
    public const int FortuneGuideStep3 = 2;
    public const int FortuneGuideStep4 = 3;
    public const int FortuneGuideStep5 = 4;

    internal const string AnnouncedKey = "fortuneTimeKey";
    internal const int GuideSteps = 5;

    private const int OldGuide = 1;
    private const int GuideDone = 2;

    private readonly AccountLocal<HashSet<int>> finishedSteps = new(() => []);
    private readonly AccountLocal<bool> wasGuideDone = new();

    private static DailyFlag Announced => new(AnnouncedKey);

    /// <summary>Until then a ride has no bombs.</summary>
    public bool IsGuideComplete() => Enumerable.Range(0, GuideSteps).All(IsGuideStepFinished);

    public bool IsGuideStepFinished(int guideStep) => wasGuideDone.Value || finishedSteps.Value.Contains(guideStep);

    /// <summary>From the next start on the whole guide counts as done.</summary>
    public void FinishGuideStep(int guideStep)
    {
        finishedSteps.Value.Add(guideStep);
        FortuneKeys.Guide.Value = GuideDone;
    }

    internal void SkipGuide()
    {
        FortuneKeys.Guide.Value = GuideDone;
        wasGuideDone.Value = true;
    }

    private void LoadGuide()
    {
        wasGuideDone.Value = FortuneKeys.Guide.Value > 0;
        if (FortuneKeys.Guide.Value != OldGuide) return;

        // Earlier versions had no VIP pack; those who would own it get it now.
        if (IsPaidVip && !IsGotVipPackage())
        {
            ReceiveVipPackage();
            if (HaveUsedVideoPlay()) FortuneKeys.VipTickets.Value = FortuneKeys.VideosToday.Value = 0;
        }

        FortuneKeys.Guide.Value = GuideDone;
    }

    /// <summary>The first time a film leads to the poster.</summary>
    private bool TryShowPopUp()
    {
        if (!Player.CanShowActivityPanelAboutMainUi()) return false;

        if (FortuneKeys.FilmSeen.IsSet) ShowPoster();
        else CGVideoManager.Instance.PlayCGVideo(CGVideoType.Fortune, skipBtnCallBack: ShowPoster, playEndCallBack: _ => ShowPoster());
        return true;
    }

    private static void ShowPoster()
    {
        FortuneKeys.FilmSeen.IsSet = true;
        Announced.Set();
        UIManager.Instance.ShowUI(GameState.FortunePublicityPanel, UIGroup.SECOND);
    }
}
