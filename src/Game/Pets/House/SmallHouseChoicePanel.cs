/*
 * Runs the tray from which the player furnishes the small house. Init opens the chosen tab; Open
 * switches the visible tray, tells the scene whether taps select pieces and fills the cells
 * through Refresh, which also runs whenever the house data changes. Cells call back into Place or
 * AskForFloor, which hand over to SmallHouseManager. Tabs, TabDots, ItemParentObjList and the
 * trays share the numbering of HouseBtnTypeEnum, so their order has to stay in step. Opened from
 * the guide, the panel leads to a model that can be made, then to the explanation of decorations.
 */
using Brenvale.Engine;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Furnishes the small house: a tray with floors, models and decorations over the scene.</summary>
public sealed class SmallHouseChoicePanel : DataPanelBase
{
    private const int GuideStepTab = 2;
    private const int GuideStepModel = 3;
    private const int GuideStepExplain = 5;
    private const string ModelCell = "prefab/UI/SmallHouse/Builds/HouseModelItem";
    private const string DecorationCell = "prefab/UI/PetHome/Decorate/DecorateItem";
    private const float GuideSeconds = 0.1f;
    /// <summary>
    /// How long a piece may load before the waiting panel appears.
    /// </summary>
    private const float PatientSeconds = 0.2f;

    private readonly Dictionary<HouseBtnTypeEnum, PieceTray> trays = [];
    /// <summary>
    /// None until the first Open, which keeps Refresh from looking for a tray that doesn't exist.
    /// </summary>
    private HouseBtnTypeEnum tab = HouseBtnTypeEnum.None;
    private bool isFromGuide;
    /// <summary>
    /// True from the start of a load until OnPieceLoaded; meanwhile neither another piece nor
    /// another floor can be chosen.
    /// </summary>
    private bool isLoading;

    /// <summary>In the order of <see cref="HouseBtnTypeEnum"/>, as the trays are.</summary>
    public List<Toggle> Tabs = [];
    public List<SceneObject> TabDots = [];
    public List<SceneObject> ItemParentObjList = [];
    public SceneObject NoDecorateObj = null!;

    /// <summary>Tells how to get a second floor.</summary>
    public SceneObject MoreFloorsObj = null!;
    public Text DecorateProgressText = null!;
    public SceneObject DesGuideObj = null!;
    public BuildOperateUiControl CameraControl = null!;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data)
    {
        if (data is not SmallHouseChoice choice) return;

        isFromGuide = choice.IsFromGuide;
        Tabs[(int)choice.Tab].IsOn = true;
        Open(choice.Tab);
        if (isFromGuide) CallLater(StartGuide, GuideSeconds);
    }

    public override void Reset()
    {
    }

    /// <summary>Tells the scene, which may have been loaded anew behind the tray, whether taps select pieces.</summary>
    public void PrepareScene() => PlacingScene.Current?.TakesTaps = tab != HouseBtnTypeEnum.Ground;

    protected override void OnCreated()
    {
        for (var i = 0; i < ItemParentObjList.Count; i++)
        {
            var kind = (HouseBtnTypeEnum)i;
            // Floors and models share one kind of cell, decorations have their own; Refresh must
            // fill each tray with the matching cell type.
            trays[kind] = new PieceTray(ItemParentObjList[i], kind == HouseBtnTypeEnum.Decorate ? DecorationCell : ModelCell);
        }

        this.Listen(House.Changed, Refresh);
        this.Listen(BuildRewardPanel.Closed, OnRewardTaken);
    }

    protected override void OnDestroyed() => PlacingScene.Current?.EndEditing();

    private void Close()
    {
        ForgetNews();
        PlacingScene.Current?.EndEditing();
        Ui.HideUI(GameState.SmallHouseChoicePanel);
        Ui.ShowUIWithInputData(GameState.SmallHouseOperatorUI, UIGroup.FIRST, false);
    }

    private void OnTab()
    {
        var chosen = Tabs.FindIndex(toggle => toggle.IsOn);
        // Without a toggle that is on, FindIndex gives -1 and the open tab stays; the tab already
        // open isn't opened a second time.
        if (chosen >= 0 && (HouseBtnTypeEnum)chosen != tab) Open((HouseBtnTypeEnum)chosen);
    }

    private void Open(HouseBtnTypeEnum opened)
    {
        PlacingScene.Current?.EndEditing();
        tab = opened;
        for (var i = 0; i < ItemParentObjList.Count; i++) ItemParentObjList[i].SetActive(i == (int)tab);
        PrepareScene();
        Refresh();
        // This has to follow Refresh, which reads the new tags into the order, the cells and the
        // dots. Cleared earlier, the tags would be gone before the player saw them.
        ForgetNews();
    }

    /// <summary>What was new has been seen with its tag; the tag is gone when the tab opens again.</summary>
    private void ForgetNews()
    {
        if (tab == HouseBtnTypeEnum.Decorate) PetHomeManager.Instance.ResetDecorateNewTag();
        else House.Data.ClearNewTags(floors: tab == HouseBtnTypeEnum.Ground);
    }

    private void Refresh()
    {
        // The house can change before Init has opened a tab, and None, being -1, has no tray.
        if (tab == HouseBtnTypeEnum.None) return;

        var decorations = PetHomeManager.Instance.GetOwnedDecorateBagDataList();
        if (tab == HouseBtnTypeEnum.Decorate) trays[tab].Fill<DecorateItem, DecorateBagData>(decorations, ShowDecoration);
        else trays[tab].Fill<HouseModelItem, HouseModelData>(House.Data.Owned(tab == HouseBtnTypeEnum.Ground), ShowModel);
        NoDecorateObj.SetActive(tab == HouseBtnTypeEnum.Decorate && decorations.Count == 0);
        // Owned counts a floor from its plan on, so the hint goes as soon as a second plan is
        // there, even if that floor isn't made yet.
        MoreFloorsObj.SetActive(tab == HouseBtnTypeEnum.Ground && House.Data.Owned(floors: true).Count == 1);
        if (House.Data.Room is { } room) DecorateProgressText.Text = Texts.Get(TextId.SpaceUsed, room.curSpace, room.totalSpace);
        TabDots[(int)HouseBtnTypeEnum.Ground].SetActive(House.Data.IsShowRedPoint(floors: true));
        TabDots[(int)HouseBtnTypeEnum.Build].SetActive(House.Data.IsShowRedPoint(floors: false));
        TabDots[(int)HouseBtnTypeEnum.Decorate].SetActive(PetHomeManager.Instance.IsHaveDecorateNewTag());
    }

    private void ShowDecoration(DecorateItem cell, DecorateBagData decoration)
    {
        cell.InitDecorateInfo(decoration);
        cell.Placed = Place;
    }

    private void ShowModel(HouseModelItem cell, HouseModelData model)
    {
        cell.Init(model);
        // A floor replaces the one in use and needs a confirmation; a model is added to the room
        // if there is space.
        cell.Placed = model.IsFloor ? AskForFloor : Place;
    }

    private void Place(HouseModelBase model)
    {
        // The pattern fails without a scene as well as during editing, so a tap does nothing in
        // both cases.
        if (isLoading || PlacingScene.Current is not { IsEditing: false }) return;
        // With 18 of 20 spaces used, a piece of 2 still fits, while one of 3 would make 21 and
        // gets the toast.
        if (!House.IsHaveSpaceForPlaceDecorate(model.SpacesNum))
        {
            Ui.ShowToast(Texts.Get(TextId.NoSpaceLeft));
            return;
        }

        // Flag and timer are set before loading begins. If the callback came at once and they were
        // set after it, the tray would stay blocked and the waiting panel would open for nothing.
        isLoading = true;
        CallLater(ShowWaiting, PatientSeconds);
        House.LoadDecorate(model, OnPieceLoaded);
    }

    private void ShowWaiting() => Ui.ShowUIWithInputData(GameState.NetLoadingPanel, UIGroup.SECOND, false);

    private void OnPieceLoaded(bool isThere)
    {
        // The load can outlast the panel, whose objects must not be touched then.
        if (IsDestroyed) return;

        isLoading = false;
        CancelCalls(ShowWaiting);
        // A load shorter than PatientSeconds has its timer cancelled above and never opened the
        // waiting panel.
        if (Ui.IsOpenPanel(GameState.NetLoadingPanel)) Ui.HideUI(GameState.NetLoadingPanel);
        if (!isThere) Ui.ShowToast(Texts.Get(TextId.NoConnection));
    }

    private void AskForFloor(HouseModelData floor)
    {
        if (isLoading || PlacingScene.Current is not { IsEditing: false }) return;

        // The new room is adopted before this callback runs, so the camera turns to the new floor.
        // A null code means no answer came; nothing is told here, as the request itself offers a
        // retry.
        OfferUi.Ask(Texts.Get(TextId.AskChangeFloor), () => House.RequestReplaceGroundBase(floor.Id, code =>
        {
            if (code == NetWorkErrorCode.OK) CameraControl.OrNone()?.ShowMiddle();
            else if (code is { } refusal) OfferUi.TellCode(refusal);
        }));
    }

    private void StartGuide()
    {
        // The guide starts where the player stands: with a model made only the explanation is
        // left, in the models tab the next step is the model, and elsewhere the tab is pointed at
        // first.
        if (House.IsHaveUnlockFurniture()) OnRewardTaken();
        else if (tab == HouseBtnTypeEnum.Build) ShowModelGuide();
        else Guide(GuideStepTab, TextId.HouseGuideModels, Tabs[(int)HouseBtnTypeEnum.Build].Owner, OpenModelsFromGuide);
    }

    private void OpenModelsFromGuide()
    {
        Tabs[(int)HouseBtnTypeEnum.Build].IsOn = true;
        // ShowModelGuide searches the cells of the models tray, which are there only after the tab
        // has opened and filled it.
        CallLater(ShowModelGuide, GuideSeconds);
    }

    private void ShowModelGuide()
    {
        var cell = trays[HouseBtnTypeEnum.Build].Cells<HouseModelItem>().Find(cell => cell.Model.State == HouseBuildState.CanSynthesized);
        // Nothing can be made now, so no step is shown. The guide flag stays set, and the
        // explanation still follows once a reward has been taken.
        if (cell == null) return;

        var step = new GuideStep(GuideIdType.SmallHouse, GuideStepModel, () => MakeFromGuide(cell)) { Target = cell.Owner };
        GuideMgr.Instance.Show(UIGroup.SECOND, step);
    }

    private static void MakeFromGuide(HouseModelItem cell)
    {
        // The dialog has to be open before it can be found and clicked below.
        cell.OnItemClickCallBack();
        Ui.GetObjByGameState(GameState.HouseModelSynthesisPanel)?.Get<HouseModelSynthesisPanel>()?.ClickFromGuide();
    }

    private static void Guide(int number, int text, SceneObject target, Action then)
    {
        var step = GuideStep.Spoken(GuideIdType.SmallHouse, number, Texts.Get(text), then) with { Target = target };
        GuideMgr.Instance.Show(UIGroup.SECOND, step);
    }

    private void OnRewardTaken()
    {
        // A model just made carries the new tag and is sorted first, so the tray goes back to its
        // start.
        ItemParentObjList[(int)tab].Get<ScrollView>()!.HorizontalPosition = 0;
        if (!isFromGuide) return;

        // Cleared first, so that later rewards don't bring the explanation again.
        isFromGuide = false;
        Guide(GuideStepExplain, TextId.HouseGuideDecorations, DesGuideObj, OnAboutDecorateBtnClick);
    }

    private void OnCloseBtnCallBack()
    {
        // While the guide holds the screen, closing is ignored, so that its target doesn't vanish.
        if (!Ui.IsOpenPanel(GameState.GuideForcePanel)) Close();
    }

    private void OnAllBuildBtnCallBack()
    {
        PlacingScene.Current?.EndEditing();
        Ui.ShowUIWithInputData(
            GameState.AllBuildsPanel, UIGroup.FIRST, tab == HouseBtnTypeEnum.Decorate ? BuildType.Decorate : BuildType.Build);
    }

    private void OnModelsBtnClick() => Tabs[(int)HouseBtnTypeEnum.Build].IsOn = true;

    private void OnAboutDecorateBtnClick() => Ui.ShowUI(GameState.DecorateExplainPanel);

    private void OnOpenDecorateListBtnClick()
    {
        PlacingScene.Current?.EndEditing();
        Ui.ShowUIWithInputData(GameState.DecorateListPanel, UIGroup.FIRST, DecorateListType.SmallHouse);
    }
}
