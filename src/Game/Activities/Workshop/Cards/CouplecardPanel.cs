/*
 * Connects a round's data and controller to the screen: made pairs refresh the counts, and the end
 * of the round books the prize and then opens the end panel. Help goes through Offer, which pauses
 * the game, asks, and applies the effect only after the purchase. A slowdown is counted down here
 * each frame, while the controller holds the time scale.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Workshop;

/// <summary>A round of the card game: the road, what was won so far, and the help that is sold.</summary>
public sealed class CouplecardPanel : Component
{
    private float slowSeconds;
    private float slowedBy;

    public CouplecardGameController Game = null!;
    public CardNodeScript Node = null!;
    public Text ProgressText = null!;
    public SceneObject Progress = null!;
    public Button HelpBtn = null!;
    public Button SlowBtn = null!;
    public Text SlowPrice = null!;
    public Button SkipBtn = null!;
    public Text SkipPrice = null!;
    public SceneObject SlowTime = null!;
    public Text SlowTimeText = null!;

    internal static CouplecardPanel? Current => HomeUi.Find<CouplecardPanel>(GameState.CouplecardPanel);

    private static CouplecardGameDataModule Data => CouplecardGameDataModule.Instance;

    protected override void OnStart()
    {
        // Only a default round deals each pair once. In an unlimited one the cards come round
        // again and CardsLeft drops below zero: 12 cards and 7 pairs give 12 - 14 = -2.
        Progress.SetActive(Data.ModeType == CouplecardModeType.Default);
        SlowPrice.Text = $"{CouplecardAid.SlowdownOf(Data.ModeType).Price}";
        SkipPrice.Text = $"{CouplecardAid.Skip.Price}";
        this.Listen(Data.Paired, OnPaired);
        this.Listen(Game.Ended, OnEnded);
        Refresh([]);
        // The guide's last step makes the buttons usable again.
        SetUsable(!Data.IsGuide);
        new CouplecardGuide(this).Watch();
    }

    protected override void OnFrame()
    {
        if (slowSeconds <= 0) return;
        slowSeconds -= App.Current.Clock.FrameTime;
        // Rounded up, so 2.4 seconds show as 3 and 0 appears only when the slowdown ends.
        SlowTimeText.Text = $"{MathF.Ceiling(slowSeconds)}";
        if (slowSeconds <= 0) EndSlowdown();
    }

    /// <summary>During the guide nothing is for sale.</summary>
    internal void SetUsable(bool isUsable) => HelpBtn.Interactable = SlowBtn.Interactable = SkipBtn.Interactable = isUsable;

    private void OnPaired(IReadOnlyList<int> kinds) => Refresh(kinds);

    private void Refresh(IReadOnlyList<int> gained)
    {
        // Kinds in gained play their small animation; the empty list at the start plays none. Two
        // new pairs of one kind still animate it once.
        Node.ShowCopies(Data.NeedCoupleDatas.Keys, (node, kind) => node.Show(kind, Data.GetScoreByID(kind), gained.Contains(kind)));
        ProgressText.Text = $"{Data.CardsLeft}";
    }

    private void OnEnded(CouplecardResult result)
    {
        // Booked at once, so the prize does not depend on the end panel, which opens 0.9 seconds
        // later.
        CouplecardPrize.Book(result);
        CallLater(() => HomeUi.Open<CouplecardEndPanel>(GameState.CouplecardEndPanel).OrNone()?.Init(result), 0.9f);
    }

    private void OnClickHelp() => UIManager.Instance.ShowUI(GameState.CouplecardHelpPanel);

    private void OnClickSlowdown() => Offer(CouplecardAid.SlowdownOf(Data.ModeType), StartSlowdown);

    private void OnClickSkip() => Offer(CouplecardAid.Skip, () =>
    {
        // The pairs must be counted before the round ends, since the booking and the end panel
        // work from these counts.
        Data.AddAllCouple();
        Game.EndGame(CouplecardResult.SuccesSkip);
    });

    /// <summary>Sells some help. The road waits until the player has bought it or gone on without.</summary>
    private void Offer(CouplecardAid aid, Action onBought)
    {
        if (!Game.IsPlaying) return;
        // Taken once, outside Ask, because Ask runs again after diamonds were bought. Each way out
        // of the dialogs has to end in one GoOn: without it the road stays still, and a second one
        // could lift another dialog's pause.
        Game.PauseGame(true);
        Ask();

        void Ask()
        {
            var mode = Data.ModeTypeData;
            // The multiplier is turned into a percent, so 0.3 is shown as 30. A text without a
            // place for the duration simply leaves it out.
            var question = Texts.Get(aid.Question, aid.Price, (int)MathF.Round(mode.SlowdownMultipleu * 100), (int)mode.SlowdownDuration);
            HomeUi.Open<ExchangePropsByDiamondDialog>(GameState.ExchangePropsByDiamondDialog).OrNone()?.Init(
                "", question, aid.Tip > 0 ? Texts.Get(aid.Tip) : "", Give, SellDiamonds, GoOn, aid.Price, aid.Scene,
                aid.Picture);
        }

        void Give()
        {
            Report(aid);
            onBought();
            // Also runs after a skip. The road stays still then, because EndGame has already
            // cleared IsPlaying.
            GoOn();
        }

        void SellDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
            aid.Price, buySuccessCallBack: Ask, closeCallBack: GoOn);

        void GoOn() => Game.PauseGame(false);
    }

    private static void Report(CouplecardAid aid)
    {
        WorkShopManager.Instance.SendAfData(aid.Report);
        ThinkingMgr.Instance.Dispatch(aid.Event, aid.Price);
    }

    private void StartSlowdown()
    {
        var mode = Data.ModeTypeData;
        (slowSeconds, slowedBy) = (mode.SlowdownDuration, Game.TimeScale * mode.SlowdownMultipleu);
        Game.SetScaleTime(Game.TimeScale - mode.SlowdownMultipleu);
        SlowTime.SetActive(true);
        // In an unlimited round no second slowdown can be bought until EndSlowdown enables the
        // button again.
        SlowBtn.Interactable = Data.ModeType == CouplecardModeType.Default;
    }

    /// <summary>An endless round stays as slow as it is and grows faster by itself.</summary>
    private void EndSlowdown()
    {
        if (Data.ModeType == CouplecardModeType.Default) Game.SetScaleTime(Game.TimeScale + slowedBy);
        SlowTime.SetActive(false);
        SlowBtn.Interactable = true;
    }
}
