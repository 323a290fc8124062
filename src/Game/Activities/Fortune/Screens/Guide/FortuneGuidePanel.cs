/*
 * Uses one dialog for two moments, told apart by isInvitation: the invitation while step 1 is
 * open, and the closing words while step 5 is. The start button finishes step 1 and opens the
 * lift, and a touch on the background closes only the closing words. Finish ends the guide and
 * raises GuideFinished, to which FortuneActivityPanel listens.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Invites to the first ride, which is free and without bombs, and says good luck after it.</summary>
public sealed class FortuneGuidePanel : Component
{
    private const int FreeRide = 1;

    private bool isInvitation;

    public SceneObject StartBtnObj = null!;
    public Text GuideText = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <param name="startBtn">The button of the tab over which the guide's own one lies.</param>
    internal static void TryShow(SceneObject startBtn)
    {
        var isInvitation = !Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep1);
        if (isInvitation || !Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep5))
            HomeUi.Open<FortuneGuidePanel>(GameState.FortuneGuidePanel, UIGroup.SECOND).OrNone()?.Show(isInvitation, startBtn);
    }

    private void Show(bool invites, SceneObject startBtn)
    {
        isInvitation = invites;
        StartBtnObj.Position = startBtn.Position;
        StartBtnObj.SetActive(isInvitation);
        GuideText.Text = isInvitation ? Texts.Get(TextId.FortuneGuideStart) : Texts.Get(TextId.FortuneGuideEnd, FortuneTexts.TowerName);
    }

    private void OnStartBtnCallBack()
    {
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep1);
        // A player who may not join has no ride to come back from, so Finish marks step 5 as well
        // and the closing words are left out.
        if (!Tower.IsCanJoin())
        {
            HomeUi.Tell(Texts.Get(TextId.ActivityBarred));
            Finish();
            return;
        }

        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_enter, FreeRide, 1);
        UIManager.Instance.HideUI(GameState.FortuneGuidePanel);
        FortuneEntry.OpenLift();
    }

    private void OnBgClickCallBack()
    {
        if (!isInvitation) Finish();
    }

    private static void Finish()
    {
        // The step is finished before the event is raised, because the listener, Greet in
        // FortuneActivityPanel, asks whether the guide is complete.
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep5);
        UIManager.Instance.HideUI(GameState.FortuneGuidePanel);
        Tower.GuideFinished.Raise();
    }
}
