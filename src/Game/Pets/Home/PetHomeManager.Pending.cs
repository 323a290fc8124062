/*
 * Gives callers of the pet home members that touch neither the server's record nor the scene.
 * Queries answer with a constant (false, 0, null or None), and the void methods return at once,
 * except that OnGotoPet opens the pet's panel and hands it the place's id. The public fields hold
 * whatever was last written to them, and no method here reads them. A setter therefore doesn't
 * change what its getter answers, and these methods can be called in any order.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>What the island itself brings.</summary>
public sealed partial class PetHomeManager
{
    [Pending("pet home")]
    public bool IsShowRedPointOnEnterance() => false;

    /// <summary>
    /// Drops the target: JumpToScene keeps its value and the game's state doesn't change, so the
    /// caller stays on its present screen.
    /// </summary>
    [Pending("pet home")]
    public void LoadPetHomeScene(HomeJumpToScene target)
    {
    }

    /// <summary>Where the island leads right after it has opened.</summary>
    [Pending("pet home")]
    public HomeJumpToScene JumpToScene;

    /// <summary>Opens the island's own screen.</summary>
    [Pending("pet home")]
    public void OpenOperator()
    {
    }

    /// <summary>Moves the camera to the pet on a place and opens <see cref="PetInteractivePanel"/>.</summary>
    [Pending("pet home")]
    public void OnGotoPet(int pointId) =>
        UIManager.Instance.ShowUIWithInputData(GameState.PetInteractivePanel, UIGroup.FIRST, pointId);

    /// <summary>Moves the camera back, and lets the pet walk on.</summary>
    [Pending("pet home")]
    public void ClosePetInteractive(int pointId)
    {
    }

    [Pending("pet home")]
    public void PlayPetInteractiveAni(int pointId)
    {
    }

    /// <summary>The marker over the pet on a place; null while there is none.</summary>
    [Pending("pet home")]
    public PetInteractiveFlag? FindPetMarker(int pointId) => null;

    /// <summary>The flag of a place.</summary>
    [Pending("pet home")]
    public SceneObject? GetPetFlagObjByIndex(int pointId) => null;

    [Pending("pet home")]
    public bool IsFromMain;

    [Pending("pet home")]
    public bool IsNotRequestActivityState;

    [Pending("pet home")]
    public bool IsCheckPop;

    [Pending("pet home")]
    public bool IsCanOpeartorPoint;

    [Pending("pet home")]
    public bool IsPreviewSky;

    [Pending("pet home")]
    public int CurBuildChoiceBtnType;

    [Pending("pet home")]
    public void Init()
    {
    }

    [Pending("pet home")]
    public void LoadPetHomeSecneCompleted()
    {
    }

    [Pending("pet home")]
    public void LoadPetHomeInfo()
    {
    }

    [Pending("pet home")]
    public void UpdateDecorateAllDataFromOtherScene()
    {
    }

    [Pending("pet home")]
    public void UpdateDecorateAllDataFromOtherPlayerWorld()
    {
    }

    [Pending("pet home")]
    public void ExitEditMode()
    {
    }

    [Pending("pet home")]
    public void ExitPetFlagEditeMode()
    {
    }

    [Pending("pet home")]
    public void PlayPetMove()
    {
    }

    [Pending("pet home")]
    public void LoadPetFlagInfo()
    {
    }

    [Pending("pet home")]
    public void AddPetHeadToScene()
    {
    }

    [Pending("pet home")]
    public void LoadHomePetInfo()
    {
    }

    [Pending("pet home")]
    public void UpdateAreaUnlockInfoByFromOtherScene()
    {
    }

    [Pending("pet home")]
    public void UpdateFurntinueStateFromOtherScene()
    {
    }

    /// <summary>
    /// Keeps nothing of the id: after LoadSkyInfo(3), GetCurSkyId below still answers 0.
    /// </summary>
    [Pending("pet home")]
    public void LoadSkyInfo(int skyId)
    {
    }

    [Pending("pet home")]
    public void FlyObjPlayAni(bool isPause)
    {
    }

    [Pending("pet home")]
    public void ChangePetColliderShowStatus(bool show)
    {
    }

    [Pending("pet home")]
    public void SetPointEffectActive(bool active)
    {
    }

    [Pending("pet home")]
    public void LoadHomeAreaInfo(bool isEditMode)
    {
    }

    [Pending("pet home")]
    public void EnterBuildModel(bool isLoadBuildFlag)
    {
    }

    /// <summary>
    /// The parameter hides the private field of the same name, which stays as it was, so ShowHome
    /// goes on drawing for the earlier mode.
    /// </summary>
    [Pending("pet home")]
    public void SetPetHomeEditMode(PetHomeEditMode editMode)
    {
    }

    /// <summary>
    /// 0 lies below FirstSky, which is 1, so callers must not take the answer for the id of a sky.
    /// </summary>
    [Pending("pet home")]
    public int GetCurSkyId() => 0;

    [Pending("pet home")]
    public OverallActivityType GetOverAllActivityType() => OverallActivityType.None;

    /// <summary>
    /// The activity isn't kept; GetOverAllActivityType answers None whatever was passed.
    /// </summary>
    [Pending("pet home")]
    public void SetOverAllActivityType(OverallActivityType activityType)
    {
    }

    [Pending("pet home")]
    public PetHomeJumpFuncType GetJumpFunctionType() => PetHomeJumpFuncType.None;

    /// <summary>
    /// As the first operand in IsShowRedPointOnEntrance, false settles that result, and the checks
    /// after it don't run.
    /// </summary>
    [Pending("pet home")]
    public bool IsFunctionUnlock() => false;

    [Pending("pet home")]
    public void ResetPetHomeState()
    {
    }

    /// <summary>
    /// Neither reads nor keeps the list, so the caller may go on changing it.
    /// </summary>
    [Pending("pet home")]
    public void SetHadInitUnlockAreaStatus(int status, List<int> areaIds)
    {
    }

    /// <summary>
    /// Null for known ids too, so test the result before using it.
    /// </summary>
    [Pending("pet home")]
    public FurnitureData? GetFurnitureByDrawPapeId(int goodsId) => null;

    /// <summary>
    /// A plain delegate field, not an event: += adds a handler, while = discards those already
    /// there. It's null until the first handler is added, so raise it with ?.Invoke.
    /// </summary>
    [Pending("pet home")]
    public Action<GesturePhase>? OnCameraRealyDragAction;

    [Pending("pet home")]
    public Action<GesturePhase>? OnSlCameraRorateAction;

    [Pending("pet home")]
    public Action<GesturePhase>? OnTwoFingerScaleState;

    [Pending("pet home")]
    public Action? OnPointEndAction;

    [Pending("pet home")]
    public bool IsHaveUnlockFurniture() => false;

    /// <summary>
    /// Reached only when the argument's static type is not PetHomeConfigResData. Such a home, or a
    /// literal null, binds to the more specific overload, which sets visited; this one leaves it
    /// alone.
    /// </summary>
    [Pending("pet home")]
    public void SetPetHomeData(object? allHomeData, bool isFromOtherPlayer)
    {
    }

    [Pending("pet home")]
    public void RestoreOwnData()
    {
    }

    /// <summary>
    /// Guard against 0 before dividing by this, as for a share of the levels.
    /// </summary>
    [Pending("pet home")]
    public int GetHomeMaxLevel() => 0;

    [Pending("pet home")]
    public int GetAllFurnitureCount() => 0;
}
