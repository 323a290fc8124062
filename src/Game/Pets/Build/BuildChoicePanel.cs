/*
 * Drives the build tray of the pet island, with one PieceTray for each of its three tabs. Init or
 * a tab toggle leads to Open, which switches the visible parts and then calls Refresh; a tapped
 * flag and Home.Changed lead to Refresh too. Refresh redraws everything from PetHomeManager, using
 * the two shared values tab and pointId. Taps on cells come back as callbacks that send requests
 * through Home. OnCreated has to fill the trays before Open or Refresh can work, and a BuildGuide
 * follows along when the panel was opened for the guide.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>Builds on the island: a tray with the furniture for a chosen build point, skies and decorations over the scene.</summary>
public sealed class BuildChoicePanel : DataPanelBase
{
    private const string FurnitureCell = "prefab/UI/PetHome/Builds/BuildItem";
    private const string SkyCell = "prefab/UI/PetHome/Builds/SkyItem";
    private const string DecorationCell = "prefab/UI/PetHome/Decorate/DecorateItem";

    /// <summary>
    /// Empty until OnCreated has run, which is what OnTab tests with its count.
    /// </summary>
    private readonly Dictionary<BuildBtnTypeEnum, PieceTray> trays = [];
    /// <summary>
    /// Stays None until the first Open, and Refresh does nothing until then.
    /// </summary>
    private BuildBtnTypeEnum tab = BuildBtnTypeEnum.None;
    /// <summary>
    /// Null unless Init was given a choice that comes from the guide.
    /// </summary>
    private BuildGuide? guide;
    /// <summary>
    /// The chosen build point; a value below 1 means that none is chosen.
    /// </summary>
    private int pointId;

    /// <summary>In the order of <see cref="BuildBtnTypeEnum"/>, as the lists and the dots are.</summary>
    public List<Toggle> Tabs = [];
    public List<SceneObject> TabDots = [];
    public List<SceneObject> ItemParentObjList = [];
    public SceneObject NoSelectedObj = null!;
    public SceneObject NoDecorateObj = null!;
    public SceneObject DeleteAllObj = null!;
    public SceneObject DecorateParentObj = null!;
    public SceneObject Space = null!;
    public Text DecorateProgressText = null!;
    public SceneObject RedPointObj = null!;
    public BuildOperateUiControl CameraControl = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>The furniture for the chosen build point.</summary>
    internal List<BuildItem> Furniture => trays[BuildBtnTypeEnum.Build].Cells<BuildItem>();

    public override void Init(object? data)
    {
        if (data is not BuildChoice choice) return;

        // The toggle only marks the tab. Open is called directly, so the first fill does not
        // depend on OnTab.
        Tabs[(int)choice.Tab].IsOn = true;
        Open(choice.Tab);
        if (choice.ShowsPlans) Ui.ShowUIWithInputData(GameState.AllBuildsPanel, UIGroup.FIRST, BuildType.Draw);
        if (!choice.IsFromGuide) return;

        guide = new BuildGuide(this);
        guide.Start();
    }

    public override void Reset()
    {
    }

    /// <summary>Shows what fits a build point.</summary>
    public void Choose(int point)
    {
        // The furniture tray is refilled before this returns, even while another tab is shown, so
        // the guide can search its cells afterwards.
        pointId = point;
        Refresh();
    }

    /// <summary>
    /// Puts the piece on the point chosen at the time of the call. A refusal is told even after the
    /// panel is gone, while success is only shown on a living panel.
    /// </summary>
    internal void Place(FurnitureData piece) => Home.RequestAddFurnitureData(piece.FurnitureId, pointId, reply =>
    {
        if (reply.IsRefused) OfferUi.TellCode(reply.Code);
        if (!reply.IsOk || IsDestroyed) return;

        HomeUi.PlaySound("reward");
        // The guide ends with its own words of praise, so the toast is left out while there is
        // one.
        if (guide is null) Ui.ShowToast(Texts.Get(TextId.LookSaved));
        else guide.OnPlaced();
    });

    protected override void OnCreated()
    {
        // The fixed indexes have to agree with the numbers of BuildBtnTypeEnum, because Open shows
        // the parent whose index equals the tab.
        trays[BuildBtnTypeEnum.Build] = new PieceTray(ItemParentObjList[0], FurnitureCell);
        trays[BuildBtnTypeEnum.Sky] = new PieceTray(ItemParentObjList[1], SkyCell);
        trays[BuildBtnTypeEnum.Decorate] = new PieceTray(ItemParentObjList[2], DecorationCell);
        this.Listen(Home.Changed, Refresh);
        // Reads the guide when the event comes, as Init sets it only after this subscription.
        this.Listen(BuildRewardPanel.Closed, () => guide?.OnRewardTaken());
        this.Listen(Home.ThingTapped, OnTapped);
    }

    private void OnTab()
    {
        var chosen = Tabs.FindIndex(toggle => toggle.IsOn);
        // Nothing happens when no toggle is on (FindIndex gives -1), when the tab is open already,
        // or before the trays exist.
        if (chosen >= 0 && (BuildBtnTypeEnum)chosen != tab && trays.Count > 0) Open((BuildBtnTypeEnum)chosen);
    }

    private void Open(BuildBtnTypeEnum opened)
    {
        PlacingScene.Current?.EndEditing();
        // Runs while tab still names the tab being left, so that one's new tags are cleared. The
        // second call, after Refresh, clears those of the tab just opened once its cells are
        // drawn. Going from Sky to Decorate clears the sky flag first and the decoration tags
        // last.
        ForgetNews();
        tab = opened;
        Home.CurBuildChoiceBtnType = tab;
        for (var i = 0; i < ItemParentObjList.Count; i++) ItemParentObjList[i].SetActive(i == (int)tab);
        DeleteAllObj.SetActive(tab == BuildBtnTypeEnum.Build);
        DecorateParentObj.SetActive(tab == BuildBtnTypeEnum.Decorate);
        Space.SetActive(tab == BuildBtnTypeEnum.Decorate);
        CameraControl.SetButtonsShown(tab != BuildBtnTypeEnum.Sky);
        // Has to come before Refresh, which reads the pointId that this sets to 0.
        if (tab == BuildBtnTypeEnum.Sky) ShowWholeIsland();
        Refresh();
        ForgetNews();
        // The explanation opens with the tab until Home reports the decorating guide as finished.
        if (tab == BuildBtnTypeEnum.Decorate && !Home.HadFinishDecorateGuide()) OnAboutDecorateBtnClick();
    }

    private void ShowWholeIsland()
    {
        // Forgetting the point empties the furniture tray, so going back to the Build tab shows
        // the hint to choose a point.
        pointId = 0;
        CameraControl.ShowMiddle();
    }

    /// <summary>What was new has been seen with its tag; the tag is gone when the tab opens again.</summary>
    private void ForgetNews()
    {
        // The Build tab has no case here; the flag for new furniture is reset when the panel is
        // closed.
        if (tab == BuildBtnTypeEnum.Decorate) Home.ResetDecorateNewTag();
        if (tab == BuildBtnTypeEnum.Sky) Home.ResetSkyShowNewFlag();
    }

    private void Refresh()
    {
        // Home.Changed can arrive before a tab has been opened.
        if (tab == BuildBtnTypeEnum.None) return;

        var decorations = Home.GetOwnedDecorateBagDataList();
        // All three trays are filled whichever tab is open. Without a point the furniture list is
        // empty rather than asked for.
        trays[BuildBtnTypeEnum.Build].Fill<BuildItem, FurnitureData>(
            pointId > 0 ? Home.GetFurnitureListByPointId(pointId) : [], (cell, piece) => cell.Init(piece, IsHere(piece), Place));
        trays[BuildBtnTypeEnum.Sky].Fill<SkyItem, SkyData>(Home.GetSkyDataList(), ShowSky);
        trays[BuildBtnTypeEnum.Decorate].Fill<DecorateItem, DecorateBagData>(decorations, ShowDecoration);
        NoSelectedObj.SetActive(tab == BuildBtnTypeEnum.Build && pointId < 1);
        NoDecorateObj.SetActive(tab == BuildBtnTypeEnum.Decorate && decorations.Count == 0);
        DecorateProgressText.Text = Texts.Get(TextId.SpaceUsed, Home.GetCurrentDecorateSpaceNum(), Home.GetTotalDecorateSpaceNum());
        RedPointObj.SetActive(Home.IsShowAllBuildAndDecorateRedPoint());
        // A tab's dot is hidden while that tab is open, as its news is in view.
        TabDots[(int)BuildBtnTypeEnum.Sky].SetActive(tab != BuildBtnTypeEnum.Sky && Home.IsShowSkyRedPoint());
        TabDots[(int)BuildBtnTypeEnum.Decorate].SetActive(tab != BuildBtnTypeEnum.Decorate && Home.IsHaveDecorateNewTag());
    }

    /// <summary>
    /// With no data for the point the comparison is with null and gives false, so the piece counts
    /// as not in use.
    /// </summary>
    private bool IsHere(FurnitureData piece) => Home.GetUnlockFurniturePointById(pointId)?.furnitureId == piece.FurnitureId;

    private void ShowSky(SkyItem cell, SkyData sky)
    {
        cell.Init(sky);
        cell.Chosen = SetSky;
    }

    private void ShowDecoration(DecorateItem cell, DecorateBagData decoration)
    {
        cell.InitDecorateInfo(decoration);
        cell.Placed = PlaceDecoration;
    }

    /// <summary>
    /// The reply touches no member of the panel, so it needs no test for a destroyed panel.
    /// </summary>
    private static void SetSky(SkyData sky) => Home.RequestPetHomeSettingSky(sky.SkyId, reply =>
    {
        if (reply.IsOk) Ui.ShowToast(Texts.Get(TextId.LookSaved));
        else if (reply.IsRefused) OfferUi.TellCode(reply.Code);
    });

    private static void PlaceDecoration(HouseModelBase decoration)
    {
        // Goes on only with a placing scene that is not editing, so a second decoration can't be
        // started while one is being placed.
        if (PlacingScene.Current is not { IsEditing: false }) return;

        if (Home.IsHaveSpaceForPlaceDecorate(decoration.SpacesNum)) Home.LoadDecorate(decoration, _ => { });
        else Ui.ShowToast(Texts.Get(TextId.NoSpaceLeft));
    }

    /// <summary>The point of what flies explains itself while there is nothing to put there.</summary>
    private void OnTapped(ColliderEvent tapped)
    {
        // Other colliders are ignored, and so are flags tapped while the list of all builds is
        // open.
        if (tapped.EventEnum != ColliderEventEnum.BuildFlag || Ui.IsOpenPanel(GameState.AllBuildsPanel)) return;

        if (PetHomeManager.IsFlyingPoint(tapped.EventParam)) BuildGuide.ExplainFlyingPoint();
        Choose(tapped.EventParam);
    }

    private void OnCloseBtnCallBack()
    {
        // The panel can't be closed while a forced guide step is on screen, since the step may
        // point into it.
        if (Ui.IsOpenPanel(GameState.GuideForcePanel)) return;

        ForgetNews();
        Home.ResetFurnitureShowNewFlag();
        Home.ExitEditMode();
        Ui.HideUI(GameState.BuildChoicePanel);
        Home.OpenOperator();
    }

    private void OnDeleteBtnCallBack() => HomeUi.Ask(Texts.Get(TextId.AskClearIsland), () => Home.RequestDeleteAllFurniture(reply =>
    {
        if (reply.IsRefused) OfferUi.TellCode(reply.Code);
    }));

    /// <summary>
    /// The Sky tab opens the furniture list, like the Build tab.
    /// </summary>
    private void OnAllBuildBtnCallBack() => Ui.ShowUIWithInputData(
        GameState.AllBuildsPanel, UIGroup.FIRST, tab == BuildBtnTypeEnum.Decorate ? BuildType.Decorate : BuildType.Build);

    private void OnAboutDecorateBtnClick() => Ui.ShowUI(GameState.DecorateExplainPanel);

    private void OnOpenDecorateListBtnClick()
    {
        PlacingScene.Current?.EndEditing();
        Ui.ShowUIWithInputData(GameState.DecorateListPanel, UIGroup.FIRST, DecorateListType.PetHome);
    }
}
