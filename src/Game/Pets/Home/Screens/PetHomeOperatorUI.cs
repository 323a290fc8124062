/*
 * Runs the island's main screen: it draws the pet places and red points, collects waiting tokens
 * and opens the pet, building, gift and house screens. Init starts the first-visit guide or asks
 * for the home data, and the answer reaches OnHome, which continues the guide, jumps to a
 * requested place or tries a pop-up. Refresh redraws from the manager whenever the home changes.
 * While guide is set it takes over the steps after fetching and collecting.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The island's own screen: collects what the pets have found, and leads to all that can be done there.</summary>
public sealed class PetHomeOperatorUI : DataPanelBase
{
    /// <summary>
    /// Keeps an OnEnabled that comes before OnStart from requesting data, since Init already takes
    /// care of the first load.
    /// </summary>
    private bool hasStarted;
    /// <summary>
    /// Holds only until the first accepted home answer, so later fetches do not count as a new
    /// arrival.
    /// </summary>
    private bool isJustEntered;
    /// <summary>
    /// Null when the first-visit guide cannot start; several methods choose their path by this.
    /// </summary>
    private PetHomeGuide? guide;
    /// <summary>
    /// Places reported by the last collection outside the guide, kept until OfferOtherPlace uses
    /// them.
    /// </summary>
    private List<int> emptied = [];

    public SceneObject TopContentObj = null!;
    public SceneObject Controls = null!;
    public SceneObject PetBtnObj = null!;
    public SceneObject BuildBtnObj = null!;
    public SceneObject GiveGiftObj = null!;
    public SceneObject TokenItemParent = null!;
    public SceneObject NoPetsPlacedText = null!;
    public Button ReceiveTokenBtn = null!;
    public SceneObject ReceiveRedPointImage = null!;
    public SceneObject PetRedPointObj = null!;
    public SceneObject BuildRedPointObj = null!;
    public SceneObject SmallHouseRedPoint = null!;
    public SceneObject OnPreview = null!;
    public SceneObject OffPreview = null!;

    private PieceTray places = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <param name="data">True when the player has just come to the island.</param>
    public override void Init(object? data)
    {
        isJustEntered = data is true;
        if (GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetHome)) guide = new PetHomeGuide(this);
        if (guide is not null) guide.Start();
        else Home.RequestGetGlobalData(isMainUi: true);
    }

    public override void Reset()
    {
        // The preview flag lives in the manager and outlasts this screen, so it has to be switched
        // back here.
        if (Home.IsInPreview) TogglePreview();
    }

    /// <summary>Collects all tokens that wait.</summary>
    public void OnClickReceiveBtnCallback()
    {
        // Read before the request, because the reply carries the new total. With 120 before and
        // 150 in the reply, 30 tokens fly.
        var before = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken);
        Home.RequestReceiveTokenResData(reply =>
        {
            if (IsDestroyed || !PetUi.Accept(reply)) return;

            PetUi.FlyTokens(TopContentObj.Get<PetHomeTopContent>()!.HomeTokens, reply.Data!.homeToken - before);
            // In the guide the emptied places are not kept, as the guide decides what comes next.
            if (guide is not null) guide.OnCollected();
            else emptied = reply.Data.rewardPointList;
            // With an unchanged level the offer comes at once. After a rise it waits for
            // PetHomeUpLevelPanel.Closed, to which OnCreated has tied the same method.
            if (reply.Data.beforeHomeLevel == reply.Data.homeLevel) OfferOtherPlace();
        });
    }

    protected override void OnCreated()
    {
        places = new PieceTray(TokenItemParent, "prefab/UI/PetHome/Pet/PetTokenItem");
        this.Listen(Home.Changed, Refresh);
        this.Listen(Home.HomeAnswered, OnHome);
        this.Listen(PetHomeUpLevelPanel.Closed, OfferOtherPlace);
        this.Listen(TimeManager.OnSecondsChange, _ => TellSeasonEnd());
        this.Listen(TimeManager.OnMinutesChange, _ => Home.RefreshPets());
        Refresh();
    }

    protected override void OnStart() => hasStarted = true;

    /// <summary>The pets have gone on while the player was at a pet's showcase.</summary>
    protected override void OnEnabled()
    {
        if (hasStarted) Home.RequestGetGlobalData(isMainUi: true);
    }

    /// <summary>What was reached and not taken is paid with the news of the activities that the way out asks for.</summary>
    private static void TellSeasonEnd()
    {
        var pass = PetHomeBattleManager.Instance;
        if (!pass.IsCheckDataPopPanel || pass.GetActivityState() != ActivityOpenStateEnum.Ended) return;

        // Cleared before the message opens; this check runs every second and would otherwise open
        // it again.
        pass.IsCheckDataPopPanel = false;
        OfferUi.Tell(Texts.Get(TextId.HomeSeasonEnded), Leave);
    }

    /// <summary>Shows how a pet that finds nothing more is led elsewhere. A new level is celebrated first.</summary>
    private void OfferOtherPlace()
    {
        // The list is passed on first and then replaced by an empty one, so a later Closed signal
        // does not offer the same places twice.
        PetPointGuide.Offer(PetBtnObj, emptied, () => EnterPets(isFromGuide: true));
        emptied = [];
    }

    private static void Leave()
    {
        Ui.HideUI(GameState.PetHomeOperatorUI);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    private static void EnterPets(bool isFromGuide = false)
    {
        Home.EnterEditMode(PetHomeEditMode.Pet);
        // The choice panel is looked up only after edit mode has been entered, and a missing panel
        // simply skips the guided opening.
        if (isFromGuide) Ui.GetObjByGameState(GameState.PetChoicePanel).OrNone()?.Get<PetChoicePanel>()?.OpenFromGuide();
        Ui.HideUI(GameState.PetHomeOperatorUI);
    }

    private static void EnterBuilding(BuildChoice choice)
    {
        Home.EnterEditMode(PetHomeEditMode.Build, choice);
        Ui.HideUI(GameState.PetHomeOperatorUI);
    }

    private void OnHome(NetReply<PetHomeConfigResData> reply)
    {
        if (!PetUi.Accept(reply)) return;

        // The target is taken and cleared at once, so the next home answer, such as one from
        // OnEnabled, does not jump again. This also drops it while the guide runs.
        var target = Home.JumpToScene;
        Home.JumpToScene = HomeJumpToScene.None;
        // The guide comes before a jump, and a jump before the pop-up. Both flags below are
        // cleared whichever branch ran, so a pop-up passed over here is not made up for by the
        // next answer.
        if (guide is not null) guide.OnHome();
        else if (target != HomeJumpToScene.None) Jump(target);
        else if (isJustEntered || Home.IsCheckPop) PetPopUp.TryShow();
        (isJustEntered, Home.IsCheckPop) = (false, false);
    }

    private static void Jump(HomeJumpToScene target)
    {
        // AllPet leads to the pets and their list; other targets lead to building, and only
        // AllBuild shows the plans there.
        if (target != HomeJumpToScene.AllPet)
        {
            EnterBuilding(new(BuildBtnTypeEnum.Build, ShowsPlans: target == HomeJumpToScene.AllBuild));
            return;
        }

        EnterPets();
        Ui.ShowUI(GameState.PetListPanel);
    }

    private void Refresh()
    {
        var points = Home.GetAllPetPoints().FindAll(point => point.IsOpen());
        var hasPets = points.Exists(point => !point.IsFree());
        // With at least one pet placed, free open places are drawn too: three open places and one
        // pet give three items. With no pet the tray gets an empty list and the text below takes
        // its place.
        places.Fill<PetTokenItem, PetPoint>(hasPets ? points : [], (item, point) => item.Show(point));
        NoPetsPlacedText.SetActive(!hasPets);
        ReceiveTokenBtn.Interactable = Home.GetWaitingTokens() > 0;
        ReceiveRedPointImage.SetActive(Home.GetWaitingTokens() > 0);
        PetRedPointObj.SetActive(Home.IsShowPetRedPoint());
        BuildRedPointObj.SetActive(Home.IsShowRedPointInBuild());
        SmallHouseRedPoint.SetActive(SmallHouseManager.Instance.IsShowRedPoint());
        GiveGiftObj.SetActive(PetDataManager.Instance.GetAllUnlockPetDatas().Count > 0);
    }

    private void OnBackBtnCallBack() => Leave();

    private void OnPetBtnCallBack() => EnterPets();

    /// <summary>Leads to the furniture.</summary>
    public void OnItemBtnCallBack() => EnterBuilding(new(BuildBtnTypeEnum.Build, IsFromGuide: guide is not null));

    private void OnClickTokenParentUiCallback() => Ui.ShowUI(GameState.PetTokenDetailsPanel, UIGroup.SECOND);

    private void OnGiveGiftBtnClick()
    {
        // The pattern matches only a list with a first entry, so without an unlocked pet the tap
        // does nothing.
        if (PetDataManager.Instance.GetAllUnlockPetDatas() is [var first, ..]) PetShowManager.Instance.ShowPet(first.PetId);
    }

    private void OnPersonalBtnCallBack() => Ui.ShowUI(GameState.PetHomeSettingPanel);

    private void OnSmallHouseEnterBtnCallBack()
    {
        Home.IsNotRequestActivityState = true;
        SmallHouseManager.Instance.LoadSmallHouseScene();
    }

    private void OnClickPreviewBtnCallback() => TogglePreview();

    private void TogglePreview()
    {
        // The flag is flipped first because all lines below read its new value. Going from off to
        // on hides the strip, Controls and OnPreview and shows OffPreview; ShowHome then redraws
        // the island by the same flag.
        Home.IsInPreview = !Home.IsInPreview;
        TopContentObj.SetActive(!Home.IsInPreview);
        Controls.SetActive(!Home.IsInPreview);
        OnPreview.SetActive(!Home.IsInPreview);
        OffPreview.SetActive(Home.IsInPreview);
        Home.ShowHome();
    }
}
