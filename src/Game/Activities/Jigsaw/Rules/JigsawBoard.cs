using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>
/// The pieces of a jigsaw: which of them lie on the board, which are joined to blocks, and which are locked where they belong.
/// Places are measured from the middle of the frame.
/// </summary>
public sealed class JigsawBoard
{
    private const float FinishDistance = 5;
    private readonly PlaceIndex index = new();

    public JigsawBoard()
    {
        Pieces = [.. from column in Enumerable.Range(0, JigsawSize.Columns)
                     from row in Enumerable.Range(0, JigsawSize.Rows)
                     select new JigsawPiece(column, row)];
    }

    /// <summary>All pieces, column by column from the lower left.</summary>
    public IReadOnlyList<JigsawPiece> Pieces { get; }

    /// <summary>The pieces on the board, in the order in which they came there.</summary>
    public List<JigsawPiece> Placed { get; } = [];

    /// <summary>Pieces that are joined and move together. No piece is in two blocks.</summary>
    public List<List<JigsawPiece>> Blocks { get; } = [];

    public HashSet<JigsawPiece> Locked { get; } = [];

    /// <summary>How many pieces are joined to others or locked where they belong.</summary>
    public int Fitting => Pieces.Count(piece => IsInBlock(piece) || Locked.Contains(piece));

    public bool IsComplete => Pieces.All(IsInPlace) || (Blocks is [{ Count: JigsawSize.Pieces } whole] && !whole.Exists(IsTurned));

    public JigsawPiece? Find(string name) => Pieces.FirstOrDefault(piece => piece.Name == name);

    public bool IsPlaced(JigsawPiece piece) => Placed.Contains(piece);

    public bool IsFree(JigsawPiece piece) => !Locked.Contains(piece);

    /// <summary>The pieces that move with this one, itself included.</summary>
    public IReadOnlyList<JigsawPiece> BlockOf(JigsawPiece piece) => FindBlock(piece) ?? [piece];

    public bool IsInBlock(JigsawPiece piece) => FindBlock(piece) is not null;

    public void Place(JigsawPiece piece, Vector2 place)
    {
        if (Placed.Contains(piece)) return;
        piece.Centre = place;
        Placed.Add(piece);
        index.Add(piece);
    }

    public void Remove(JigsawPiece piece)
    {
        if (Placed.Remove(piece)) index.Remove(piece);
    }

    /// <summary>Moves a piece; those that are joined to it keep their places beside it.</summary>
    public void Move(JigsawPiece piece, Vector2 place)
    {
        foreach (var member in BlockOf(piece)) index.Move(member, place + piece.WayTo(member) * JigsawSize.Cell);
    }

    /// <summary>Turns a piece by a quarter, and with it those that are joined to it.</summary>
    public void Turn(JigsawPiece piece)
    {
        var next = piece.JigsawDirection.GetNextRotationDirection();
        foreach (var member in BlockOf(piece)) member.JigsawDirection = next;
        if (Placed.Contains(piece)) Move(piece, piece.Centre);
    }

    /// <summary>Locks a piece and those that are joined to it.</summary>
    public void Lock(JigsawPiece piece) => Locked.UnionWith(BlockOf(piece));

    /// <summary>Makes one block of a piece, the others, and all that these are joined to.</summary>
    public void Join(JigsawPiece piece, IReadOnlyCollection<JigsawPiece> others)
    {
        if (FindBlock(piece) is not { } block) Blocks.Add(block = [piece]);
        foreach (var joined in Blocks.Where(other => other != block && other.Exists(others.Contains)).ToList())
        {
            block.AddRange(joined);
            Blocks.Remove(joined);
        }

        block.AddRange(others.Except(block).ToList());
    }

    /// <summary>What lies so near that the piece could join it.</summary>
    public IEnumerable<JigsawPiece> GetNearby(JigsawPiece piece, float distance) =>
        index.GetNearby(piece, JigsawSize.Cell + distance, JigsawSize.Cell + distance).Cast<JigsawPiece>();

    /// <summary>Takes all pieces off the board; they keep their turns.</summary>
    public void Clear()
    {
        index.Clear();
        foreach (var piece in Placed) piece.Leaf = null;
        Placed.Clear();
        Blocks.Clear();
        Locked.Clear();
    }

    private static bool IsTurned(JigsawPiece piece) => piece.JigsawDirection.IsTurned;

    private List<JigsawPiece>? FindBlock(JigsawPiece piece) => Blocks.Find(block => block.Contains(piece));

    private bool IsInPlace(JigsawPiece piece) => Placed.Contains(piece) && !IsTurned(piece)
        && Vector2.LessThanOrEqualAll(Vector2.Abs(piece.Centre - piece.Slot), new Vector2(FinishDistance));
}
