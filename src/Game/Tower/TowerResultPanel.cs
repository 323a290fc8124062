/*
 * Reports a finished floor, shows the answer and pays out the reward. OnStart sends the result,
 * and OnResult fills the screen once the reply is accepted. Taking the reward, plain or through a
 * video, leads to OnTaken, then a flight to the purse, then End. End either leaves at once or
 * shows an interstitial, whose closing leaves instead. Every callback may arrive after the screen
 * is destroyed, so those that touch it check IsDestroyed first.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>After a floor: whether its score reached the goal, and the reward, plain or larger for a video.</summary>
public sealed class TowerResultPanel : ScoredResultScreen
{
    private const float FillSeconds = 1.2f;

    /// <summary>
    /// Null until the reply is accepted, so the detail button does nothing before then.
    /// </summary>
    private TowerChallengeLevelFinishData? result;
    /// <summary>
    /// Turned off once a video has paid for the reward, so the player isn't shown a second ad on
    /// leaving.
    /// </summary>
    private bool allowsInterstitial = true;

    public Text OutcomeText = null!;
    public TowerBuildingItem Storey = null!;
    public Text ScoreText = null!;
    public Text GoalText = null!;
    public Image Fill = null!;
    public SceneObject FailObj = null!;
    public SceneObject Celebration = null!;
    public Text BufferText = null!;
    public RewardPicture RewardIcon = null!;
    public Text RewardText = null!;
    public RewardPicture AdIcon = null!;
    public Text AdText = null!;
    public WatchVideoBtn AdBtn = null!;
    public SceneObject DetailBtn = null!;

    /// <summary>Where a taken reward flies to.</summary>
    public GoodsCounter Purse = null!;

    /// <summary>The ways to the reward; gone once it is taken.</summary>
    public SceneObject Rewards = null!;
    public Text TipText = null!;

    protected override GameState State => GameState.TowerResultPanel;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static SecondWorldPuzzleManager Scoring => SecondWorldPuzzleManager.Instance;

    /// <summary>The building in thousandths of a plain one, as the choice of characters offers it for the next time.</summary>
    private static int Building
    {
        get
        {
            var factors = PlacementScore.Sum(Scoring.GetNormalCombosCount(), Scoring.GetBurnCombosCount());
            // Divides the summed factors by the pieces of the level and rounds up: factors of 40
            // over 20 pieces make 2 for each piece before scaling. A count of 0 is raised to 1 to
            // avoid dividing by zero.
            return (int)MathF.Ceiling(factors / Math.Max(1, Scoring.CurLevelTotalPieceCount) * PlacementScore.Thousandths);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        DetailBtn.SetActive(!SecondWorldManager.Instance.IsAutoOperate);
        Towers.ReportResult(OnResult);
        this.Listen(AdsMgr.Instance.InterstitialClosed, OnInterstitialClosed);
    }

    private void OnResult(NetReply<TowerChallengeLevelFinishData> reply)
    {
        // Data is read only after Accept returns true; Leave is handed over as the way out.
        if (!IsDestroyed && Towers.Accept(reply, Leave)) Show(reply.Data!);
    }

    private void Show(TowerChallengeLevelFinishData data)
    {
        result = data;
        Content.SetActive(true);
        OutcomeText.Text = Texts.Get(data.success ? TextId.TowerFloorBuilt : TextId.TowerFloorMissed, data.towerId);
        // The storey is drawn from the reply and not from stored tower data: a success looks
        // built, a miss looks open to another try.
        var status = data.success ? TowerLevelChanllengeStatus.hadChanllenged : TowerLevelChanllengeStatus.canChanllenge;
        Storey.Show(new(data.towerId, data.levelId, 0, status), data.towerTypeId);
        Storey.SelectedImage.SetActive(true);
        TipText.Text = TipFor(data);
        FailObj.SetActive(!data.success);
        Celebration.SetActive(data.success);
        // A negative score counts as 0, and a floor that isn't known has a goal of 0.
        ShowScore(Math.Max(data.score, 0), Towers.Floor?.goalScore ?? 0);
        ShowReward(data);
        LevelSounds.Play(data.success ? "reward" : "lose");
    }

    private static string TipFor(TowerChallengeLevelFinishData data)
    {
        if (!data.success) return "";
        return data.towerTypeId == TowerAttributeValue.Activity
            ? Texts.Get(TextId.TowerNextFloorOpen)
            : $"{Texts.Get(TextId.CoinsReady)}\n{Texts.Get(TextId.CoinsUse)}";
    }

    private void ShowScore(int score, int goal)
    {
        GoalText.Text = Texts.Labelled(TextId.TowerGoal, goal);
        // Holds the number the animation has reached; the setter updates it together with the
        // text, and the getter reads it back.
        var shown = 0;
        Animate.Int(ScoreText, () => shown, value => ScoreText.Text = Texts.Number(shown = value), score, FillSeconds);
        // The float cast keeps the fraction: 750 of 1000 fills 0.75, and 1200 of 1000 stops at 1.
        // A goal of 0 is divided as 1, so any positive score fills the bar.
        var share = Math.Min((float)score / Math.Max(goal, 1), 1);
        Animate.Float(Fill, () => Fill.FillAmount, value => Fill.FillAmount = value, share, FillSeconds);
        BufferText.Text = Scoring.ChangeComboCount > 0 ? Texts.Get(TextId.TowerPropsHelped, Scoring.ChangeComboCount) : "";
    }

    private void ShowReward(TowerChallengeLevelFinishData data)
    {
        var isSky = data.towerTypeId == TowerAttributeValue.Activity;
        var goods = TowerDataManager.RewardOf(data.towerTypeId);
        Purse.Show(goods);
        RewardIcon.ShowGoods(goods);
        AdIcon.ShowGoods(goods);
        RewardText.Text = Texts.Number(data.towerToken);
        // The Sky Tower multiplies its tokens, so 20 with an awardSum of 3 offers 60. The other
        // towers get the larger amount ready-made in the reply.
        AdText.Text = Texts.Number(isSky ? data.towerToken * data.awardSum : data.adsTowerGold);
        AdBtn.RewardType = isSky ? WatchVideoRewardType.Ad_TowerToken : WatchVideoRewardType.Ad_AttriTowerResult;
        AdBtn.Owner.SetActive(TowerDataManager.HasVideos);
    }

    private void OnCoinBtnCallBack() => Take(VideoPayment.None);

    private void OnWatch() => AdBtn.Offer(payment =>
    {
        // A payment that wasn't made changes nothing, and the plain reward can still be taken.
        if (!payment.IsMade) return;
        // Set before Take, because End reads it after the reward has flown.
        allowsInterstitial = false;
        Take(payment);
    });

    /// <summary>A reward that can't be taken now waits in the tower.</summary>
    private void Take(VideoPayment payment) => Towers.TakeReward(payment, OnTaken, giveUp: Leave);

    private void OnTaken(TowerRewardPaid paid)
    {
        if (IsDestroyed) return;

        // Hidden before the animation, so neither way to the reward can be pressed again while it
        // flies.
        Rewards.SetActive(false);
        if (paid.towerTypeId == TowerAttributeValue.Activity)
            TowerReports.ReportTokens(Towers.NextFloor?.towerId ?? 0, paid.rewardItem?.itemNum ?? 0);
        var kind = UIManager.Instance.GetAnimationTypeByGoodsType(TowerDataManager.RewardOf(paid.towerTypeId));
        UIManager.Instance.ShowAnimation([kind], [Purse.Owner.Position], UIGroup.SECOND, End);
    }

    private void End()
    {
        if (IsDestroyed) return;

        var ads = AdsMgr.Instance;
        var mayShow = allowsInterstitial && Towers.GetIsAttributeTower();
        // When the ad is shown, leaving is left to OnInterstitialClosed; when it isn't allowed or
        // can't be shown, the screen leaves here.
        if (!mayShow || !ads.ShowInterstitialAdWithResult(InterstitialScene.AttributeTowerExit)) Leave();
    }

    private void OnInterstitialClosed(InterstitialScene scene)
    {
        // Ads of other scenes also raise this event and must not close the screen.
        if (scene == InterstitialScene.AttributeTowerExit) Leave();
    }

    private void OnDetailBtnCallBack()
    {
        if (result is null) return;

        UIManager.Instance.ShowUIWithInputData(
            GameState.TowerResultDetailPanel,
            UIGroup.SECOND,
            new ChallengeLevelData { levelId = result.levelId, score = result.score, operateScore = Building });
    }

    private void OnUpBtnCallBack()
    {
        var dialog = UIManager.Instance.Show<UpScoreDialog>(GameState.TowerUpDialogPanel, UIGroup.SECOND);
        // Without a current floor the dialog keeps its text, and without a dialog nothing is
        // written.
        if (Towers.Floor is { } floor)
            dialog?.GardenText.Text = Texts.Get(TextId.TowerGardenTop, floor.gardenLevelLimit, Texts.Percent(floor.limitAddition));
    }

    private void OnCloseBtnCallBack() => Leave();
}
