using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>Pays the coins of a big kit's first finish. It has no result page, so they are paid at once and shown over its show.</summary>
public sealed class KitReward : LevelScreenPart<kitBattlePanel>
{
    private const float ShowDelay = 1.6f;
    private const float ShowSeconds = 4;

    public SceneObject RewardChip = null!;
    public Text RewardCoins = null!;

    public void PayOwed()
    {
        if (Puzzle.Reward is not { IsDue: true, Coins: var coins }) return;
        RewardCoins.Text = "+" + Texts.Number(coins);
        LevelCoins.SetUnclaimed(Puzzle.CurrentLevel, coins); // if the payment fails, the next start pays them
        LevelCoins.Pay(Puzzle.CurrentLevel, coins, ThinkingCoinsProductScene.Coins_FinishLevelScene, false, isPaid =>
        {
            if (isPaid && !IsDestroyed) CallLater(Show, ShowDelay);
        });
    }

    private void Show()
    {
        if (!Owner.IsActive) return;
        RewardChip.SetActive(true);
        UIManager.Instance.ShowAnimation([CommonAnimationType.Coin], [RewardChip.Position]);
        CallLater(Hide, ShowSeconds);
    }

    private void Hide() => RewardChip.SetActive(false);
}
