using Brenvale.Engine;

namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Deals the pieces of a jigsaw turned, or sets them upright where they can't be turned.</summary>
internal static class JigsawTurns
{
    private static Rng Random => App.Current.Rng;

    /// <summary>Chooses the pieces that start turned, and turns those that the player has not seen yet.</summary>
    public static void Deal(JigsawBoard board, JigsawRecord record, int count)
    {
        var names = record.Turned;
        if (names.Count != count)
        {
            names = [.. board.Pieces.Select(piece => piece.Name).OrderBy(_ => Random.Range(0, int.MaxValue)).Take(count)];
            record.Turned = names;
        }

        var unseen = board.Pieces.Where(piece => piece.JigsawDirection == JigsawDirection.NoDirection);
        foreach (var piece in unseen.Where(piece => names.Contains(piece.Name)))
            piece.JigsawDirection = (JigsawDirection)Random.Range((int)JigsawDirection.Right, (int)JigsawDirection.Left + 1);
    }

    /// <summary>Sets all pieces upright; a block turns about its first piece.</summary>
    public static void SetUpright(JigsawBoard board)
    {
        foreach (var piece in board.Pieces) piece.JigsawDirection = JigsawDirection.NoDirection;
        foreach (var block in board.Blocks) board.Move(block[0], block[0].Centre);
    }
}
