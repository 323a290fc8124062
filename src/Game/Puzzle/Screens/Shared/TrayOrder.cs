using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>
/// The order in which the pieces of a group lie in the tray. The level's pictures begin with the base and end with the model's crown and
/// what is locked.
/// </summary>
internal static class TrayOrder
{
    // A piece for which this share of its group waits lies in front, since those others stay see-through until it stands.
    private const float ManyWaiting = 0.4f;
    private const int MostBehindBase = 3;

    private static int RandomPlace => App.Current.Rng.Range(0, int.MaxValue);

    public static IEnumerable<TrayPiece> Sort(IReadOnlyList<TrayPiece> pieces, bool isMixed)
    {
        var free = pieces.Where(piece => !piece.IsLocked).ToList();
        var (first, crown) = (free.FirstOrDefault(), free.LastOrDefault());
        var waiting = free.ToDictionary(piece => piece, CountWaiting);

        // Fewer pieces wait for one that itself waits, so none of these lies before what it waits for.
        var front = free.Where(piece => piece != first && waiting[piece] >= pieces.Count * ManyWaiting)
            .OrderByDescending(piece => waiting[piece]).Take(MostBehindBase).ToList();
        return pieces.OrderBy(piece => piece.IsLocked).ThenBy(piece => piece != first)
            .ThenByDescending(piece => front.Contains(piece) ? waiting[piece] : 0)
            .ThenBy(piece => piece == crown).ThenBy(_ => isMixed ? RandomPlace : 0);
    }

    public static IEnumerable<TrayPiece> MixBehindBase(IReadOnlyList<TrayPiece> pieces) =>
        pieces.OrderBy(piece => piece != pieces[0]).ThenBy(_ => RandomPlace);

    private static int CountWaiting(TrayPiece piece) => PuzzleManager.Instance.Scene.OrNone()?.CountWaiting(piece.Part) ?? 0;
}
