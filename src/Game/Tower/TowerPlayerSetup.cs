using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>Opens the panels of the towers with something to show.</summary>
public sealed class TowerPlayerSetup : IPlayerSetup
{
    private static RankBoard[] Boards =>
        [RankListManager.Instance, RankListManagerAroundWorld.Instance, RankListPuzzleModelManager.Instance];

    public bool TryOpen(GameState state)
    {
        if (Array.Find(Boards, board => board.Kind.Screen == state) is { } board)
        {
            UIManager.Instance.Show<RankListPanel>(state, UIGroup.SECOND)?.Init(board);
            return true;
        }

        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    private static object? DataOf(GameState state) => state switch
    {
        GameState.TowerPropsBuyPanel => new object[]
        {
            new BuyGoodsPrice { goodsId = (int)GoodsType.AttributeTowerProps1, buyType = (int)GoodsType.Diamond, buyPrice = 20 },
            BuyPropItemType.AttributeTower,
        },
        _ => Array.Find(Boards, board => state == board.Kind.Rules || state == board.Kind.Notice || state == board.Kind.Prize),
    };
}
