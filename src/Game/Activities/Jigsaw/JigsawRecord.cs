/*
 * Stores one jigsaw's progress under separate keys, lists and dictionaries as JSON. Save writes
 * the board by piece names, and Restore builds a new board from them, skipping what it can't
 * match. Restore works in a fixed order: directions, then places, then blocks and locks, as these
 * last two look only among pieces already laid. Solving clears the board's entries but leaves the
 * flags alone.
 */
using System.Numerics;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>What is stored of one jigsaw: how far the player got with it, and the board as it was left.</summary>
internal sealed class JigsawRecord(JigsawPuzzleEnumName jigsaw)
{
    private const string Prefix = "JigsawProgress";
    /// <summary>
    /// Part of every key but those of GuideRotation and WasFinished; another value would make the
    /// rest start afresh.
    /// </summary>
    private const string Season = "LasVegas";
    /// <summary>
    /// The spelling of these parts belongs to the stored keys, so correcting it would lose the
    /// boards that players have saved.
    /// </summary>
    private readonly StoredText places = OnDevice("Postion", jigsaw);
    private readonly StoredText blocks = OnDevice("Block", jigsaw);
    private readonly StoredText locked = OnDevice("CorrectPosition", jigsaw);
    private readonly StoredText placed = OnDevice("areadyToAddItem", jigsaw);
    private readonly StoredText directions = OnDevice("ALLDirection", jigsaw);
    private readonly StoredText turned = OnDevice("SpeciaDirection", jigsaw);

    /// <summary>The turning of pieces was explained.</summary>
    public static StoredBool GuideRotation { get; } = new($"{Prefix}_GuideRotation");

    public StoredBool IsFinished { get; } = new($"{Prefix}_currentFinishState_{Season}{jigsaw}");

    /// <summary>
    /// Has no season in its key, so it outlasts a change of season, unlike IsFinished.
    /// </summary>
    public StoredBool WasFinished { get; } = new($"{Prefix}_haveDown_{jigsaw}");

    public StoredBool WasEntered { get; } = new($"{Prefix}_JigsawProgressLockState_{Season}{jigsaw}");

    /// <summary>The names of the pieces that were dealt turned.</summary>
    public List<string> Turned
    {
        get => turned.ReadRecord<List<string>>() ?? [];
        set => turned.Value = Engine.Json.Write(value);
    }

    /// <summary>True when a model's jigsaws were shown together, which happens once they are all solved.</summary>
    public static StoredBool ResultShown(PuzzleName model) => new($"{Prefix}_ShowResult_{Season}{(int)model}");

    public void Save(JigsawBoard board)
    {
        Write(placed, board.Placed.ConvertAll(piece => piece.Name));
        // Piece names must be unique, as ToDictionary throws on a second one.
        Write(places, board.Placed.ToDictionary(piece => piece.Name, piece => Place.Of(piece.Centre)));
        Write(blocks, board.Blocks.ConvertAll(block => block.ConvertAll(piece => piece.Name)));
        Write(locked, board.Locked.Select(piece => piece.Name).ToList());
        // Pieces without a direction are left out, and Restore then leaves them as the new board
        // made them.
        var known = board.Pieces.Where(piece => piece.JigsawDirection != JigsawDirection.NoDirection);
        Write(directions, known.ToDictionary(piece => piece.Name, piece => (int)piece.JigsawDirection));
    }

    /// <summary>Lays the pieces where they were; a damaged entry leaves its piece in the tray.</summary>
    public JigsawBoard Restore()
    {
        var board = new JigsawBoard();
        foreach (var (name, direction) in directions.ReadRecord<Dictionary<string, int>>() ?? [])
        {
            // Skips names the board doesn't know and numbers that are no defined direction.
            if (board.Find(name) is { } piece && Enum.IsDefined((JigsawDirection)direction))
                piece.JigsawDirection = (JigsawDirection)direction;
        }

        var known = places.ReadRecord<Dictionary<string, Place>>() ?? [];
        // The list sets the order in which pieces are laid; the dictionary only gives their
        // places, and a name missing there is not laid.
        foreach (var piece in PlacedOf(placed.ReadRecord<List<string>>(), board.Find))
        {
            if (known.TryGetValue(piece.Name, out var place)) board.Place(piece, new Vector2(place.x, place.y));
        }

        // Searches the placed pieces only, so it has to be used after the loop above.
        JigsawPiece? FindPlaced(string name) => board.Placed.Find(piece => piece.Name == name);
        foreach (var names in blocks.ReadRecord<List<List<string>>>() ?? [])
        {
            // A piece stays in the first block that names it. From A, B and then B, C the second
            // keeps only C, and a block of one is dropped.
            var block = PlacedOf(names, FindPlaced).Where(piece => !board.IsInBlock(piece)).ToList();
            if (block.Count > 1) board.Blocks.Add(block);
        }

        board.Locked.UnionWith(PlacedOf(locked.ReadRecord<List<string>>(), FindPlaced));
        return board;
    }

    /// <summary>Forgets the board of a solved jigsaw.</summary>
    public void ClearBoard()
    {
        // Takes the list of turned pieces along with the five entries that Save writes.
        foreach (var key in new[] { places, blocks, locked, placed, directions, turned }) key.Value = "";
    }

    private static StoredText OnDevice(string part, JigsawPuzzleEnumName jigsaw) =>
        new($"{Prefix}_{part}_{Season}{jigsaw}", KeyStore.Account);

    private static void Write<T>(StoredText key, T value) => key.Value = Engine.Json.Write(value);

    /// <summary>
    /// OfType drops the nulls of unknown names, and Distinct keeps a name stored twice from
    /// yielding its piece twice.
    /// </summary>
    private static IEnumerable<JigsawPiece> PlacedOf(List<string>? names, Func<string, JigsawPiece?> find) =>
        (names ?? []).Select(find).OfType<JigsawPiece>().Distinct();

    private sealed record Place(float x, float y, float z)
    {
        /// <summary>
        /// Z is written as 0 and not read by Restore.
        /// </summary>
        public static Place Of(Vector2 place) => new(place.X, place.Y, 0);
    }
}
