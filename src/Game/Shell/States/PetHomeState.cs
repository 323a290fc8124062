/*
 * Loads the pets' island and, once its scene is there, picks one of three ways in: back from a pet
 * show, a visit, or the player's own home. The choice rests on the previous state, on IsFromMain
 * and on which panels are open, so these must be right before the scene completes. OnExit resets
 * the edit mode, the camera and IsFromMain for the next entry.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Shell;

/// <summary>The island of the pets: the player's own, or that of somebody who is visited.</summary>
public sealed class PetHomeState() : SceneState(StateName.PetHomeState)
{
    private const string SceneName = "PetHome";

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// From SelectLevelState, the island is the player's own only if IsFromMain was set beforehand.
    /// From a state not named here, such as PuzzleLevelState, an open OtherPlayerWorldPanel makes
    /// it a visit.
    /// </summary>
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
        // The flag works once: it skips this one request and is cleared, so the next exit asks for
        // the activity states again.
        if (Home.IsNotRequestActivityState) Home.IsNotRequestActivityState = false;
        else OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        RemoveEventHandler();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        // Completion of another scene must not open panels or show the home.
        if (sceneName != SceneName) return;

        Home.CameraEditModel = PetHomeCameraEditMode.Rotate;
        PlayerWorldManager.Instance.PlayMainSound();
        // Tested before IsVisit, which would judge a return from a show by the open panels alone
        // and start the visit or the home afresh.
        if (Last is StateName.GetPetState or StateName.PetShowState) ComeBackFromShow();
        else if (IsVisit) ShowVisit();
        else ShowOwnHome();

        Home.ShowHome();
        HideLoading();
    }

    /// <summary>The panels that were put aside return, and with them what the player was doing.</summary>
    private static void ComeBackFromShow()
    {
        // Return has to come before the checks below, since they read from the restored panels
        // what the player was doing.
        if (Last == StateName.GetPetState) GetPetManager.Instance.Return();
        else PetShowManager.Instance.Return();

        // The operator panel means that nothing was being edited. Otherwise the build panel tells
        // building from arranging pets, and building goes on with the button chosen last.
        if (Ui.IsShown(GameState.PetHomeOperatorUI)) Home.IsCheckPop = true;
        else if (Ui.IsShown(GameState.BuildChoicePanel)) Home.ResumeEditMode(PetHomeEditMode.Build, Home.CurBuildChoiceBtnType);
        else Home.ResumeEditMode(PetHomeEditMode.Pet, BuildBtnTypeEnum.Build);
    }

    private static void ShowVisit()
    {
        // With the settings panel shown, the visit's enter type is left as it was and no world
        // panel is opened.
        if (Ui.IsShown(GameState.PlayerSettingPanel))
        {
            Ui.Resume(GameState.PlayerSettingPanel);
            return;
        }

        var visits = OtherPlayerDataManager.Instance;
        visits.SetEnterType(visits.IsDataFromOtherUser() ? EnterOtherWorldType.Other : EnterOtherWorldType.MySelf);
        Ui.ShowUI(GameState.OtherPlayerWorldPanel);
    }

    private static void ShowOwnHome()
    {
        // The home may still hold a visited player's data, so the player's own is restored before
        // any panel opens and before ShowHome runs.
        Home.RestoreOwnData();
        Ui.HideAllUI();
        if (Home.IsPreviewSky) Ui.ShowUI(GameState.PetHomeSkyPreviewPanel);
        else Home.OpenOperator(isJustEntered: true);
    }
}
