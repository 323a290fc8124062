/*
 * Runs three guide steps of a ride, each recorded with FortuneManager so that a finished one is
 * not shown again. Begin shows the tip, and hides the exit button and the board's Direct object,
 * until EndTip closes it. OnFloor puts up the hand while its step is open; only after that can the
 * last floor bring up QuitGuide.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Leads through the first ride, which has no bombs: a word about the cards, a hand over them, and the way out.</summary>
public sealed class FortuneRideGuide : Component
{
    private const float TipSeconds = 2;
    private const float HandSeconds = 4.4f;
    /// <summary>
    /// Floor ids count from 0, so id 5 is the floor that FortuneTexts.Floor shows as 6.
    /// </summary>
    private const int LastFloor = 5;

    public SceneObject RideTip = null!;
    public SceneObject HandGuideObj = null!;

    /// <summary>Covers the cards, so that the ride ends here.</summary>
    public SceneObject QuitGuide = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    private FortuneLotteryDrawPanel Board => Owner.GetAbove<FortuneLotteryDrawPanel>()!;

    internal void Begin()
    {
        if (Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep2)) return;

        Board.ExitBtn.SetActive(false);
        Board.Direct.Owner.SetActive(false);
        RideTip.SetActive(true);
        CallLater(EndTip, TipSeconds);
    }

    internal void OnFloor(int floorId)
    {
        if (!Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep3))
        {
            HandGuideObj.SetActive(true);
            CallLater(OnCardTouched, HandSeconds);
        }
        else if (floorId == LastFloor && !Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep4))
        {
            Tower.FinishGuideStep(FortuneManager.FortuneGuideStep4);
            QuitGuide.SetActive(true);
        }
    }

    internal void OnCardTouched()
    {
        // The timer from OnFloor may arrive after the hand is already gone; the step is then
        // finished and nothing is left to do.
        if (!HandGuideObj.ActiveSelf) return;

        HandGuideObj.SetActive(false);
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep3);
    }

    private void EndTip()
    {
        RideTip.SetActive(false);
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep2);
    }
}
