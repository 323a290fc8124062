using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The island's scene: the ways to it, what the player does on it, and the taps on it.</summary>
public sealed partial class PetHomeManager
{
    private static readonly GameState[] screensBesidePets =
    [
        GameState.PetChoicePanel, GameState.BuildChoicePanel, GameState.OtherPlayerWorldPanel, GameState.PetHomeSettingPanel,
        GameState.PlayerSettingPanel, GameState.PlayerHeadPortrait, GameState.PetHomeSkyPreviewPanel, GameState.PetHomeGetBoxPanel,
        GameState.PetInteractivePanel,
    ];

    private PetHomeEditMode editMode;
    private BuildBtnTypeEnum buildTab;
    private OverallActivityType activityOnReturn = OverallActivityType.None;

    /// <summary>A tap on something of the island.</summary>
    public Signal<ColliderEvent> ThingTapped { get; } = new();

    /// <summary>Where the island leads right after it has opened.</summary>
    public HomeJumpToScene JumpToScene { get; set; }

    /// <summary>The player has gone to the island, and not to a card that shows it.</summary>
    public bool IsFromMain { get; set; }

    /// <summary>The screen to which the way back from the island leads, if no activity does.</summary>
    public PetHomeJumpFuncType JumpFunctionType { get; set; }

    /// <summary>Leaving the island asks for no news of the activities once.</summary>
    public bool IsNotRequestActivityState { get; set; }

    /// <summary>The island's screen should offer the pet that has found something.</summary>
    public bool IsCheckPop { get; set; }

    /// <summary>The island is looked at without controls.</summary>
    public bool IsInPreview { get; set; }

    /// <summary>The home in the scene is somebody else's.</summary>
    public bool IsVisit => visited is not null;

    /// <summary>The tab of the build screen. Decorations can be selected on theirs alone.</summary>
    public BuildBtnTypeEnum CurBuildChoiceBtnType
    {
        get => buildTab;
        set
        {
            buildTab = value;
            if (value == BuildBtnTypeEnum.Sky) Scene?.ChooseFlag(ColliderEventEnum.None, 0);
            Scene?.TakesTaps = editMode == PetHomeEditMode.Build && value == BuildBtnTypeEnum.Decorate;
            ShowHome();
        }
    }

    /// <summary>The signs of the areas are in sight.</summary>
    private bool AreAreasNamed => editMode switch
    {
        PetHomeEditMode.Pet => false,
        PetHomeEditMode.Build => buildTab == BuildBtnTypeEnum.Build,
        _ => true,
    };

    /// <summary>Nothing on the island answers a tap now.</summary>
    private bool IsOnlyLookedAt =>
        IsVisit || IsPreviewSky || IsInPreview || UIManager.Instance.IsOpenPanel(GameState.OtherPlayerWorldPanel);

    [ReturnsLive]
    private static PetHomeConfig? Scene => PlacingScene.Current as PetHomeConfig;

    public OverallActivityType GetOverAllActivityType() => activityOnReturn;

    /// <summary>The activity that opens when the player leaves the island; none leads to my world.</summary>
    public void SetOverAllActivityType(OverallActivityType activity) => activityOnReturn = activity;

    /// <summary>Leads to the player's own island.</summary>
    public void LoadPetHomeScene(HomeJumpToScene target)
    {
        (JumpToScene, IsFromMain) = (target, true);
        UIManager.Instance.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
        GameApp.State.ActiveState(StateName.PetHomeState);
    }

    /// <summary>Opens the island's own screen.</summary>
    public void OpenOperator(bool isJustEntered = false) =>
        UIManager.Instance.ShowUIWithInputData(GameState.PetHomeOperatorUI, UIGroup.FIRST, isJustEntered);

    /// <summary>Brings the scene in line with the home that it shows.</summary>
    public void ShowHome()
    {
        if (Shown is not { } home) return;

        var isFlagTab = editMode != PetHomeEditMode.Build || buildTab == BuildBtnTypeEnum.Build;
        Scene?.Show(home, editMode, isFlagTab && !IsOnlyLookedAt, GetCurSkyId());
    }

    /// <summary>Lets the player seat pets, or build, and opens the screen for it.</summary>
    public void EnterEditMode(PetHomeEditMode mode, BuildChoice? choice = null)
    {
        choice ??= new(BuildBtnTypeEnum.Build);
        ResumeEditMode(mode, choice.Tab);
        if (mode == PetHomeEditMode.Pet) UIManager.Instance.ShowUIWithInputData(GameState.PetChoicePanel, UIGroup.FIRST, 0);
        if (mode == PetHomeEditMode.Build) UIManager.Instance.ShowUIWithInputData(GameState.BuildChoicePanel, UIGroup.FIRST, choice);
    }

    /// <summary>Prepares the scene for a screen that is open already.</summary>
    public void ResumeEditMode(PetHomeEditMode mode, BuildBtnTypeEnum tab)
    {
        editMode = mode;
        CurBuildChoiceBtnType = tab;
    }

    public void ExitEditMode()
    {
        Scene?.EndEditing();
        Scene?.ChooseFlag(ColliderEventEnum.None, 0);

        // The build screen may be put aside meanwhile, and comes back with its tab.
        ResumeEditMode(PetHomeEditMode.None, buildTab);
    }

    /// <summary>Moves the camera to the pet on a place and opens <see cref="PetInteractivePanel"/>.</summary>
    public void OnGotoPet(int pointId)
    {
        UIManager.Instance.HideUI(GameState.PetHomeOperatorUI);
        UIManager.Instance.ShowUIWithInputData(GameState.PetInteractivePanel, UIGroup.FIRST, pointId);
        Scene?.GoToPet(pointId);
    }

    public void TurnAroundPet(Vector2 pixels) => Scene?.Turn(pixels);

    /// <summary>Moves the camera back, and lets the pet walk on.</summary>
    public void ClosePetInteractive(int pointId) => Scene?.LeavePet(pointId);

    public void PlayPetInteractiveAni(int pointId) => Scene?.FindPetPlace(pointId)?.PlayWithPet();

    /// <summary>The marker over the pet on a place; null while there is none.</summary>
    [ReturnsLive]
    public PetInteractiveFlag? FindPetMarker(int pointId) => Scene?.FindPetPlace(pointId)?.Marker;

    /// <summary>The flag of a place for a pet.</summary>
    [ReturnsLive]
    public SceneObject? GetPetFlagObjByIndex(int pointId) => Scene?.FindPetPlace(pointId)?.Flag.Owner;

    /// <summary>The flag of a build point.</summary>
    [ReturnsLive]
    public SceneObject? GetBuildFlagObj(int pointId) => Scene?.FindBuildPlace(pointId)?.Flag.Owner;

    /// <summary>A build point itself.</summary>
    [ReturnsLive]
    public SceneObject? GetBuildPlaceObj(int pointId) => Scene?.FindBuildPlace(pointId)?.Owner;

    [ReturnsLive]
    public SceneObject? GetAreaFlagObj(int areaId) => Scene?.FindArea(areaId)?.Flag.Owner;

    /// <summary>Sets up a new copy for the player to place on the island.</summary>
    /// <param name="then">Told whether the piece can be had.</param>
    public void LoadDecorate(HouseModelBase model, Action<bool> then) => Scene?.AddNew(model, then);

    internal void OnTapped(ColliderEvent tapped)
    {
        if (IsOnlyLookedAt) return;

        if (tapped.EventEnum is ColliderEventEnum.PetFlag or ColliderEventEnum.BuildFlag)
            Scene?.ChooseFlag(tapped.EventEnum, tapped.EventParam);
        ThingTapped.Raise(tapped);
        var isBusy = screensBesidePets.Any(UIManager.Instance.IsOpenPanel);
        if (tapped.EventEnum == ColliderEventEnum.AreanFlag && AreAreasNamed) OnAreaTapped(tapped.EventParam);
        else if (tapped.EventEnum == ColliderEventEnum.Pet && !isBusy && GetPetPointInfoById(tapped.EventParam) is { petId: > 0 })
            OnGotoPet(tapped.EventParam);
        else if (tapped.EventEnum == ColliderEventEnum.Box && !isBusy) UIManager.Instance.ShowUI(GameState.PetHomeGetBoxPanel);
    }

    /// <summary>An area that is open already needs no word.</summary>
    private static void OnAreaOpened(NetReply reply)
    {
        if (reply.IsRefused && reply.Code != NetWorkErrorCode.PETHOME_AREA_REPEAT) OfferUi.TellCode(reply.Code);
    }

    private void OnAreaTapped(int areaId)
    {
        if (UIManager.Instance.IsOpenPanel(GameState.AllBuildsPanel)) return;

        if (GetAreaState(areaId) == AreaPoint.CanOpen) RequestUnlockAreaResData(areaId, OnAreaOpened);
        else if (GetAreaState(areaId) == AreaPoint.Locked) ShowUpLevelDialog(GetHomeAreaById(areaId)?.HomeLv ?? 0);
    }
}
