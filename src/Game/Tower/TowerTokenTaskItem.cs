using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>One step of the token exchange.</summary>
public sealed class TowerTokenTaskItem : Component
{
    private Action? take;

    public Text exchangeNumText = null!;
    public Image Fill = null!;
    public TowerTokenRewardItem RewardItem = null!;
    public SceneObject ReceiveButton = null!;
    public SceneObject FinishedImage = null!;
    public SceneObject LockButton = null!;

    public void Show(TowerScoreData step, int from, int tokens, Action onTake)
    {
        take = onTake;
        exchangeNumText.Text = $"{step.exchageNum}";
        Fill.FillAmount = Math.Clamp((tokens - from) / (float)Math.Max(step.exchageNum - from, 1), 0, 1);
        ReceiveButton.SetActive(step.status == TowerTokenTaskStatus.CanReceive);
        FinishedImage.SetActive(step.status == TowerTokenTaskStatus.Received);
        LockButton.SetActive(step.status == TowerTokenTaskStatus.UnReceive);
        RewardItem.ShowCopies(step.towerAwardList, (cell, reward) => cell.Show(reward));
    }

    private void OnReceiveBtnClick() => take?.Invoke();
}
