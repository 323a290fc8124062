using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The screen after a wish tree: its story, the coins of a first finish, photos, and the picture with couplets to share.</summary>
public sealed class WishTreeResultPanel : ModelResultPanel
{
    private const int Couplets = 3;

    public DescriptionPage showMode = null!;
    public Text shareStateInfo = null!;
    public SceneObject goldCoin = null!;

    private int couplet;
    private CoinReward reward = null!;

    public override GameState State => GameState.WishTreeResultPanel;

    private WishTreeLevelData? Tree => WishTreeActivityManager.Instance.GetWishTreeDataByLevelId(Level);

    public override void OnClickContinueBtn()
    {
        if (reward.Coins > 0) reward.Claim(_ => OnClickExite());
        else OnClickExite();
    }

    public void OnClickExite() => ExitBattleing(showsInterstitial: false);

    public override void PayOwed(Action goOn) => reward.PayOwed(goOn);

    protected override void OnStart()
    {
        base.OnStart();
        reward = new CoinReward(Level, onPaying: () => Shield.SetActive(true));
        couplet = App.Current.Rng.Range(0, Couplets);
        this.Listen(LanguageManager.refreshLanguage, RefreshTexts);
        RefreshTexts();
        this.Listen(LiveActioncameraController.OnShareClickOkCallBack, OnShareCallBack);
    }

    protected override void OnDestroyed()
    {
        reward.Close();
        Play.SetNewRecord(false);
    }

    private void RefreshTexts()
    {
        showMode.Show(Level, Play.HasBeatenTime);
        showMode.ShowWays(reward.Coins, hasExtras: false);
        RefreshButtonInfo();
    }

    private void RefreshButtonInfo()
    {
        shareStateInfo.Text = Tree?.Reward.Label ?? "";
        goldCoin.SetActive(Tree is { Reward.IsPaid: false });
    }

    private void ShareWishTree()
    {
        var (width, height) = (720, 1280);
        LiveActioncameraController.Instance.ShareTextureTheTree(
            width, height, WishTreeActivityManager.Instance.GetWishTreeIndex(Level), couplet);
    }

    private void OnShareCallBack(bool isShared, GameState screen)
    {
        if (!isShared || Tree is not { } tree) return;

        tree.Reward.Pay(goldCoin);
        RefreshButtonInfo();
        WishTreeActivityManager.Report(tree.Label, ActivityAction.ActivityAction_Share_OneWishTree);
    }
}
