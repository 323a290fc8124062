/*
 * Works out the player's next step on a stair and dresses the large button to match. StepOf holds
 * the rules and changes nothing; StairBoard asks it again on a click, so caption and action follow
 * the same decision.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The large button of a board, which says what comes next and what it costs.</summary>
public sealed class StairStart : Component
{
    public Text Caption = null!;
    public SceneObject Cost = null!;
    public Image CostIcon = null!;
    public Text CostText = null!;

    /// <summary>Says that a finished model gives its keys back.</summary>
    public SceneObject Refund = null!;
    public SpentToast Spent = null!;
    public Sprite? KeyIcon;
    public Sprite? DiamondIcon;

    internal static StairStep StepOf(StairActivity activity, int stair)
    {
        if (activity.IsFinished()) return StairStep.Done;
        if (activity.IsCardDue(stair)) return StairStep.TurnCard;
        var isWon = activity.IsStairFinished(stair);
        // Comes before the look at the keys, since a free way up must not wait for them.
        if (isWon && activity.IsWayUpFree) return StairStep.MoveUp;
        // Having too few keys blocks only if no more can be had today. With 0 keys of 1 needed,
        // the player can still go on while CanGetKeysToday is true.
        var mustWait = activity.GetHadKeyCount() < activity.GetConsumeTicketCount() && !activity.CanGetKeysToday();
        return mustWait ? StairStep.ComeBackTomorrow : isWon ? StairStep.MoveUp : StairStep.Play;
    }

    internal void Show(StairActivity activity, int stair)
    {
        var step = StepOf(activity, stair);
        Get<Button>()!.Interactable = step != StairStep.ComeBackTomorrow;
        Caption.Text = Texts.Get(step switch
        {
            StairStep.Done => TextId.ToTheKit,
            StairStep.TurnCard => TextId.TurnACard,
            StairStep.MoveUp => TextId.NextStair,
            StairStep.ComeBackTomorrow => TextId.Tomorrow,
            _ when activity.GetFinishedLevelsInStair(stair) > 0 => TextId.StairContinue,
            _ => TextId.StairStart,
        });

        var hasKey = activity.GetHadKeyCount() >= activity.GetConsumeTicketCount();
        var isSold = activity.GetTodayBuyTicketCount() < activity.MaxBuyTicketCountEveryDay();
        // The price shows only for a step that costs keys, and only if it can be met with keys
        // held or keys still on sale today.
        Cost.SetActive((hasKey || isSold) && (step == StairStep.Play || (step == StairStep.MoveUp && !activity.IsWayUpFree)));
        Refund.SetActive(hasKey && step == StairStep.Play);
        CostIcon.Sprite = hasKey ? KeyIcon : DiamondIcon;
        CostText.Text = $"{(hasKey ? activity.GetConsumeTicketCount() : activity.GetKeyPrice())}";
    }
}
