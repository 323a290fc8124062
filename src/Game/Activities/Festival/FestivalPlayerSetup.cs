/*
 * Marks the festival's pop-up as dealt with for a prepared player, and opens festival dialogs by
 * game state with fixed sample data. TryOpen picks the input for the state and hands it to the UI
 * manager.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Spares prepared players the festival's announcement, and opens its dialogs with something to show.</summary>
public sealed class FestivalPlayerSetup : IPlayerSetup
{
    /// <summary>
    /// The stage makes no difference; the flag is set a hundred years ahead each time.
    /// </summary>
    public void Advance(PlayerStage stage) =>
        new Hub.DailyFlag(FestivalManager.FestivalPopTimeKey).SetUntil(TimeManager.Now.AddYears(100));

    public bool TryOpen(GameState state)
    {
        // The type of the input has to fit the panel: FestivalAllRewardPanel, for one, ignores
        // everything but a FestivalAllRewardData.
        object? data = state switch
        {
            GameState.FestivalMainPanel => FestivalUIType.Festival,
            GameState.FestivalSelfChosePanel => new FestivalBox(GoodsType.Piece_Random_Bag1, IsBrowse: false),
            GameState.FestivalReceivedDiamondPanel =>
                new List<GiftPackList> { new() { id = 4, dailyDiamond = 60 }, new() { id = 5, dailyDiamond = 100 } },
            GameState.FestivalLevelRewardPanel => new CBagItem { itemId = (int)GoodsType.Home_Furniture_Bamboo, itemNum = 2 },
            GameState.FestivalAllRewardPanel => new FestivalAllRewardData(
            [
                new(0, (int)GoodsType.Coin, FestivalRewardType.Goods, 300), new(0, 47, FestivalRewardType.Head, 1),
                new(0, 33, FestivalRewardType.Frame, 1),
                new(0, (int)PuzzleName.LanternFestivalDragon, FestivalRewardType.Level, 1, (int)GoodsType.Diamond, 1),
            ]),
            _ => null,
        };
        // False tells the caller that the state is none of these and that nothing was opened.
        if (data is null) return false;

        UIManager.Instance.ShowUIWithInputData(state, state == GameState.FestivalMainPanel ? UIGroup.FIRST : UIGroup.SECOND, data);
        return true;
    }
}
