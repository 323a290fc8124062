using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>
/// The pieces of a jigsaw: which of them lie on the board, which are joined to blocks, and which are locked where they belong.
/// Places are measured from the middle of the frame.
/// </summary>
public sealed class JigsawBoard
{
    private const float FinishDistance = 5;
    private readonly PhysicsManager physicsManager = new();

    public JigsawBoard()
    {
        Pieces = [.. from column in Enumerable.Range(0, JigsawSize.Columns)
                     from row in Enumerable.Range(0, JigsawSize.Rows)
                     select new JigsawPuzzleEntityProxy(column, row)];
    }

    /// <summary>All pieces, column by column from the lower left.</summary>
    public IReadOnlyList<JigsawPuzzleEntityProxy> Pieces { get; }

    /// <summary>The pieces on the board, in the order in which they came there.</summary>
    public List<JigsawPuzzleEntityProxy> Placed { get; } = [];

    /// <summary>Pieces that are joined and move together. No piece is in two blocks.</summary>
    public List<List<JigsawPuzzleEntityProxy>> Blocks { get; } = [];

    public HashSet<JigsawPuzzleEntityProxy> Locked { get; } = [];

    /// <summary>How many pieces are joined to others or locked where they belong.</summary>
    public int Fitting => Pieces.Count(piece => IsInBlock(piece) || Locked.Contains(piece));

    public bool IsComplete => Pieces.All(IsInPlace) || (Blocks is [{ Count: JigsawSize.Pieces } whole] && !whole.Exists(IsTurned));

    public JigsawPuzzleEntityProxy? Find(string name) => Pieces.FirstOrDefault(piece => piece.Name == name);

    public bool CheckAlreadyToAddUp(JigsawPuzzleEntityProxy piece) => Placed.Contains(piece);

    public bool CheckCanMove(JigsawPuzzleEntityProxy piece) => !Locked.Contains(piece);

    /// <summary>The pieces that move with this one, itself included.</summary>
    public IReadOnlyList<JigsawPuzzleEntityProxy> GetBlockByItemName(JigsawPuzzleEntityProxy piece) => FindBlock(piece) ?? [piece];

    public bool IsInBlock(JigsawPuzzleEntityProxy piece) => FindBlock(piece) is not null;

    public void AddJigsawPuzzleEntityProxy(JigsawPuzzleEntityProxy piece, Vector2 place)
    {
        if (Placed.Contains(piece)) return;
        piece.CurrentCenterPosition = place;
        Placed.Add(piece);
        physicsManager.AddEntity(piece);
    }

    public void RemoveJigsawPuzzleEntityProxy(JigsawPuzzleEntityProxy piece)
    {
        if (Placed.Remove(piece)) physicsManager.RemoveEntity(piece);
    }

    /// <summary>Moves a piece; those that are joined to it keep their places beside it.</summary>
    public void Move(JigsawPuzzleEntityProxy piece, Vector2 place)
    {
        foreach (var member in GetBlockByItemName(piece)) physicsManager.MoveEntity(member, place + piece.WayTo(member) * JigsawSize.Cell);
    }

    /// <summary>Turns a piece by a quarter, and with it those that are joined to it.</summary>
    public void Turn(JigsawPuzzleEntityProxy piece)
    {
        var next = piece.JigsawDirection.GetNextRotationDirection();
        foreach (var member in GetBlockByItemName(piece)) member.JigsawDirection = next;
        if (Placed.Contains(piece)) Move(piece, piece.CurrentCenterPosition);
    }

    /// <summary>Locks a piece and those that are joined to it.</summary>
    public void SetEntityToCorrectPosition(JigsawPuzzleEntityProxy piece) => Locked.UnionWith(GetBlockByItemName(piece));

    /// <summary>Makes one block of a piece, the others, and all that these are joined to.</summary>
    public void SetCombination(JigsawPuzzleEntityProxy piece, IReadOnlyCollection<JigsawPuzzleEntityProxy> others)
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
    public IEnumerable<JigsawPuzzleEntityProxy> GetNearby(JigsawPuzzleEntityProxy piece, float distance) =>
        physicsManager.GetNearby(piece, JigsawSize.Cell + distance, JigsawSize.Cell + distance).Cast<JigsawPuzzleEntityProxy>();

    /// <summary>Takes all pieces off the board; they keep their turns.</summary>
    public void ReplayThisLevelState()
    {
        physicsManager.ClearEntity();
        foreach (var piece in Placed) piece.Leaf = null;
        Placed.Clear();
        Blocks.Clear();
        Locked.Clear();
    }

    private static bool IsTurned(JigsawPuzzleEntityProxy piece) => piece.JigsawDirection.IsTurned;

    private List<JigsawPuzzleEntityProxy>? FindBlock(JigsawPuzzleEntityProxy piece) => Blocks.Find(block => block.Contains(piece));

    private bool IsInPlace(JigsawPuzzleEntityProxy piece) => Placed.Contains(piece) && !IsTurned(piece)
        && Vector2.LessThanOrEqualAll(Vector2.Abs(piece.CurrentCenterPosition - piece.Slot), new Vector2(FinishDistance));
}
