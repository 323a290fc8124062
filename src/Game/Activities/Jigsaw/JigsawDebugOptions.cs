/*
 * Casts JigsawId to a jigsaw and starts it with every piece dealt turned, passing NONE so that no
 * screen is recorded.
 */
namespace Brenvale.Game.Activities.Jigsaw;

/// <summary>Starts any jigsaw from the debug console.</summary>
public sealed class JigsawDebugOptions : IDebugOptions
{
    public int JigsawId { get; set; } = 3;

    public bool CanTurnPieces { get; set; } = true;

    public void StartJigsaw() => JigsawPuzzleManager.Instance.StartLevel(
        (JigsawPuzzleEnumName)JigsawId, Ui.GameState.NONE, CanTurnPieces, JigsawSize.Pieces);
}
