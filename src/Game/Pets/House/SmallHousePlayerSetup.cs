/*
 * Decides whether a game state can be opened with small-house data. Two states load the house
 * scene at once; three dialogs get an input value and are shown once the manager's global-data
 * request calls back. For other states TryOpen returns false and requests nothing.
 */
namespace Brenvale.Game.Pets;

/// <summary>Opens the small house's screens in the house, and its dialogs with something in them.</summary>
public sealed class SmallHousePlayerSetup : IPlayerSetup
{
    private const int FirstModel = 2;

    private static SmallHouseManager House => SmallHouseManager.Instance;

    public bool TryOpen(GameState state)
    {
        if (state is GameState.SmallHouseOperatorUI or GameState.SmallHouseChoicePanel)
        {
            House.LoadSmallHouseScene(state == GameState.SmallHouseChoicePanel ? HouseBtnTypeEnum.Build : HouseBtnTypeEnum.None);
            return true;
        }

        object? data = state switch
        {
            GameState.HouseModelSynthesisPanel => House.GetHouseModelDataById(FirstModel),
            GameState.BuildRewardPanel => new BuildRewardPanelData(PetHomeLevelRewardType.HousePape, FirstModel),
            GameState.DecorateListPanel => DecorateListType.SmallHouse,
            _ => null,
        };
        if (data is null) return false;

        // True means only that the opening has begun: the dialog appears when this callback runs.
        House.RequestGetGlobalData(_ => UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, data));
        return true;
    }
}
