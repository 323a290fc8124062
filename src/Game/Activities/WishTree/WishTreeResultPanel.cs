/*
 * Handles two separate payments after a tree: the coins for finishing, claimed on continue, and
 * the coins for sharing, paid once the share controller reports success. OnStart creates the
 * reward and picks the couplet; a language change refreshes the texts from the same state.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The screen after a wish tree: its story, the coins of a first finish, photos, and the picture with couplets to share.</summary>
public sealed class WishTreeResultPanel : ModelResultPanel
{
    private const int Couplets = 3;

    public DescriptionPage ShowMode = null!;
    public Text ShareStateInfo = null!;
    public SceneObject GoldCoin = null!;

    private int couplet;
    private CoinReward reward = null!;

    public override GameState State => GameState.WishTreeResultPanel;

    /// <summary>
    /// Looked up on each access and null when the level has no tree, so callers must cope with
    /// null.
    /// </summary>
    private WishTreeLevelData? Tree => WishTreeActivityManager.Instance.GetWishTreeDataByLevelId(Level);

    public override void OnClickContinueBtn()
    {
        // Leaving waits for the claim's callback, whatever it reports; with no coins there is
        // nothing to wait for.
        if (reward.Coins > 0) reward.Claim(_ => OnClickExit());
        else OnClickExit();
    }

    public void OnClickExit() => ExitBattling(showsInterstitial: false);

    public override void PayOwed(Action goOn) => reward.PayOwed(goOn);

    protected override void OnStart()
    {
        base.OnStart();
        // Must exist before RefreshTexts, which reads its coins.
        reward = new CoinReward(Level, onPaying: () => Shield.SetActive(true), countsForLottery: false);
        // Picked once, so sharing again from this panel shows the same couplet.
        couplet = App.Current.Rng.Range(0, Couplets);
        this.Listen(LanguageManager.LanguageChanged, RefreshTexts);
        RefreshTexts();
        this.Listen(LiveActioncameraController.OnShareClickOkCallBack, OnShared);
    }

    protected override void OnDestroyed()
    {
        reward.Close();
        Play.SetNewRecord(false);
    }

    private void RefreshTexts()
    {
        ShowMode.Show(Level, Play.HasBeatenTime);
        ShowMode.ShowWays(reward.Coins, hasExtras: false);
        RefreshButtonInfo();
    }

    private void RefreshButtonInfo()
    {
        ShareStateInfo.Text = Tree?.Reward.Label ?? "";
        GoldCoin.SetActive(Tree is { Reward.IsPaid: false });
    }

    private void ShareWishTree()
    {
        var (width, height) = (720, 1280);
        LiveActioncameraController.Instance.ShareTextureTheTree(
            width, height, WishTreeActivityManager.Instance.GetWishTreeIndex(Level), couplet);
    }

    private void OnShared(bool isShared, GameState screen)
    {
        if (!isShared || Tree is not { } tree) return;

        // Pays only the first time, but later shares are still reported. The button is refreshed
        // afterwards because its label and coin depend on IsPaid.
        tree.Reward.Pay(GoldCoin);
        RefreshButtonInfo();
        WishTreeActivityManager.Report(tree.Label, ActivityAction.ActivityAction_Share_OneWishTree);
    }
}
