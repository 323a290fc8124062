using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.SignIn;

/// <summary>Lists the gifts of the days that were just signed, in rows of four below a shorter one.</summary>
public sealed class AnniversaryRewardGoodsDialog : DataPanelBase
{
    private const int RowLength = 4;

    public AnniversaryRewardRowItemController Row = null!;

    /// <param name="data">The goods.</param>
    public override void Init(object? data)
    {
        if (data is not List<GoodsItemData> goods) return;

        var surplus = goods.Count % RowLength;
        IEnumerable<GoodsItemData[]> rows = [.. goods.Take(surplus).Chunk(RowLength), .. goods.Skip(surplus).Chunk(RowLength)];
        Row.ShowCopies(rows, (row, items) => row.SetData(items));
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    private void OnCloseClick() => HomeUi.Close(GameState.AnniversaryRewardGoodsDialog);
}
