/*
 * Keeps the player's choice of home world, its saved view and its visibility. The choice and the
 * view are stored under player keys, while the loaded scene hands itself over through
 * SetCurrentConfig. Show applies visibility to the scene, its camera and the gestures, and
 * remembers it for a scene that is not loaded yet. StartMyWorld adds panel listeners that switch
 * gestures on and off, and Clear removes them and lets go of the scene.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Player;

/// <summary>The model or house that stands behind the home screens: which one it is, how it is seen, and whether it is shown.</summary>
public sealed class PlayerWorldManager : KeptSingleton<PlayerWorldManager>
{
    private const string DefaultWorld = nameof(PuzzleName.Windmill);
    private const string SmallHouse = "SmallHouse";

    private PlayerWorldCustomSetting targetSetting = new();
    private PuzzleConfig? currentConfig;
    private SLCameraControl? slCameraController;

    public Signal AutoRotationChanged { get; } = new();

    public bool IsShow { get; private set; } = true;

    /// <summary>
    /// Without a stored record the view starts empty, with initState 0, so it counts as not saved.
    /// </summary>
    public void InitDataFromServer() => targetSetting = PlayerKeys.WorldView.ReadRecord<PlayerWorldCustomSetting>() ?? new();

    /// <summary>
    /// The name of a level, or "SmallHouse". The windmill stands in for a level that can't be fetched now, and replaces one that the game
    /// no longer has.
    /// </summary>
    public string GetCurrentPlayerWorldName()
    {
        var name = PlayerKeys.World.Value;
        if (name == DefaultWorld) return name;
        if (name == SmallHouse) return IsSetSmallHouseToMyWorld() ? name : DefaultWorld;

        var scene = "level" + name;
        // This getter can write: a level whose bundle no longer exists is replaced in storage,
        // which also restarts the rotation and clears the view. A bundle that exists but can't be
        // fetched now only changes the answer, and the player's choice stays stored.
        if (!AssetProvider.IsExistBundle(scene)) SetCurrentPlayerWorldName(DefaultWorld);
        return BrenAssetBundleManager.CanGet(scene) ? name : DefaultWorld;
    }

    /// <summary>The windmill while the small house is chosen.</summary>
    public PuzzleName GetCurrentPlayerWorldPuzzleName() =>
        Enum.TryParse<PuzzleName>(GetCurrentPlayerWorldName(), out var level) && level != PuzzleName.None ? level : PuzzleName.Windmill;

    /// <summary>
    /// Returns the stored choice whatever it is, so it names the small house only while
    /// IsSetSmallHouseToMyWorld is true.
    /// </summary>
    public string GetSmallHouseSceneName() => PlayerKeys.World.Value;

    public bool IsSetSmallHouseToMyWorld() => PlayerKeys.World.Value == SmallHouse && SmallHouseManager.IsFunctionUnlock();

    /// <summary>A new world turns by itself and has no saved view.</summary>
    public void SetCurrentPlayerWorldName(string name)
    {
        PlayerKeys.World.Value = name;
        OpenAutoRotationWorld();
        ClearCustomWorldTransform();
    }

    /// <summary>
    /// The key stores the opposite: 0 means that the world turns.
    /// </summary>
    public bool IsAutoRotation() => PlayerKeys.WorldStandsStill.Value == 0;

    public void OpenAutoRotationWorld() => SetAutoRotation(true);

    public void CloseAutoRotationWorld() => SetAutoRotation(false);

    public bool CustomWorldTransformIsSaved() => targetSetting.initState == 1;

    public Vector3 GetCustomWorldTransformPosition() => new(targetSetting.p_X, targetSetting.p_Y, targetSetting.p_Z);

    public Quaternion GetCustomWorldTransformRotation() => new(targetSetting.r_X, targetSetting.r_Y, targetSetting.r_Z, targetSetting.r_W);

    public void SaveTargetWorldTransform(SceneObject? target)
    {
        // Without a target the view saved earlier remains.
        if (target == null) return;

        // The position is local but the rotation is not, so whoever restores the view has to apply
        // them the same way.
        var (at, turn) = (target.LocalPosition, target.Rotation);
        targetSetting = new() { p_X = at.X, p_Y = at.Y, p_Z = at.Z, r_X = turn.X, r_Y = turn.Y, r_Z = turn.Z, r_W = turn.W };
        StoreView(isSaved: true);
    }

    public void ClearCustomWorldTransform() => StoreView(isSaved: false);

    /// <summary>The scene of the own world has started.</summary>
    public void SetCurrentConfig(PuzzleConfig config)
    {
        currentConfig = config;
        slCameraController = config.CurrentCameraController;
        // Applies a hide or show that was asked for before the scene had loaded.
        Show(IsShow);
    }

    public void ShowPlayerWorld() => Show(true);

    public void HidePlayerWorld() => Show(false);

    /// <summary>From now until <see cref="Clear"/>, gestures reach the world only while no other panel is in front.</summary>
    public void StartMyWorld()
    {
        // Removes the handlers first, so a second call does not register them twice.
        StopListening();
        UIManager.PanelOpening.Add(OnPanelShown);
        UIManager.PanelHidden.Add(OnPanelHidden);
    }

    /// <summary>
    /// The scene references go first, so the closing Show(true) no longer touches the old scene; it
    /// only resets IsShow and turns gestures on for what comes next.
    /// </summary>
    public void Clear()
    {
        (currentConfig, slCameraController) = (null, null);
        StopRoutines();
        StopListening();
        Show(true);
    }

    public void PlayMainSound() => PlayerDataManager.Instance.PlayCityMusic();

    protected override void InitSingleton() => InitDataFromServer();

    private static bool LeavesWorldInReach(GameState state) =>
        state is GameState.MyWorld or GameState.FunctionEnterPanel or GameState.PetHomeOperatorUI;

    private static void OnPanelShown(GameState state)
    {
        // A forced guide over the own world leaves gestures as they are, since the player may have
        // to use them in the guide.
        var isGuideOfMyWorld = state == GameState.GuideForcePanel && UIManager.Instance.IsShown(GameState.MyWorld);
        if (!LeavesWorldInReach(state) && !isGuideOfMyWorld) SetGestures(false);
    }

    private static void OnPanelHidden(GameState current, GameState hidden)
    {
        // The panel now in front decides, not the one that was hidden.
        if (LeavesWorldInReach(current)) SetGestures(true);
    }

    private static void StopListening()
    {
        UIManager.PanelOpening.Remove(OnPanelShown);
        UIManager.PanelHidden.Remove(OnPanelHidden);
    }

    private static void SetGestures(bool isOn) => App.Current.Get<Gestures>().IsOn = isOn;

    private static void SetAutoRotation(bool isOn)
    {
        PlayerKeys.WorldStandsStill.IsSet = !isOn;
        Instance.AutoRotationChanged.Raise();
    }

    /// <summary>
    /// Clearing changes only the flag; the old numbers stay in the record, so
    /// CustomWorldTransformIsSaved has to be asked before they are used.
    /// </summary>
    private void StoreView(bool isSaved)
    {
        targetSetting.initState = isSaved ? 1 : 0;
        PlayerKeys.WorldView.Value = Json.Write(targetSetting);
    }

    private void Show(bool isShown)
    {
        IsShow = isShown;
        if (currentConfig != null) currentConfig.Owner.SetActive(isShown);
        if (slCameraController != null) slCameraController.Enabled = isShown;
        // Hiding the world during a puzzle level leaves gestures alone, because the level is in
        // front and not the world.
        if (isShown || GameApp.State.CurrentState is not PuzzleLevelState) SetGestures(isShown);
    }
}
