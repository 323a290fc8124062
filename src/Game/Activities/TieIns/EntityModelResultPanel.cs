using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.TieIns;

/// <summary>After a level of the first tie-in: the coins of a first finish, photos, and the way to the shop that sells the model.</summary>
public sealed class EntityModelResultPanel : ModelResultPanel
{
    private const int FirstFinishCoins = 666;
    private const float SecondsBeforeFlight = 0.5f;

    public CoinFlight Flight = null!;
    public Text LevelName = null!;
    public SceneObject Reward = null!;
    public Text RewardCoins = null!;

    public override GameState State => GameState.EntityModelResultPanel;

    public override void OnClickContinueBtn() => ExitBattling(showsInterstitial: false);

    /// <summary>The coins are paid when the screen opens.</summary>
    public override void PayOwed(Action goOn) => goOn();

    public override void ShowCameraView(bool isShown)
    {
        base.ShowCameraView(isShown);
        // The camera view cuts off coins that are still flying.
        if (!isShown) Flight.ShowPurse();
    }

    protected override void OnStart()
    {
        base.OnStart();
        this.Listen(LanguageManager.LanguageChanged, ShowName);
        ShowName();
        PayFirstFinish();
    }

    private void ShowName() => LevelName.Text = DescriptionPage.NameOf(Level);

    /// <summary>A fixed amount takes the place of the coins that other levels pay.</summary>
    private void PayFirstFinish()
    {
        var coins = Play.Reward is { IsDue: true, Coins: > 0 } ? FirstFinishCoins : LevelCoins.GetUnclaimed(Level);
        Reward.SetActive(coins > 0);
        if (coins == 0) return;

        RewardCoins.Text = "+" + Texts.Number(coins);
        // Should the payment fail, the next result or start pays them.
        LevelCoins.SetUnclaimed(Level, coins);
        LevelCoins.Pay(Level, coins, ThinkingCoinsProductScene.Coins_EntityModelScene, costsAdTicket: false, isPaid =>
        {
            if (isPaid && !IsDestroyed) CallLater(FlyCoins, SecondsBeforeFlight);
        });
    }

    private void FlyCoins()
    {
        if (NormalShow.ActiveSelf) Flight.Play();
    }
}
