using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>How jigsaws are cut. The build cuts their pictures to the same sizes, in canvas units.</summary>
internal static class JigsawSize
{
    public const int Columns = 5;
    public const int Rows = 6;
    public const int Pieces = Columns * Rows;

    /// <summary>The side of a piece without its tabs.</summary>
    public const float Cell = 120;

    /// <summary>The side of a piece's picture, which has room for the tabs.</summary>
    public const float Piece = Cell + 90;

    public static readonly Vector2 Picture = new(Columns * Cell, Rows * Cell);
}
