/*
 * Carries a visit from its start to its end: whose world it is, what opens first on the card and
 * how it is left. ShowOtherPlayerInfo and JumpToMySelf set the enter type, page and editor before
 * they request the data. When the data has arrived, StartOtherPlayerWorld picks the scene and
 * passes the look flag to Loader. Leave ends the visit and returns to the level selection.
 */
using Brenvale.Game.Pets;
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

public sealed partial class OtherPlayerDataManager
{
    private EnterOtherWorldType enterType = EnterOtherWorldType.None;
    private FromOtherWorldTabType page = FromOtherWorldTabType.Card;
    private EnterOtherWorldFuncType editor;
    private ReportType reportType;

    public List<GameState> CurrentShowGameStates { get; } = [];

    public ExitOtherPlayerWorldManner MExitType { get; set; } = ExitOtherPlayerWorldManner.NONE;

    internal WorldLoader Loader { get; } = new();

    public EnterOtherWorldType GetEnterType() => enterType;

    public void SetEnterType(EnterOtherWorldType type) => enterType = type;

    public ReportType GetReportType() => reportType;

    /// <summary>Call this before a visit: without a report type the card offers no report.</summary>
    public void SetReportType(ReportType type) => reportType = type;

    public void ShowOtherPlayerInfo(string userId)
    {
        // The player's own id is turned away, since the own card is opened through JumpToMySelf
        // with its own enter type.
        if (userId == "" || userId == MyId || !RequireNetwork()) return;

        (enterType, page, editor) = (EnterOtherWorldType.Other, FromOtherWorldTabType.Card, EnterOtherWorldFuncType.None);
        RequestOtherPlayerInfo(userId);
    }

    public void JumpToMySelf(
        FromOtherWorldTabType tabType = FromOtherWorldTabType.Card, EnterOtherWorldFuncType funcType = EnterOtherWorldFuncType.None)
    {
        (enterType, page, editor) = (EnterOtherWorldType.MySelf, tabType, funcType);
        // The network is not checked beforehand here; a fetch that fails ends in the retry dialog
        // of RequestOtherPlayerInfo.
        RequestOtherPlayerInfo(MyId);
    }

    /// <summary>Every way out of a visit ends here, so that a visited pet home's data never stays in the player's own managers.</summary>
    public void Leave(ExitOtherPlayerWorldManner manner)
    {
        // This must come before the change of state below, because it asks whether the pet home is
        // still the active scene. The player's own pet home needs no restoring.
        if (WorldLoader.IsIn(StateName.PetHomeState) && IsDataFromOtherUser()) PetHomeManager.Instance.RestoreOwnData();
        (MExitType, reportType) = (manner, ReportType.None);
        Panels.HideUI(GameState.OtherPlayerWorldPanel);
        GameApp.State.ActiveState(StateName.SelectLevelState);
    }

    public void ExitOtherPlayerScene()
    {
        // Does nothing in other scenes, the pet home among them.
        if (WorldLoader.IsIn(StateName.OtherPlayerInfoLevelState)) Leave(ExitOtherPlayerWorldManner.BackToRank);
    }

    public void ClearRecordStateData()
    {
        CurrentShowGameStates.Clear();
        MExitType = ExitOtherPlayerWorldManner.NONE;
    }

    public void ClearWorldData()
    {
        // Stopping the routines also ends a fetch that is under way, so its reply cannot start a
        // world afterwards. The page and editor asked for are kept.
        enterType = EnterOtherWorldType.None;
        StopRoutines();
        Loader.StopWaiting();
    }

    public void SetCurrentConfig(PuzzleConfig config)
    {
        config.Owner.SetActive(true);
        if (config.CurrentCameraController != null) config.CurrentCameraController.Enabled = true;
    }

    /// <summary>The page and editor that were asked for; they hold for one opening of the card.</summary>
    internal (FromOtherWorldTabType Page, EnterOtherWorldFuncType Editor) TakeOpening()
    {
        // Read before the reset, so the first call gets what was asked for and a second one gets
        // Card and None.
        var asked = (page, editor);
        (page, editor) = (FromOtherWorldTabType.Card, EnterOtherWorldFuncType.None);
        return asked;
    }

    private void StartOtherPlayerWorld()
    {
        // Look flag 0 leads to the player's level scene, any other value to the pet home.
        var state = this.GetPetHomeLookFlag() == 0 ? StateName.OtherPlayerInfoLevelState : StateName.PetHomeState;

        // A card that is still open belongs to the earlier data.
        Panels.HideUI(GameState.OtherPlayerWorldPanel);
        // If the scene is already active, as when one pet home follows another, the card is
        // reopened here after the hiding above, so that it is shown for the new data.
        if (WorldLoader.IsIn(state)) Panels.ShowUI(GameState.OtherPlayerWorldPanel);
        Loader.Load(this.GetPetHomeLookFlag());
    }
}
