/*
 * Lists the leftover fragments and swaps them for coins. The fragments are cleared only once the
 * coins are granted, so a failed grant costs the player nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Turns fragments that are no longer needed into coins.</summary>
public sealed class FortuneCompensationPanel : Component
{
    /// <summary>
    /// Stays true after the first tap, because the panel closes whether or not the grant succeeds.
    /// </summary>
    private bool isPaying;

    public FortuneItemView Leftover = null!;
    public Text ReceiveText = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>
    /// At least 1, so an exchange worth 0 coins still offers and grants one.
    /// </summary>
    private static int Coins => Math.Max(Tower.GetExchangeCoins(), 1);

    protected override void OnStart()
    {
        // Entries with a count of 0 stay in the storage and are left out here.
        Leftover.ShowAll(Tower.GetRewardStorage().Where(item => item.Value > 0));
        ReceiveText.Text = Texts.Get(TextId.GetCoins, Coins);
    }

    /// <summary>After a failure the fragments stay, and the dialog comes again.</summary>
    private void OnReceiveClick()
    {
        if (isPaying) return;

        isPaying = true;
        PlayerDataManager.Instance.AddGoods(
            GoodsType.Coin, Coins, scene: (int)ThinkingCoinsProductScene.Coins_FortuneExchangeScene,
            callBack: isPaid =>
            {
                if (isPaid) Tower.ClearExchangedFragments();
                Close();
            }, isClaimedInCallback: true);
    }

    private static void Close() => Home.HomeUi.Close(GameState.FortuneCompensationPanel);
}
