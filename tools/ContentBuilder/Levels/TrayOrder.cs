using System.Security.Cryptography;
using System.Text;

namespace Brenvale.ContentBuilder.Levels;

/// <summary>
/// The tray of a level whose recipe names no order: each stage begins with its base and ends with its crown, and the others are mixed, so
/// that players place pieces by their looks. Locked pieces come last.
/// </summary>
internal static class TrayOrder
{
    public static IReadOnlyList<string> Mix(string level, IEnumerable<Stage> stages) => [.. stages.SelectMany(stage => Mix(level, stage))];

    private static IEnumerable<string> Mix(string level, Stage stage)
    {
        var (first, crown) = (LevelFootprint.FirstOf(stage), CrownOf(stage));
        return stage.Pieces.OrderBy(piece => piece.Group is not null || piece.Opener > 0).ThenBy(piece => piece != first)
            .ThenBy(piece => piece == crown).ThenBy(piece => NumberOf(level + piece.Id)).Select(piece => piece.Id);
    }

    /// <summary>The highest of the pieces that no other waits for.</summary>
    private static Piece CrownOf(Stage stage) => stage.Pieces
        .Where(piece => !stage.Pieces.Any(other => other.After.Contains(piece.Id))).MaxBy(piece => piece.Bounds.Max.Y)!;

    // By name, so that a new piece leaves the others in their order.
    private static uint NumberOf(string name) => BitConverter.ToUInt32(SHA256.HashData(Encoding.UTF8.GetBytes(name)));
}
