/*
 * Brings the player into their own world and, once its scene has loaded, restores what fits the
 * state they came from. OnEnter subscribes to loaded scenes, and SwitchScene then starts loading
 * either the small house or the current level's bundle. The handler takes over from there: it
 * sends the player back through ComeBackFrom, shows the room if the small house is the world, and
 * greets. What to restore is held by the managers of the earlier states, not here. OnExit
 * unsubscribes before it hides and clears the world.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Profile;

namespace Brenvale.Game.Shell;

/// <summary>The player's own world, with the choice of levels.</summary>
public sealed class SelectLevelState() : SceneState(StateName.SelectLevelState)
{
    private static PlayerWorldManager World => PlayerWorldManager.Instance;

    /// <summary>False while the way home is still under its loading cover.</summary>
    public bool IsSceneLoaded { get; private set; }

    public override void OnEnter()
    {
        IsSceneLoaded = false;
        // Must come before SwitchScene: neither load there is given a completion callback, so this
        // subscription is what brings the handler to run.
        AddEventHandler();
        if (Last == StateName.CouplecardState) Ui.HideAllUI();
        // PetShowState, for one, puts up the cover in its own OnExit; after the cards or at the
        // start of the game it is put up here.
        if (Last is StateName.CouplecardState or StateName.None) ShowLoading();
        World.StartMyWorld();
        SwitchScene();
    }

    public override void OnExit()
    {
        RemoveEventHandler();
        World.HidePlayerWorld();
        World.Clear();
    }

    protected override void OnMainSceneCompleteForCCSHandler(string sceneName)
    {
        ComeBackFrom(Last);
        // Set after ComeBackFrom, so whoever sees true finds the earlier panels already restored.
        IsSceneLoaded = true;
        if (World.IsSetSmallHouseToMyWorld()) SmallHouseManager.Instance.ShowRoom();
        // ComeBackFrom returns early for None and leaves the cover up, so the start of the game
        // lifts it here, once the room is shown.
        if (Last == StateName.None) HideLoading();
        World.PlayMainSound();
        PopupWindowManager.Instance.GreetOn(Ui.MainPage);
    }

    private static void SwitchScene()
    {
        if (World.IsSetSmallHouseToMyWorld())
        {
            GameManager.Instance?.SwitchScene(World.GetSmallHouseSceneName(), "");
            return;
        }

        var level = World.GetCurrentPlayerWorldPuzzleName();
        // A level whose bundle fails to load is replaced by the windmill world, and that second
        // load has no fallback of its own.
        AssetProvider.Instance.LoadLevelAsync(level, BundleNames.Scene(level), onFailed: LoadBuiltInWorld);
    }

    private static void LoadBuiltInWorld() =>
        AssetProvider.Instance.LoadLevelAsync(PuzzleName.Windmill, BundleNames.Scene(PuzzleName.Windmill));

    private static void ComeBackFrom(StateName last)
    {
        switch (last)
        {
            case StateName.CouplecardState:
                ComeBackFromCards();
                break;
            case StateName.OtherPlayerInfoLevelState:
                ComeBackFromVisit();
                break;
            case StateName.CharactorShowState:
                CharacterShowManager.Instance.Return();
                break;
            case StateName.GetCharactorState:
                GetCharacterManager.Instance.Return();
                break;
            case StateName.GetPetState:
                GetPetManager.Instance.Return();
                break;
            case StateName.PetShowState:
                PetShowManager.Instance.Return();
                break;
            case StateName.SmallHouseState:
                ShowChoiceOfPetHome();
                break;
            case StateName.PetHomeState:
                ComeBackFromPetHome();
                return;
            default:
                return;
        }

        // Reached by the cases that break; those that return leave the loading panel as it is.
        HideLoading();
    }

    private static void ComeBackFromCards()
    {
        if (WorkShopManager.Instance.IsActivated()) OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.WorkShop);
        GameManager.Instance?.SoundManager.OrNone()?.ResumeSoundBg();
        AdsMgr.Instance.ShowInterstitialAd(WorkShopManager.Instance.GetInterstitialScene());
    }

    private static void ComeBackFromVisit()
    {
        var visits = OtherPlayerDataManager.Instance;
        // An exit type other than these two restores nothing and keeps the record of the visit.
        if (visits.MExitType == ExitOtherPlayerWorldManner.BackToRank) visits.ResumePanels();
        else if (visits.MExitType == ExitOtherPlayerWorldManner.BackToWorld) ShowMyWorld();
        else return;

        visits.ClearRecordStateData();
    }

    private static void ComeBackFromPetHome()
    {
        var (home, visits) = (PetHomeManager.Instance, OtherPlayerDataManager.Instance);
        // Coming back to the ranking resumes the panels put aside and then forgets them; otherwise
        // the choice made in the pet home decides.
        if (visits.MExitType == ExitOtherPlayerWorldManner.BackToRank)
        {
            home.ResumePanels();
            home.ForgetPanels();
        }
        else
        {
            if (visits.MExitType == ExitOtherPlayerWorldManner.BackToWorld) Ui.HideAllUI();
            ShowChoiceOfPetHome();
        }

        // Else the next way home from the own island would end like this visit.
        visits.ClearRecordStateData();
    }

    /// <summary>Opens what the player chose on the island or in the small house; my world if that was nothing.</summary>
    private static void ShowChoiceOfPetHome()
    {
        var home = PetHomeManager.Instance;
        // Both choices are read and reset before either is acted on, so one choice is served once.
        // With an activity and a festival jump both set, the activity wins and the jump is
        // dropped.
        var (activity, jump) = (home.GetOverAllActivityType(), home.JumpFunctionType);
        home.SetOverAllActivityType(OverallActivityType.None);
        home.JumpFunctionType = PetHomeJumpFuncType.None;
        if (activity != OverallActivityType.None)
        {
            OverallActivityManager.Instance.OpenOverallActivityUI(activity);
            OverallActivityManager.Instance.RefreshOverallActivity();
        }
        else if (jump == PetHomeJumpFuncType.Festival)
        {
            FestivalManager.Instance.ShowFestivalUIByType(FestivalUIType.Festival);
        }
        else
        {
            Ui.ShowUI(GameState.MyWorld);
        }

        Ui.SetAdapterScreen(AdapterScreen.AdapteScreen_Width);
    }
}
