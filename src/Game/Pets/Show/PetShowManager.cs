using Brenvale.Engine;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Pets;

/// <summary>Opens the showcase, in which the player looks at pets, and passes the detail screen's commands on to it.</summary>
public sealed class PetShowManager : KeptSingleton<PetShowManager>, IShowManager
{
    private PetShowSceneController? controller;
    private PetDetailsPanel? details;
    private StateName origin = StateName.SelectLevelState;

    /// <summary>Runs once when the player is back.</summary>
    public Action? EndPetShowAction;

    /// <summary>Raised before the showcase opens, or with false when a pet couldn't be downloaded.</summary>
    public Signal<bool> PetShowAction { get; } = new();

    /// <summary>The open panels come back after the showcase; otherwise it closes them.</summary>
    public bool IsRecordUI { get; set; } = true;

    public PetEnum CurrentPet { get; set; }

    public List<GameState> CurrentShowGameStates { get; } = [];

    Action? IShowManager.EndAction
    {
        get => EndPetShowAction;
        set => EndPetShowAction = value;
    }

    /// <summary>Opens the showcase, after downloading the player's pets if need be.</summary>
    public void ShowPet(PetEnum pet, bool recordsUI = true)
    {
        (CurrentPet, IsRecordUI) = (pet, recordsUI);
        var missing = PetDataManager.Instance.GetAllUnlockPetDatas().Select(data => BundleNames.Normalize(data.PetId.ToString()))
            .Where(name => !AssetProvider.IsLevelDownloaded(name)).ToList();
        if (missing.Count == 0) Enter();
        else AssetProvider.DownloadMultiAsset(missing, Enter, Fail);
    }

    public void ClearWorld()
    {
        controller.OrNone()?.Clear();
        (controller, details) = (null, null);
    }

    /// <summary>Leads back to where the player came from.</summary>
    public void Leave() => GameApp.State.ActiveState(origin);

    public void MoveLeftPet() => controller.OrNone()?.Slide(-1);

    public void MoveRightPet() => controller.OrNone()?.Slide(1);

    public void RotateCurrentCharacter() => controller.OrNone()?.RotateCurrentPet();

    public void ChangeAnimatorState(PetEnum pet, PetAiState state) => controller.OrNone()?.ChangeAnimatorState(pet, state);

    internal void Begin(PetShowSceneController scene)
    {
        controller = scene;
        var panel = UIManager.Instance.ShowUIWithInputData(GameState.PetDetailsPanel, UIGroup.FIRST, CurrentPet);
        details = panel.OrNone()?.Get<PetDetailsPanel>();
    }

    internal void Show(PetEnum pet)
    {
        CurrentPet = pet;
        details.OrNone()?.Show(pet);
    }

    private static void HideLoading() => UIManager.Instance.HideUI(GameState.Loading);

    private void Enter()
    {
        HideLoading();
        RememberOrigin();
        PetShowAction.Raise(true);
        GameApp.State.ActiveState(StateName.PetShowState);
    }

    private void RememberOrigin()
    {
        var state = (StateName)(GameApp.State.CurrentState?.GetName() ?? (int)StateName.None);

        // A celebration in between belongs to the same visit.
        if (state is StateName.GetPetState or StateName.PetShowState) return;
        origin = state is StateName.PetHomeState or StateName.SmallHouseState ? state : StateName.SelectLevelState;
    }

    private void Fail()
    {
        HideLoading();
        PetShowAction.Raise(false);
    }
}
