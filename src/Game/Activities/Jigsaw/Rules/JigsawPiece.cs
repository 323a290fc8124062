using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>One piece of a jigsaw. Column and row are counted from the lower left of the picture.</summary>
public sealed class JigsawPiece : PlacedThing
{
    public JigsawPiece(int column, int row)
    {
        (Column, Row, Name) = (column, row, $"{column}_{row}");
        Width = Height = JigsawSize.Piece;
    }

    public int Column { get; }

    public int Row { get; }

    /// <summary>Its column and row, as in "3_0": the name of its picture, also in saved games.</summary>
    public string Name { get; }

    public JigsawDirection JigsawDirection { get; set; } = JigsawDirection.NoDirection;

    public bool IsCorner => Column is 0 or JigsawSize.Columns - 1 && Row is 0 or JigsawSize.Rows - 1;

    /// <summary>Where it belongs, from the middle of the picture.</summary>
    public Vector2 Slot => (new Vector2(Column + 0.5f, Row + 0.5f) * JigsawSize.Cell) - JigsawSize.Picture / 2;

    /// <summary>The way from this piece to another one in the same block, in steps of a piece.</summary>
    public Vector2 WayTo(JigsawPiece other) =>
        JigsawDirection.GetDirectionRelationship(new Vector2(other.Column - Column, other.Row - Row));

    /// <summary>True when its edge on that side of the screen is an edge of the picture.</summary>
    public bool HasEdgeOn(Vector2 side) =>
        (Column == 0 && Seen(-1, 0) == side) || (Column == JigsawSize.Columns - 1 && Seen(1, 0) == side)
        || (Row == 0 && Seen(0, -1) == side) || (Row == JigsawSize.Rows - 1 && Seen(0, 1) == side);

    private Vector2 Seen(float across, float up) => JigsawDirection.GetDirectionRelationship(new Vector2(across, up));
}
