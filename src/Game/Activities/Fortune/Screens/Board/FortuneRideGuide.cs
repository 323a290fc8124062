using Brenvale.Engine;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Leads through the first ride, which has no bombs: a word about the cards, a hand over them, and the way out.</summary>
public sealed class FortuneRideGuide : Component
{
    private const float TipSeconds = 2;
    private const float HandSeconds = 4.4f;
    private const int LastFloor = 5;

    public SceneObject Guide_Tip = null!;
    public SceneObject HandGuideObj = null!;

    /// <summary>Covers the cards, so that the ride ends here.</summary>
    public SceneObject Guide_Quit = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    private FortuneLotteryDrawPanel Board => Owner.GetAbove<FortuneLotteryDrawPanel>()!;

    internal void Begin()
    {
        if (Tower.IsGuideStepFinished(FortuneManager.FortuneGuideStep2)) return;

        Board.ExitBtn.SetActive(false);
        Board.Direct.Owner.SetActive(false);
        Guide_Tip.SetActive(true);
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
            Guide_Quit.SetActive(true);
        }
    }

    internal void OnCardTouched()
    {
        if (!HandGuideObj.ActiveSelf) return;

        HandGuideObj.SetActive(false);
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep3);
    }

    private void EndTip()
    {
        Guide_Tip.SetActive(false);
        Tower.FinishGuideStep(FortuneManager.FortuneGuideStep2);
    }
}
