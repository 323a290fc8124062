using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Pets;

/// <summary>The notice of the home's season. Its input is the goods id of the pieces.</summary>
public sealed class PetGetPiecePanel : PetPieceNotice
{
    protected override GameState State => GameState.PetGetPiecePanel;

    protected override PetData? Find(object? data) =>
        data is int piece ? PetDataManager.Instance.GetPetDataByPetPieceId((GoodsType)piece) : null;

    /// <summary>Leaves the season for the list of pets on the island.</summary>
    protected override void Go()
    {
        if (!Ui.IsOpenPanel(GameState.OverallActivtyBar)) return;

        OverallActivityManager.Instance.ExitOverallActivityPanel();
        if (!Ui.IsOpenPanel(GameState.MyWorld)) Ui.ShowUI(GameState.MyWorld);
        PetHomeManager.Instance.IsFromMain = true;
        PetHomeManager.Instance.LoadPetHomeScene(HomeJumpToScene.AllPet);
    }

    protected override void OnClosed() => PetHomeBattleManager.Instance.RewardPanelClosed.Raise();
}
