/*
 * Draws one step of the exchange with its progress, its state and its rewards, and hands a tap on
 * the receive button to the panel. The buttons follow the status in the data, not the token count.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One step of the token exchange.</summary>
public sealed class TowerTokenTaskItem : Component
{
    /// <summary>
    /// A blank step keeps the field non-null until Show replaces it.
    /// </summary>
    private TowerScoreData step = new(0, 0, default, []);
    private TowerTokenExchange? exchange;

    public Text ExchangeNumText = null!;
    public Image Fill = null!;
    public TowerTokenRewardItem RewardItem = null!;
    public SceneObject ReceiveButton = null!;
    public SceneObject FinishedImage = null!;
    public SceneObject LockButton = null!;

    /// <param name="from">The tokens of the step before.</param>
    public void Show(TowerScoreData shown, int from, int tokens, TowerTokenExchange panel)
    {
        (step, exchange) = (shown, panel);
        ExchangeNumText.Text = Texts.Number(step.exchageNum);
        // Progress runs from the step before to this one: 160 tokens between 100 and 250 fill 60 /
        // 150 = 0.4. Fewer than 100 give 0, 250 or more give 1, and two equal steps divide by 1
        // instead of 0.
        Fill.FillAmount = Math.Clamp((tokens - from) / (float)Math.Max(step.exchageNum - from, 1), 0, 1);
        // The three states exclude each other, so at most one of these objects is visible.
        ReceiveButton.SetActive(step.status == TowerTokenTaskStatus.CanReceive);
        FinishedImage.SetActive(step.status == TowerTokenTaskStatus.Received);
        LockButton.SetActive(step.status == TowerTokenTaskStatus.UnReceive);
        RewardItem.ShowCopies(step.towerAwardList, (cell, reward) => cell.Show(reward, panel));
    }

    private void OnReceiveBtnClick() => exchange.OrNone()?.Take(step);
}
