using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The screen after an ordinary level: first the finished model with its description, then the coins of a first finish, then the way out.
/// </summary>
public sealed class PuzzleResultPanel : CachePanelInterface, IResultScreen
{
    // The amount has just been counted up.
    private const float SecondsBeforeClaim = 0.9f;
    private const float SecondsAfterJigsaw = 0.5f;
    private const string Hashtags = "#quenmoor3d #quenmoor3dapp #quenmoorapp #quenmoor3d_puzzle";

    public SceneObject NormalShow = null!;
    public SceneObject PreviewShow = null!;
    public LiveCameraView CameraShow = null!;
    public DescriptionPage ShowMode = null!;
    public RewardPage ShowEnd = null!;
    public ResultPictures Pictures = null!;
    public ResultCharacterButton SetCharacter = null!;
    public HomeWorldButton GuideMainTutorial = null!;
    public JigsawLinks JigsawParent = null!;
    public NewRecordBadge NewRecord = null!;
    public Text PreviewName = null!;
    public SceneObject CloseBtn = null!;
    public SceneObject ReplayBtn = null!;

    /// <summary>Swallows touches from the first payment or exit on.</summary>
    public SceneObject Shield = null!;

    private bool isOpen;
    private bool isLeaving;
    private bool isNewRecord;

    public GameState State => GameState.puzzleResultPanel;

    public PuzzleName Level => Reward.Level;

    /// <summary>The coins of this finish.</summary>
    internal CoinReward Reward { get; private set; } = null!;

    internal bool IsShowingDescription => ShowMode.Owner.ActiveSelf;

    private static PuzzleManager Play => PuzzleManager.Instance;

    public override void Init()
    {
        (isOpen, isLeaving) = (true, false);
        Reward = new CoinReward(Play.CurrentLevel, onPaying: () => Shield.SetActive(true));
        isNewRecord = Play.HasBeatenTime;
        Play.SetNewRecord(false);
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);

        Shield.SetActive(false);
        ShowCameraView(false);
        ShowMode.Show(Reward.Level, isNewRecord);
        ShowMode.ShowWays(Reward.Coins, Reward.HasExtras);
        if (isNewRecord) NewRecord.Show(DescriptionPage.SecondsOf(Reward.Level));
        ShowEnd.Owner.SetActive(false);
        PreviewName.Text = DescriptionPage.NameOf(Reward.Level);
        CloseBtn.SetActive(Reward.Coins < 1);
        ReplayBtn.SetActive(Reward.Coins == 0);
        GuideMainTutorial.Refresh();
        JigsawParent.Show(Reward.Level, PayAndExit);
        SetCharacter.Show();
        Pictures.Prepare();
        if (Reward.IsInterruptedVideo) ShowRewardPage(hasChoices: true);
        TravelDiaryManager.Instance.ShowWaitingNotices();
        if (Play.IsPreviewMode || !ResultGuides.TryShow(this)) ResultGuides.AskForReview();
    }

    public override void Reset()
    {
        if (!isOpen) return;
        isOpen = false;
        CancelCalls();
        CameraShow.Stop();
        NewRecord.Hide();
        ShowEnd.Release();
        Reward.Close();
        HomeWorldButton.MarkIntroduced();
        CharacterLoadManager.Instance.ClearCharacter();
    }

    public void OnClickContinueBtn() => TryCollect(hasChoices: true);

    /// <summary>Takes the plain coins without another question.</summary>
    public void ClaimAndLeave()
    {
        if (!TryCollect(hasChoices: false)) return;
        Shield.SetActive(true);
        CallLater(ShowEnd.OnClickRewardCallBack, SecondsBeforeClaim);
    }

    public void OnClickClose() => ExitBattling(showsInterstitial: true);

    public void OnClickCamera() => CameraShow.OpenCameraModel();

    public void OnCopyToClipboardCallBack()
    {
        PellixNativeUtil.Instance.CopyToClipboard(Hashtags);
        UIManager.Instance.ShowToast(Texts.Get(TextId.ResultCopied), yPos: -300, zOrder: 0);
    }

    public void OnClickReplayBtn() => UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, () =>
    {
        UIManager.Instance.HideUI(GameState.puzzleResultPanel);
        Play.Replay();
    });

    public void PayOwed(Action goOn) => Reward.PayOwed(goOn);

    /// <param name="showsInterstitial">No coin animation came before, so an interstitial may be due now.</param>
    public void ExitBattling(bool showsInterstitial)
    {
        if (isLeaving || !isOpen) return;
        isLeaving = true;
        Shield.SetActive(true);
        if (showsInterstitial) ResultInterstitial.ShowOnExit(Reward.Level);
        ResultExit.Run(this, staysInSight: !IsShowingDescription);
    }

    /// <summary>Leaves by a link to another feature; coins that are still owed are paid first.</summary>
    public void PayAndExit(bool ExitImmediately) => Reward.PayOwed(() => ExitBattling(ExitImmediately));

    public void ShowCameraView(bool isShown)
    {
        NormalShow.SetActive(!isShown && !Play.IsPreviewMode);
        PreviewShow.SetActive(!isShown && Play.IsPreviewMode);
        CameraShow.Owner.SetActive(isShown);
    }

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);
        this.Listen(UIManager.PanelHidden, OnPanelClosed);
    }

    protected override void OnStart() => Init();

    /// <summary>A jigsaw's last button lies over the one that claims the coins, so the second tap of a double tap must not count.</summary>
    private void OnPanelClosed(GameState top, GameState closed)
    {
        if (closed != GameState.JigsawPuzzlePanel || !isOpen || Shield.ActiveSelf) return;
        Shield.SetActive(true);
        CallLater(() => Shield.SetActive(isLeaving || Reward.IsBooked), SecondsAfterJigsaw);
    }

    private void RefreshLanguage()
    {
        if (isOpen && IsShowingDescription) ShowMode.Show(Reward.Level, isNewRecord);
    }

    /// <summary>Goes on to the coins of a first finish; without any, it leaves.</summary>
    private bool TryCollect(bool hasChoices)
    {
        if (Reward.Coins < 1)
        {
            OnClickClose();
            return false;
        }

        PlayerDataManager.Instance.AddDailyFinishNewLevelCount(1);
        ShowRewardPage(hasChoices);
        return true;
    }

    private void ShowRewardPage(bool hasChoices)
    {
        ShowMode.Owner.SetActive(false);
        ShowEnd.Show(Reward, onCollected: () => ExitBattling(showsInterstitial: false), hasChoices);
    }
}
