using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Framework;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Profile;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Shell;

/// <summary>The island of the pets: the player's own, or that of somebody who is visited.</summary>
public sealed class PetHomeState() : SceneState(StateName.PetHomeState)
{
    private const string SceneName = "PetHome";

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static bool IsVisit => Last switch
    {
        StateName.SelectLevelState => !Home.IsFromMain,
        StateName.OtherPlayerInfoLevelState => true,
        _ => Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel),
    };

    public override void OnEnter()
    {
        AddEventHandler();
        PutPanelsAside(Home);
        ShowLoading();
        LoadScene(SceneName);
    }

    public override void OnExit()
    {
        Home.IsFromMain = false;
        Home.ExitEditMode();
        Home.CameraEditModel = PetHomeCameraEditMode.Rotate;
        if (Home.IsNotRequestActivityState) Home.IsNotRequestActivityState = false;
        else OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        RemoveEventHandler();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        if (sceneName != SceneName) return;
        Home.LoadPetHomeSecneCompleted();
        Home.CameraEditModel = PetHomeCameraEditMode.Rotate;
        Home.IsCanOpeartorPoint = true;

        var isFromShow = Last is StateName.GetPetState or StateName.PetShowState;
        var isVisit = !isFromShow && IsVisit;
        if (isFromShow) ComeBackFromShow();
        else if (isVisit) BeginVisit();
        else Ui.HideAllUI();

        PlayerWorldManager.Instance.PlayMainSound();
        if (isVisit) ShowVisit();
        else ShowOwnHome();
    }

    private static void ComeBackFromShow()
    {
        if (Last == StateName.GetPetState)
        {
            GetPetManager.Instance.Return();
            if (Ui.IsOpenPanel(GameState.PetHomeOperatorUI)) LeaveEditing();
            else GoOnEditing();
        }
        else
        {
            PetShowManager.Instance.Return();
            if (Ui.IsOpenPanel(GameState.PetHomeOperatorUI))
            {
                LeaveEditing();
                Home.IsCheckPop = true;
            }
        }

        Home.LoadPetHomeInfo();
        Home.LoadSkyInfo(Home.GetCurSkyId());
        Home.UpdateDecorateAllDataFromOtherScene();
        HideLoading();
    }

    private static void LeaveEditing()
    {
        Home.ExitEditMode();
        Home.ExitPetFlagEditeMode();
        Home.PlayPetMove();
        Home.ChangePetColliderShowStatus(true);
    }

    private static void GoOnEditing()
    {
        if (Ui.IsContainSomeUi(GameState.PetChoicePanel) || Ui.IsContainSomeUi(GameState.PetDetailsPanel))
        {
            Home.SetPetHomeEditMode(PetHomeEditMode.Pet);
            Home.SetPointEffectActive(true);
        }
        else if (Ui.IsContainSomeUi(GameState.BuildChoicePanel))
        {
            Home.SetPetHomeEditMode(PetHomeEditMode.Build);
        }
    }

    private static void BeginVisit()
    {
        Home.LoadPetHomeInfo();
        Home.FlyObjPlayAni(false);
        Home.UpdateDecorateAllDataFromOtherPlayerWorld();
        HideLoading();
    }

    private static void ShowVisit()
    {
        if (Ui.IsOpenPanel(GameState.PlayerSettingPanel))
        {
            Ui.ActiveSpecifyUiObj(GameState.PlayerSettingPanel);
            return;
        }

        var visits = OtherPlayerDataManager.Instance;
        visits.SetEnterType(visits.IsDataFromOtherUser() ? EnterOtherWorldType.Other : EnterOtherWorldType.MySelf);
        Ui.ShowUI(GameState.OtherPlayerWorldPanel);
    }

    private static void ShowOwnHome()
    {
        if (Ui.IsContainSomeUi(GameState.PetChoicePanel))
        {
            Home.LoadHomeAreaInfo(false);
            Home.LoadPetFlagInfo();
            Home.AddPetHeadToScene();
            Home.LoadHomePetInfo();
        }
        else if (Ui.IsContainSomeUi(GameState.BuildChoicePanel))
        {
            Home.UpdateAreaUnlockInfoByFromOtherScene();
            Home.UpdateFurntinueStateFromOtherScene();
            Home.EnterBuildModel(Home.CurBuildChoiceBtnType == 0);
        }
        else if (Home.IsPreviewSky)
        {
            Home.LoadPetHomeInfo();
            Home.FlyObjPlayAni(false);
            Ui.ShowUI(GameState.PetHomeSkyPreviewPanel);
        }
        else if (!Ui.IsOpenPanel(GameState.PetHomeOperatorUI))
        {
            Ui.ShowUIWithInputData(GameState.PetHomeOperatorUI, UIGroup.FIRST, true);
        }
    }
}
