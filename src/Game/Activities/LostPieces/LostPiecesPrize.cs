/*
 * Reads a gift code, a kind and a value parted by one bar, and gives the name and picture of what
 * it stands for. Level tells the two sorts apart: PuzzleName.None means goods, anything else a
 * model. The code "2|50", for example, becomes 50 diamonds, named by their count.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LostPieces;

/// <summary>What a page's gift holds: a model, or goods.</summary>
internal sealed record LostPiecesPrize(PuzzleName Level, GoodsType Goods, int Count)
{
    public string Name => Level != PuzzleName.None ? LevelNames.Of(Level) : Texts.Times(Count);

    /// <summary>Null for a code that can't be read.</summary>
    public static LostPiecesPrize? Parse(string code) => code.Split('|') is not [var kind, var value] ? null : IdList.Number(kind) switch
    {
        1 => new((PuzzleName)IdList.Number(value), GoodsType.None, 1),
        2 => new(PuzzleName.None, GoodsType.Diamond, IdList.Number(value)),
        3 => new(PuzzleName.None, GoodsType.Coin, IdList.Number(value)),
        4 => new(PuzzleName.None, GoodsType.Tip, IdList.Number(value)),
        _ => null,
    };

    public void Show(RewardPicture picture)
    {
        if (Level != PuzzleName.None) picture.ShowLevel(Level);
        else picture.ShowGoods(Goods);
    }
}
