using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.WishTree;

/// <summary>The screen after a wish tree: its story, the coins of a first finish, photos, and the picture with couplets to share.</summary>
public sealed class WishTreeResultPanel : Component, IResultScreen
{
    private const int Couplets = 3;

    public SceneObject normalShow = null!;
    public LiveCameraView cameraShow = null!;
    public DescriptionPage showMode = null!;
    public ResultPictures Pictures = null!;
    public Text shareStateInfo = null!;
    public SceneObject goldCoin = null!;

    /// <summary>Swallows touches from the payment or the exit on.</summary>
    public SceneObject Shield = null!;

    private int couplet;
    private CoinReward reward = null!;

    public GameState State => GameState.WishTreeResultPanel;

    public PuzzleName Level => reward.Level;

    private static PuzzleManager Play => PuzzleManager.Instance;

    private WishTreeLevelData? Tree => WishTreeActivityManager.Instance.GetWishTreeDataByLevelId(Level);

    public void OnClickContinueBtn()
    {
        if (reward.Coins > 0) reward.Claim(_ => OnClickExite());
        else OnClickExite();
    }

    public void OnClickExite() => ExitBattleing(showsInterstitial: false);

    public void PayOwed(Action goOn) => reward.PayOwed(goOn);

    public void ExitBattleing(bool showsInterstitial)
    {
        Shield.SetActive(true);
        ResultExit.Run(this, staysInSight: false);
    }

    public void ShowCameraView(bool isShown)
    {
        normalShow.SetActive(!isShown);
        cameraShow.Owner.SetActive(isShown);
    }

    protected override void OnStart()
    {
        reward = new CoinReward(Play.currentLevel, onPaying: () => Shield.SetActive(true));
        couplet = App.Current.Rng.Range(0, Couplets);
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        ShowCameraView(false);
        this.ListenToLanguage(RefreshTexts);
        Pictures.Prepare(alwaysHasAlbum: true);
        RefreshTexts();
        this.Listen(() => ref LiveActioncameraController.OnShareClickOkCallBack, OnShareCallBack);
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

    private void OnCameraClick() => cameraShow.OpenCameraModel();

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

    private void OnClickReplayBtn() => UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, () =>
    {
        UIManager.Instance.HideUI(State);
        Play.Replay();
    });
}
