using System.Numerics;
using Brenvale.Game.Activities.Jigsaw;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Moves the pieces of the open jigsaw.</summary>
internal sealed class JigsawHand(TestGame game)
{
    private const float SecondsToLand = 0.5f;

    public static JigsawBoardView Board => Find<JigsawBoardView>();

    public static JigsawTray Tray => Find<JigsawTray>();

    /// <summary>Lays so many pieces of the tray where they belong.</summary>
    public void Lay(int count)
    {
        for (var i = 0; i < count; i++) Pull(Tray.Items.First(), Tray.Items.First().Piece.Slot);
    }

    /// <summary>Pulls a piece out of the tray to a place on the board.</summary>
    public void Pull(JigsawPuzzleItem item, Vector2 place)
    {
        var from = game.Hand.Sight.PointOf(item.Owner);
        game.Hand.Press(from);
        game.Hand.MoveTo(from + new Vector2(0, 60), 0.1f);
        game.Hand.MoveTo(Board.Rect!.LocalToScreen(place), 0.2f);
        game.Hand.Release();
        game.Settle(SecondsToLand);
    }

    private static T Find<T>()
        where T : Engine.Component => UIManager.Instance.GetObjByGameState(GameState.JigsawPuzzlePanel)!.GetBelow<T>(withInactive: true)!;
}
