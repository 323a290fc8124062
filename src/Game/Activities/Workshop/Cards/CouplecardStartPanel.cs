/*
 * Shows the goal of the round, then counts down in steps of 0.7 seconds. CountDown calls itself
 * again through CallLater until it has shown zero as the go text. Begin then hides the panel and
 * starts the game of the current CouplecardPanel, if there is one.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>Counts down before a round begins.</summary>
public sealed class CouplecardStartPanel : Component
{
    private const int From = 3;
    private const float StepSeconds = 0.7f;

    public Text Count = null!;
    public Text Goal = null!;
    public SceneObject Difficulty = null!;

    protected override void OnStart()
    {
        var data = CouplecardGameDataModule.Instance;
        Goal.Text = Texts.Get(data.ModeType == CouplecardModeType.Unlimited ? TextId.CardsEndless : TextId.CardsFindAll);
        Difficulty.SetActive(!data.IsFirstRound);
        CountDown(From);
    }

    /// <summary>
    /// Zero is a step of its own: 3, 2, 1 and go make four waits, about 2.8 seconds in all.
    /// </summary>
    private void CountDown(int left)
    {
        Count.Text = left > 0 ? $"{left}" : Texts.Get(TextId.CardsGo);
        HomeUi.PlaySound(left > 0 ? "countdown" : "go");
        Count.Owner.LocalScale = new(1.6f);
        Animate.Scale(Count.Owner, 1, StepSeconds / 2).Ease(Ease.OutBack);
        CallLater(() =>
        {
            if (left > 0) CountDown(left - 1);
            else Begin();
        }, StepSeconds);
    }

    private void Begin()
    {
        UIManager.Instance.HideUI(GameState.CouplecardStartPanel);
        CouplecardPanel.Current.OrNone()?.Game.StartGame();
    }
}
