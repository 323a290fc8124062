/*
 * Keeps the championships' tab in step with the manager. Show draws from the manager's present
 * data, at the start and whenever the manager or the unlocked characters change. Ask requests
 * fresh data, and its reply leads through OnVisit to Greet, which starts the guide or shows the
 * rewards. Outdated models and a finished count call Ask again. The buttons open other panels, and
 * a tap on a guard also switches off the guard hint.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The championships' tab: who scores best now, the models of the ranking period, and the places.</summary>
public sealed class ChampionshipsMainPanel : Component
{
    /// <summary>
    /// Set from the request until its reply, whatever the reply is.
    /// </summary>
    private bool isAsking;

    public Text DateText = null!;
    public Text SignText = null!;
    public Text PropertyText = null!;
    public SceneObject Board = null!;
    public ChampionshipGuard Guard = null!;
    public SceneObject GuardHint = null!;
    public ChampionshipsLevelItem Model = null!;
    public ChampionshipRanks Ranks = null!;
    public ChampionshipNotice Notice = null!;
    public SceneObject PackBtn = null!;
    public SceneObject KitBtn = null!;
    public SceneObject TokenDot = null!;
    public Tween ExchangeBtn = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Looked up at each use, and null while the bar or its strip is missing.
    /// </summary>
    private static ChampionshipsActivityTopInfo? Strip => HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?
        .Owner.GetBelow<ChampionshipsActivityTopInfo>();

    protected override void OnStart()
    {
        this.Listen(Manager.Changed, Show);
        this.Listen(CharacterDataManager.Instance.UnlockChanged, _ => Show());
        NewDayReload.Add(this, Ask, () => Ui.GetCurrentState() == GameState.OverallActivtyBar);
        // Draws what the manager already has, without waiting for the server.
        Show();
        Ask();
    }

    /// <summary>One visit at a time: each shows the rewards that it has paid.</summary>
    private void Ask()
    {
        if (isAsking) return;

        isAsking = true;
        Manager.RequestActivityConfig(OnVisit);
    }

    private void OnVisit(NetReply<ChampionshipsConfigData> reply)
    {
        // Cleared before anything else, since a refused reply must not block the next Ask.
        isAsking = false;
        if (this != null && ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) Greet(reply.Data!);
    }

    private void Show()
    {
        PackBtn.SetActive(Manager.IsActivatedNotDelay() && !Manager.GetIsBuySaleGift());
        KitBtn.SetActive(Manager.IsShowPurchaseBtn() && !Manager.IsUnlockAllLevel());
        ExchangeBtn.Owner.SetActive(!Manager.IsUnlockAllLevel());
        ExchangeBtn.Enabled = Manager.GetCanExchangeLevel();
        DateText.Text = Manager.GetActivityDateStr();
        DateText.Owner.Parent!.SetActive(Manager.IsActivatedNotDelay());
        // The parts above need no config data; those below do, and keep their look until it comes.
        if (Manager.Data is not { } data) return;

        SignText.Text = Texts.Get(TextId.ChampionshipSign, Manager.DescribeSign());
        PropertyText.Text = Texts.Get(TextId.ChampionshipProperty, Manager.DescribeProperties());
        TokenDot.SetActive(data.isScoreRedBool == 1);
        Guard.ShowCopies(data.guardianCharList, (card, guard) => card.Show(guard, OnGuard));
        // The hint stays hidden while the guide can still start, and after a guard has been
        // tapped.
        GuardHint.SetActive(Manager.IsActivatedNotDelay() && !ChampionshipKeys.HasSeenGuard.Value
            && !GuideHelper.Instance.IsCanStartGuide(GuideIdType.Championships));
        Model.ShowCopies(data.champShipModel, (card, model) => card.Show(model, Ask));
        Ranks.Show(data.champRankList, data.myRank);
        Notice.Show(data, Ask);
    }

    /// <summary>The first visit is explained, any other one begins with what the player has won.</summary>
    private void Greet(ChampionshipsConfigData data)
    {
        // The rewards have two triggers: closing the rules that the guide opens, or the call below
        // when no guide starts.
        void ShowWon() => ChampionshipRewards.ShowVisit(data, Manager.MarkOpened);
        // The guide needs the strip's help button, so without a strip it is skipped.
        if (Manager.IsActivatedNotDelay() && Strip.OrNone() is { } strip)
        {
            var guide = new EventGuide(
                GuideIdType.Championships, TextId.Championships, Manager, Board, strip.HelpBtn,
                () => strip.OpenHelp(isGuide: true, ShowWon));
            if (guide.TryStart()) return;
        }

        ShowWon();
    }

    private void OnGuard(ChampionshipsRoleGuard guard)
    {
        ChampionshipKeys.HasSeenGuard.Value = true;
        GuardHint.SetActive(false);
        Ui.ShowUIWithInputData(GameState.ChampionshipsRoleGuardPanel, UIGroup.SECOND, guard);
    }

    private void OnTokenBtnClick() => Ui.ShowUI(GameState.ChampionshipsTokenRewardPanel);

    private void OnRankRewardBtnClick() => Ui.ShowUI(GameState.ChampionshipsRankRewardPanel);

    private void OnPackBtnClick() => ChampionshipsSaleGiftPanel.Open();

    private void OnKitBtnClick() => Ui.ShowUI(GameState.ChampionshipsBuyKitPanel, UIGroup.SECOND);

    private void OnExchangeBtnClick() => Manager.OpenDetails();

    private void OnLastRankBtnClick()
    {
        // No data, no earlier list and an empty list all end in the toast.
        if (Manager.Data is { preRankList: { Count: > 0 } last })
            Ui.ShowUIWithInputData(GameState.ChampionshipsLastRankPanel, UIGroup.SECOND, last);
        else HomeUi.Toast(TextId.NoEarlierRanking);
    }
}
