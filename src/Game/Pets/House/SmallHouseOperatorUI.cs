/*
 * Holds the controls over the small house and the ways out of it. Init asks the server for the
 * room; OnRoom then starts the guide if it is due, or opens the tray at the tab left in
 * JumpToScene. Furnish swaps this screen for SmallHouseChoicePanel, which shows it again on
 * closing. The guide's first two steps run here, welcome and build button, before Begin hands over
 * to that panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>The small house's own screen: furnish it, look at it without controls, or make it the player's world.</summary>
public sealed class SmallHouseOperatorUI : DataPanelBase
{
    private const int GuideStepWelcome = 0;
    private const int GuideStepBuild = 1;

    /// <summary>
    /// Keeps OnEnabled from asking for the room before OnStart has run, as Init makes the first
    /// request.
    /// </summary>
    private bool hasStarted;
    private bool isPreviewing;

    public SceneObject BuildBtnObj = null!;
    public SceneObject BuildRedPointObj = null!;
    public SceneObject TopContentObj = null!;
    public SceneObject PersonalObj = null!;
    public SceneObject OnPreview = null!;
    public SceneObject OffPreview = null!;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    public override void Init(object? data)
    {
        // Hidden until the answer raises Changed, which lets ShowRedPoint decide by current
        // states.
        BuildRedPointObj.SetActive(false);
        RequestRoom();
    }

    public override void Reset()
    {
    }

    protected override void OnCreated() => this.Listen(House.Changed, ShowRedPoint);

    protected override void OnStart() => hasStarted = true;

    /// <summary>Gifts to a pet in its showcase may have raised the home's level, which gives the room more space.</summary>
    protected override void OnEnabled()
    {
        if (hasStarted) RequestRoom();
    }

    private static void Furnish(HouseBtnTypeEnum tab, bool isFromGuide = false)
    {
        UIManager.Instance.HideUI(GameState.SmallHouseOperatorUI);
        UIManager.Instance.ShowUIWithInputData(
            GameState.SmallHouseChoicePanel, UIGroup.FIRST, new SmallHouseChoice(tab, isFromGuide));
    }

    private void RequestRoom() => House.RequestGetGlobalData(OnRoom);

    private void OnRoom(NetReply reply)
    {
        // The answer can come after the screen is gone.
        if (IsDestroyed) return;
        // A refusal is told to the player; a missing answer ends silently here, since the request
        // offers its own retry.
        if (reply.IsRefused) OfferUi.TellCode(reply.Code);
        if (!reply.IsOk) return;

        var tab = House.JumpToScene;
        // The wish is used up once read. Left in place, it would open the tray again each time the
        // room is requested, such as on the return from the tray.
        House.JumpToScene = HouseBtnTypeEnum.None;
        // A guide that is due goes before the wished tab, which is then dropped.
        if (GuideHelper.Instance.IsCanStartGuide(GuideIdType.SmallHouse)) StartGuide();
        else if (tab != HouseBtnTypeEnum.None) Furnish(tab);
    }

    private void ShowRedPoint() => BuildRedPointObj.SetActive(House.IsShowRedPoint());

    /// <summary>Whoever left after the first model was made goes on there.</summary>
    private void StartGuide()
    {
        if (House.IsHaveUnlockFurniture()) Begin();
        else Guide(GuideStepWelcome, TextId.HouseGuideWelcome, null, PointAtBuilding);
    }

    private void PointAtBuilding() => Guide(GuideStepBuild, TextId.HouseGuideBuild, BuildBtnObj, Begin);

    private static void Begin() => Furnish(HouseBtnTypeEnum.Build, isFromGuide: true);

    private static void Guide(int number, int text, SceneObject? target, Action then)
    {
        var step = GuideStep.Spoken(GuideIdType.SmallHouse, number, Texts.Get(text), then);
        // The welcome has no target, so there is nothing for the hand to point at.
        GuideMgr.Instance.Show(UIGroup.SECOND, step with { Target = target, HidesHand = target == null });
    }

    private void OnSmallHouseEditBtnCallBack() => Furnish(HouseBtnTypeEnum.Ground);

    private void OnClickPreviewBtnCallback()
    {
        // The first tap turns false into true: the three controls vanish and OffPreview replaces
        // OnPreview. The next tap restores them.
        isPreviewing = !isPreviewing;
        foreach (var control in new[] { TopContentObj, BuildBtnObj, PersonalObj }) control.SetActive(!isPreviewing);
        OnPreview.SetActive(!isPreviewing);
        OffPreview.SetActive(isPreviewing);
    }

    private void OnPersonalBtnCallBack() => House.RequestSmallHousePersonSetData(isShown: true, reply =>
    {
        if (reply.IsRefused) OfferUi.TellCode(reply.Code);
        if (!reply.IsOk) return;

        // The world is already changed when the question appears. Cancel only keeps the player
        // here; it doesn't take the choice back.
        PlayerWorldManager.Instance.SetCurrentPlayerWorldName(Shell.SmallHouseState.SceneName);
        UIManager.Instance.ShowDialog(new(Texts.Get(TextId.ResultHomeIsSet))
        {
            IsQuestion = true,
            YesText = Texts.Get(TextId.CitySetOff),
            NoText = Texts.Get(TextId.Cancel),
            OnYes = GoHome,
        });
    });

    private static void GoHome()
    {
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowUI(GameState.Loading);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    /// <summary>The house belongs to the island; as long as that is closed, the way back leads home.</summary>
    private void OnBackBtnCallBack()
    {
        if (!PetHomeManager.Instance.IsFunctionUnlock())
        {
            GoHome();
            return;
        }

        UIManager.Instance.HideUI(GameState.SmallHouseOperatorUI);
        GameApp.State.ActiveState(StateName.PetHomeState);
    }
}
