/*
 * Keeps the pet island's shared state in one kept instance, which other classes reach through
 * Instance and read or write directly. The fields and CameraEditModel are plain storage: setting
 * one triggers nothing, so whoever changes a value must also update what depends on it. The
 * methods return at once without touching that state, and the getters answer with fixed neutral
 * values, 0 for the sky and None for the activity and the jump.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>The island of the pets.</summary>
[Pending("pet home")]
public sealed class PetHomeManager : KeptSingleton<PetHomeManager>, IKeepsPanels
{
    public bool IsFromMain;

    public bool IsNotRequestActivityState;

    public bool IsCheckPop;

    public bool IsCanOpeartorPoint;

    public bool IsPreviewSky;

    public int CurBuildChoiceBtnType;

    public List<GameState> currentShowGameStates { get; } = [];

    /// <summary>
    /// BuildOperateUiControl switches this between Move and Rotate together with its two buttons,
    /// and sets it back to Rotate when it is destroyed, so writing it elsewhere would leave the
    /// buttons showing the other mode.
    /// </summary>
    public PetHomeCameraEditMode CameraEditModel { get; set; }

    public void Init()
    {
    }

    public void LoadPetHomeSecneCompleted()
    {
    }

    public void LoadPetHomeInfo()
    {
    }

    public void UpdateDecorateAllDataFromOtherScene()
    {
    }

    public void UpdateDecorateAllDataFromOtherPlayerWorld()
    {
    }

    public void ExitEditMode()
    {
    }

    public void ExitPetFlagEditeMode()
    {
    }

    public void PlayPetMove()
    {
    }

    public void LoadPetFlagInfo()
    {
    }

    public void AddPetHeadToScene()
    {
    }

    public void LoadHomePetInfo()
    {
    }

    public void UpdateAreaUnlockInfoByFromOtherScene()
    {
    }

    public void UpdateFurntinueStateFromOtherScene()
    {
    }

    public void LoadSkyInfo(int skyId)
    {
    }

    public void FlyObjPlayAni(bool isPause)
    {
    }

    public void ChangePetColliderShowStatus(bool show)
    {
    }

    public void SetPointEffectActive(bool active)
    {
    }

    public void LoadHomeAreaInfo(bool isEditMode)
    {
    }

    public void EnterBuildModel(bool isLoadBuildFlag)
    {
    }

    public void SetPetHomeEditMode(PetHomeEditMode editMode)
    {
    }

    public int GetCurSkyId() => 0;

    public OverallActivityType GetOverAllActivityType() => OverallActivityType.None;

    public void SetOverAllActivityType(OverallActivityType activityType)
    {
    }

    public PetHomeJumpFuncType GetJumpFunctionType() => PetHomeJumpFuncType.None;
}
