using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Opens the small house's screens with something in them.</summary>
public sealed class SmallHousePlayerSetup : IPlayerSetup
{
    private const int FirstModel = 2;

    public bool TryOpen(GameState state)
    {
        object? data = state switch
        {
            GameState.SmallHouseChoicePanel => new SmallHouseChoice(HouseBtnTypeEnum.Build),
            GameState.HouseModelSynthesisPanel => SmallHouseManager.Instance.GetHouseModelDataById(FirstModel),
            GameState.BuildRewardPanel => new BuildRewardPanelData(PetHomeLevelRewardType.HousePape, FirstModel),
            _ => null,
        };
        if (data is null) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.FIRST, data);
        return true;
    }
}
