using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The large button of a board, which says what comes next and what it costs.</summary>
public sealed class StairStart : Component
{
    public Text Caption = null!;
    public SceneObject Cost = null!;
    public Image CostIcon = null!;
    public Text CostText = null!;
    public Sprite? KeyIcon;
    public Sprite? DiamondIcon;

    internal static StairStep StepOf(CardTower tower, int stair)
    {
        if (tower.IsFinished()) return StairStep.Done;
        if (tower.IsCardDue(stair)) return StairStep.TurnCard;
        var isWon = tower.IsStairFinished(stair);
        if (isWon && tower.IsWayUpFree) return StairStep.MoveUp;
        var isSoldOut = tower.GetHadKeyCount() <= 0 && tower.GetTodayBuyTicketCount() >= tower.MaxBuyTicketCountEveryDay();
        return isSoldOut ? StairStep.ComeBackTomorrow : isWon ? StairStep.MoveUp : StairStep.Play;
    }

    internal void Show(CardTower tower, int stair)
    {
        var step = StepOf(tower, stair);
        Owner.SetActive(step != StairStep.Done);
        Get<Button>()!.Interactable = step != StairStep.ComeBackTomorrow;
        Caption.Text = Texts.Get(step switch
        {
            StairStep.TurnCard => TextId.TurnACard,
            StairStep.MoveUp => TextId.NextStair,
            StairStep.ComeBackTomorrow => TextId.Tomorrow,
            _ when tower.GetFinishedLevelsInStair(stair) > 0 => TextId.StairContinue,
            _ => TextId.StairStart,
        });

        var hasKey = tower.GetHadKeyCount() > 0;
        Cost.SetActive(step == StairStep.Play || (step == StairStep.MoveUp && !tower.IsWayUpFree));
        CostIcon.Sprite = hasKey ? KeyIcon : DiamondIcon;
        CostText.Text = $"{(hasKey ? tower.GetConsumeTiketCount() : tower.GetKeyPrice())}";
    }
}
