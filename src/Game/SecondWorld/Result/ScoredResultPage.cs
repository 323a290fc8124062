/*
 * Shows how a second-world level ended, pays its rewards and leads out of it. Show fills the page
 * from one result; Take requests a reward, writes what is still open into that same result and has
 * Refresh redraw the offers. Closing is a chain of callbacks: open rewards are taken, the coins
 * fly, the box is shown, a won wheel may open, and SecondWorldResultPanel.ExitBattling comes last.
 * Each link must call the next one even when it has nothing to show.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The stars, the score and the rewards of a second-world level, with the ways to play it again or better.</summary>
public sealed class ScoredResultPage : Component
{
    private const float SecondsPerStar = 0.45f;

    public Image PuzzleImg = null!;
    public Text PuzzleImgName = null!;
    public List<SceneObject> Stars = [];
    public Text ScoreText = null!;
    public SceneObject NewRecordObj = null!;
    public SceneObject WinObj = null!;
    public SceneObject FailObj = null!;
    public SceneObject UpBtn = null!;
    public SceneObject DetailBtn = null!;
    public SceneObject Celebration = null!;

    /// <summary>Hidden; every first reward is a copy of it.</summary>
    public CommonRewardInfoItem FirstReward = null!;
    public SceneObject FirstRewards = null!;
    public ScoredCoins Coins = null!;
    public TreasureBoxButton Box = null!;
    public SceneObject EndBackObj = null!;
    public CoinFlight Flight = null!;
    public WonWheel Wheel = null!;

    /// <summary>The coins that the close button pays while a ticket for more is offered.</summary>
    public SceneObject PlainCoins = null!;
    public Text PlainCoinsText = null!;

    /// <summary>
    /// Shared with Coins and the detail panel. Take changes getCoin and getBox in place, so they
    /// see the new state without a new object.
    /// </summary>
    private ChallengeLevelData result = new();

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private SecondWorldResultPanel Panel => Owner.GetAbove<SecondWorldResultPanel>(withInactive: true)!;

    private PuzzleName Level => (PuzzleName)result.levelId;

    /// <summary>
    /// A box counts only in the state Ready; with any other state and no coins the close button
    /// leaves without a request.
    /// </summary>
    private bool HasRewards => result.getCoin || result.getBox == TreasureBoxState.Ready;

    public void Show(ChallengeLevelData data, bool isInterrupted)
    {
        result = data;
        Owner.SetActive(true);
        // An interrupted result also counts the old stars: with newStar 0 and oldStar 2 it is won,
        // while the same numbers straight after a level mean a loss.
        var isWon = Math.Max(data.newStar, isInterrupted ? data.oldStar : 0) > 0;
        GuideHelper.Instance.SetSecondWorldBattleResult(isWon ? 2 : 1);
        PuzzleImgName.Text = DescriptionPage.NameOf(Level);
        ScoreText.Text = Texts.Number(data.score);
        // A negative oldStar hides the badge even when the score is new.
        NewRecordObj.SetActive(data is { newScore: true, oldStar: >= 0 });
        WinObj.SetActive(isWon);
        FailObj.SetActive(!isWon);
        Celebration.SetActive(isWon);
        DetailBtn.SetActive(!World.IsAutoOperate);
        FirstRewards.SetActive(data.firstRewardList.Count > 0);
        FirstReward.ShowCopies(data.firstRewardList, (copy, item) => copy.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum)));
        Flight.ShowPurse();
        LoadPicture();
        LightStars(data.newStar);
        Refresh(isInterrupted);
        LevelSounds.Play(isWon ? "reward" : "lose");
        CallLater(TryShowGuide, 1);
    }

    /// <summary>Takes a reward. Only its own reply answers it, and a repeat after a failure is the same request.</summary>
    /// <param name="onTaken">Runs when something was paid.</param>
    public void Take(GetLevelRewardType type, bool isVip, bool costAds, Action<GetLevelRewardData> onTaken) =>
        World.RequestLevelReward(Level, type, isVip, costAds, reply =>
        {
            // The reply can arrive after the page was destroyed, or AdPropsUsePanel may deal with
            // it; either way nothing changes here.
            if (this == null || AdPropsUsePanel.Explains(reply)) return;
            // Without data the state of the rewards is unknown, so the result stays as it is and
            // the player may send the same request again or give up.
            if (reply.Data is not { } data)
            {
                RequestDialogs.AskToRetry(TextId.NoNetwork, reply.SendAgain, () => OnGivenUp(type));
                return;
            }

            (result.getCoin, result.getBox) = (data.getCoin, data.getBox);
            World.ClearExceptionLevelData(false, result.levelId);
            // Comes before the payment is shown, so that offers already used up are gone while the
            // coins fly. It also runs when the reply is not OK but has data, which corrects a page
            // that still offers a taken reward.
            Refresh(isInterrupted: false);
            if (reply.IsOk) onTaken(data);
            else HomeUi.Tell(Texts.Get(TextId.RewardAlreadyTaken));
        });

    public void OnCloseBtnCallBack()
    {
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;
        // One request takes everything that is open. ShowPaid and ShowBox each pass straight on if
        // the reply does not list their reward, so with a box alone the coin flight is skipped.
        if (!HasRewards) Close();
        else Take(GetLevelRewardType.All, isVip: false, costAds: false, data => Coins.ShowPaid(data, () => ShowBox(data, Close)));
    }

    public void OnTreasureBoxClick()
    {
        if (result.getBox == TreasureBoxState.Ready)
            Take(GetLevelRewardType.TreasueBox, isVip: false, costAds: false, data => ShowBox(data, null));
    }

    internal void Refresh(bool isInterrupted)
    {
        // Must come first: it decides whether Coins.Normal is active, which PlainCoins depends on
        // below.
        Coins.Show(result, isInterrupted);
        Box.Show(result.getBox, result.boxType);
        EndBackObj.SetActive(!result.getCoin);
        PlainCoins.SetActive(result.getCoin && !Coins.Normal.ActiveSelf);
        PlainCoinsText.Text = Texts.Number(result.coin);
    }

    protected override void OnCreated() =>
        this.Listen(UIManager.PanelHidden, OnPanelClosed);

    /// <summary>The wheel and the box pay coins, too, while they lie over the page.</summary>
    private void OnPanelClosed(GameState current, GameState closed)
    {
        if (closed is GameState.SecondWorldTurnTablePanel or GameState.TreasureBoxRewardPanel) Flight.ShowPurse();
    }

    /// <summary>The result has been read, so now a won wheel may open over it; the level is left when that closes.</summary>
    private void Close()
    {
        if (!Wheel.TryOpen(Level, Leave)) Leave();
    }

    private void Leave() => Panel.ExitBattling(Coins.AllowsInterstitial);

    /// <summary>The player does not want to repeat the last request on the way out.</summary>
    private void OnGivenUp(GetLevelRewardType type)
    {
        // Only the request of the close button goes on to leave. After giving up on single coins
        // or the box, the player stays on the page and can try again.
        if (type == GetLevelRewardType.All) Close();
    }

    private void ShowBox(GetLevelRewardData data, Action? then)
    {
        // The next step must still run without a box, or the page would never close.
        if (!data.rewardTypeList.Contains(GetLevelRewardType.TreasueBox))
        {
            then?.Invoke();
            return;
        }

        // The next step travels with the input, for the box panel to run. It is null when the
        // player opened the box by its own button, and the page then stays.
        UIManager.Instance.ShowUIWithInputData(GameState.TreasureBoxRewardPanel, UIGroup.SECOND,
            new TreasureBoxReward(result.boxType, result.boxItemList, data.blueBoxTimes, then));
    }

    private void LoadPicture()
    {
        // Hidden until the picture has loaded, and kept hidden if there is none. The load may
        // outlast the page, hence the check in the callback.
        PuzzleImg.Enabled = false;
        BrenAssetBundleManager.GetAsset<Sprite>(BundleNames.Model(Level), picture =>
        {
            if (!IsDestroyed) (PuzzleImg.Sprite, PuzzleImg.Enabled) = (picture, picture != null);
        });
    }

    private void LightStars(int count)
    {
        for (var i = 0; i < Stars.Count; i++)
        {
            // A variable of its own for each pass: the delayed call would otherwise read i after
            // the loop has ended.
            var star = Stars[i];
            star.SetActive(false);
            if (i >= count) continue;
            // With 0.45 seconds per star, the first lights after 0.45, the second after 0.9 and
            // the third after 1.35 seconds.
            CallLater(() =>
            {
                star.SetActive(true);
                LevelSounds.Play("star");
            }, SecondsPerStar * (i + 1));
        }
    }

    private void TryShowGuide()
    {
        var guide = GuideHelper.Instance.GetCanShowGuideTypeByScene(GuideAllScene.SecondWorldLevelResultUI);
        // The tip points at UpBtn, so it needs that button to be in sight.
        if (guide != GuideIdType.LevelFailedTip || !UpBtn.IsActive) return;
        World.ShowSecondWorldUpFightGuideDialog(default, UpBtn, () =>
        {
            World.FinishFailedTipGuide();
            OnUpBtnCallBack();
        });
    }

    private void OnUpBtnCallBack() => UIManager.Instance.ShowUI(GameState.UpScoreDialog, UIGroup.SECOND);

    private void OnTreasureBoxHelpClickBack() => UIManager.Instance.ShowUI(GameState.TreasureBoxInfoPanel, UIGroup.SECOND);

    private void OnDetailBtnCallBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.SecondWorldResultDetailPanel, UIGroup.SECOND, result);

    private void OnClickReplayBtn() =>
        UIManager.Instance.ShowCommonDialog(CommonDialogEnum.Replay, () => World.StartPuzzleRequest(Level, OnConfig));

    private void OnConfig(NetReply<ResStartChallengeData> reply)
    {
        if (!reply.IsOk)
        {
            RequestDialogs.AskToRetry(TextId.NoConnection, reply.SendAgain);
            return;
        }

        // SecondWorldResultPanel reads this after the replay: a level that already has three stars
        // gives a result only if it is marked as a replay. EndLevel clears the mark.
        World.IsThreeStarReplay = World.GetPuzzleLevelStarNum(Level) == 3;
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoicePanel, UIGroup.SECOND, new CharacterChoice(Level, IsReplay: true));
    }
}
