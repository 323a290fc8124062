/*
 * Drives the pass's tab from two sources: the manager's Changed signal, and the replies to the
 * tab's own requests. OnStart draws what is already known and then asks the server. The manager
 * adopts a reply and raises Changed before it hands the reply to OnState, so OnState only has to
 * scroll the track and then refresh the hub or start the guide. The tab keeps no copy of the
 * season; each Refresh reads it from the manager again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The pass's tab: the season's pet, the track, the tasks, and the way to the paid row.</summary>
public sealed class PetHomeBattlePanel : Component
{
    private const GuideIdType Guide = GuideIdType.PetHomeBattle;

    public HomeBattleTokenExchange Track = null!;
    public Text TimeText = null!;
    public Image PetImage = null!;
    public Image RarityImage = null!;
    public SceneObject TaskDot = null!;
    public Button ReceiveAllBtn = null!;
    public SceneObject ReceiveDot = null!;
    public SceneObject SpecialBtn = null!;
    public SceneObject OwnedMark = null!;

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    protected override void OnStart()
    {
        // Subscribed before Ask, so that the change raised by the first reply reaches Refresh.
        this.Listen(Pass.Changed, Refresh);
        TimeText.Text = PassTexts.Dates;
        ShowPet();
        Refresh();
        Ask();
        NewDayReload.Add(this, Ask, () => Ui.GetCurrentState() == GameState.OverallActivtyBar);
    }

    /// <summary>There is nothing to ask for once the finished overlay covers the tab.</summary>
    private void Ask()
    {
        // Skipping the request also skips OnState, so a finished pass neither scrolls nor starts
        // the guide.
        if (!Pass.IsFinished()) Pass.RequestActivityConfig(OnState);
    }

    private void ShowPet()
    {
        // Between seasons GetPetId gives None, and a pet without data gives null; the picture is
        // then hidden instead of showing a wrong one.
        var pet = PetDataManager.Instance.GetPetDataByPetId(Pass.GetPetId());
        PetImage.Owner.SetActive(pet is not null);
        if (pet is null) return;

        PetImage.Sprite = pet.LoadPetImage();
        RarityImage.Sprite = PetUi.RarityOf(pet);
    }

    private void OnState(NetReply<HomeBattleConfigData> reply)
    {
        // The tab may be gone when the reply arrives, so that is tested before Accept gets to
        // handle a refusal.
        if (this == null || !ActivityDialogs.Accept(reply, ActivityDialogs.LeavePage)) return;

        Pass.IsCheckDataPopPanel = true;
        Track.ScrollToPresent();
        // The levels are empty until the season's first reply, so a track with both rows taken may
        // only now count as finished, after Ask has let the request through.
        if (Pass.IsFinished()) OverallActivityManager.Instance.RefreshOverallActivity();
        else if (GuideHelper.Instance.IsCanStartGuide(Guide)) StartGuide();
    }

    private void Refresh()
    {
        Track.Refresh();
        TaskDot.SetActive(Pass.IsHaveTaskCanReceive);
        ReceiveDot.SetActive(Pass.IsHaveTokenRewardCanReceive);
        ReceiveAllBtn.IsFaded = !Pass.IsHaveTokenRewardCanReceive;
        SpecialBtn.SetActive(!Pass.IsActivatedBp);
        OwnedMark.SetActive(Pass.IsActivatedBp);
    }

    private void StartGuide()
    {
        var greeting = Texts.Get(TextId.PassGuide, Texts.Get(Pass.GetActivityLanguageId()));
        GuideMgr.Instance.Show(UIGroup.FIRST, GuideStep.Spoken(Guide, 0, greeting, ShowHelpButton) with
        {
            Target = Track.List.Owner,
            DialogPosition = new(0, -420, 0),
            HidesHand = true,
        });
    }

    /// <summary>
    /// Follows when the first step of the guide is done. Without the strip, as when another tab is
    /// open, the guide stops after the greeting.
    /// </summary>
    private static void ShowHelpButton()
    {
        if (PetHomeBattleTopInfo.Shown is not { } strip) return;

        var step = GuideStep.Spoken(Guide, 1, "", () => strip.OpenHelp(isGuide: true)) with { Target = strip.HelpBtn };
        GuideMgr.Instance.Show(UIGroup.FIRST, step);
    }

    private void OnTaskBtnClick() => Ui.ShowUI(GameState.PetHomeBattleTaskPanel, UIGroup.SECOND);

    private void OnReceiveAllBtnClick() => Track.TakeAll();

    private void OnBuyBpBtnClick() => Ui.ShowUI(GameState.PetHomeBattlePrivilegePanel, UIGroup.SECOND);
}
