using Brenvale.Engine;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Festival;

/// <summary>
/// The festival's street at dusk. The first tab has the daily gifts, the gift bags and the diamond cards, and closes earlier; the second
/// one has the tasks and the reward tracks.
/// </summary>
public sealed class FestivalMainPanel : DataPanelBase, IReopens
{
    private const float SecondsToBox = 1;

    public Text FestivalTitleText = null!;
    public Text ActivityTimeText = null!;
    public Toggle AnniversaryTabObj = null!;
    public Toggle Anniversary1TabObj = null!;
    public SceneObject AnniversaryRedObj = null!;
    public SceneObject Anniversary1RedObj = null!;
    public SceneObject FortuneLock = null!;
    public SceneObject GiftPage = null!;
    public SceneObject RewardPage = null!;

    /// <summary>The offers; shown while the first tab runs, like the diamond cards above them.</summary>
    public SceneObject EventGifts = null!;

    private FestivalUIType current;
    private bool areOffersDue;
    private bool hasEnded;
    private bool wasBoxOffered;

    private static FestivalManager Festival => FestivalManager.Instance;

    Func<bool> IReopens.Reopener
    {
        get
        {
            var tab = current;
            return () =>
            {
                if (!Festival.IsActivated()) return false;
                Festival.ShowFestivalUIByType(tab);
                return true;
            };
        }
    }

    public override void Init(object? data)
    {
        if (data is not FestivalUIType tab) return;

        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySoundBg("overallactivity_track");
        this.OpenInSteps(() => Open(tab), ShowOffers);
    }

    public override void Reset()
    {
    }

    /// <summary>Runs for the tab that goes off, too.</summary>
    public void OnTab(int tab)
    {
        var toggle = (FestivalUIType)tab == FestivalUIType.Festival ? AnniversaryTabObj : Anniversary1TabObj;
        if (toggle.IsOn && (FestivalUIType)tab != current) Select((FestivalUIType)tab);
    }

    public void OnCloseBtnCallBack() => EventScreen.Leave(GameState.FestivalMainPanel);

    public void OnGotoFortuneBtnClick() => FestivalRoutes.GoToFortuneTower();

    protected override void OnCreated()
    {
        this.Listen(Festival.EntranceChanged, Refresh);
        this.Listen(LanguageManager.LanguageChanged, () => Festival.EntranceChanged.Raise());
    }

    private static void OfferBox()
    {
        if (UIManager.Instance.GetCurrentState() == GameState.FestivalMainPanel) FestivalBox.OfferHeld();
    }

    /// <summary>A box that the player has left closed is offered again, once a visit.</summary>
    private void OnState(NetReply reply)
    {
        if (!ActivityDialogs.Accept(reply, OnCloseBtnCallBack) || wasBoxOffered) return;

        wasBoxOffered = true;
        CallLater(OfferBox, SecondsToBox);
    }

    private void Open(FestivalUIType tab)
    {
        Festival.NoteVisit();
        Select(tab);
    }

    private void ShowOffers()
    {
        areOffersDue = true;
        Refresh();
    }

    private void Select(FestivalUIType tab)
    {
        current = tab;
        Refresh();
        Festival.RequestActivityGlobalData(this, OnState);
    }

    /// <summary>When the first tab closes, the second one takes its place.</summary>
    private void Refresh()
    {
        if (!Festival.IsFirstTabShown || current == FestivalUIType.Gacha) current = FestivalUIType.Rebate;
        var isFirst = current == FestivalUIType.Festival;
        (isFirst ? AnniversaryTabObj : Anniversary1TabObj).IsOn = true;
        AnniversaryTabObj.Owner.SetActive(Festival.IsFirstTabShown);
        FortuneLock.SetActive(!FortuneManager.Instance.GetIsFunctionUnlock());
        AnniversaryRedObj.SetActive(Festival.GetIsShowFestivalRedPoint());
        Anniversary1RedObj.SetActive(Festival.GetIsShowLimitedRebateRedPoint());
        GiftPage.SetActive(isFirst);
        RewardPage.SetActive(!isFirst);
        EventGifts.SetActive(areOffersDue && Festival.IsTab1Activated());
        FestivalTitleText.Text = Texts.Get(Festival.GetActivityLanguageId());
        var end = isFirst && Festival.IsTab1Activated() ? Festival.FirstTabEnd : Festival.End ?? default;
        Countdown.Show(ActivityTimeText, end, onEnded: OnTimeOver);
    }

    private void OnTimeOver()
    {
        if (Festival.IsActivated())
        {
            // What is on the tabs changes with the server's answer.
            Select(current);
            return;
        }

        if (hasEnded) return;

        hasEnded = true;
        ActivityDialogs.ShowEnded();
    }
}
