using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// What players do in a level beside placing pieces that are due: <c>miss</c> drops one beside its place, <c>return</c> on the tray,
/// <c>early</c> places one before what belongs below it, <c>hold</c> keeps one over its place until <c>drop</c>, <c>away</c> turns
/// to another window meanwhile, <c>pan</c> drags the zoomed view with the right button, and <c>last</c> builds the model and looks before
/// anything else takes its place. <c>details</c> tells from then on how long the level's clocks stand still, what its screen shows around
/// the finished model, and the sounds with their variants in order.
/// </summary>
internal sealed partial class Story
{
    private const float SecondsToLand = 0.35f;

    private bool isDetailed;

    private LevelHand Level => new(Game.App, Game.Hand);

    private Vector2 Beside => new(Game.App.Screen.Width * 0.1f, Game.App.Screen.Height * 0.75f);

    private bool TryPlayLevel(string command)
    {
        switch (command)
        {
            case "miss": DropAt(_ => Beside); break;
            case "return": DropAt(screen => screen.Tray.Well.ScreenArea.Centre); break;
            case "away": TurnAway(); break;
            case "hold": HoldOverPlace(isEarly: false); break;
            case "drop": Game.Hand.Release(); break;
            case "early": PlaceEarly(); break;
            case "pan": Pan(); break;
            case "last": PlaceLastPiece(); break;
            case "details": TellDetails(); break;
            default: return false;
        }

        return true;
    }

    private void TellDetails()
    {
        isDetailed = true;
        WatchMoments();
    }

    private void DropAt(Func<LevelScreen, Vector2> place)
    {
        var level = Level;
        level.Take(PiecesLeft(level).First());
        Game.Hand.MoveTo(place(level.Screen));
        Game.Hand.Release();
        level.Wait(1);
    }

    private void TurnAway()
    {
        var level = HoldOverPlace(isEarly: false);
        Game.App.SetFocus(false);
        Game.Hand.MoveTo(Beside);
        Game.Hand.Release();
        level.Wait(1);
        Game.App.SetFocus(true);
    }

    private void Pan()
    {
        var middle = new Vector2(Game.App.Screen.Width / 2f, Game.App.Screen.Height * 0.6f);
        Game.Hand.Drag(middle, middle + new Vector2(60, 30), 0.1f, button: 1);
    }

    private void PlaceEarly()
    {
        HoldOverPlace(isEarly: true);
        Game.Hand.Release();
    }

    private void PlaceLastPiece()
    {
        var level = Level;
        var tray = level.WaitForScreen().Tray;
        while (tray.Left > 0) level.PlaceNext();
        Game.App.Run(SecondsToLand);
    }

    /// <param name="isEarly">Whether something that belongs below the piece is missing.</param>
    private LevelHand HoldOverPlace(bool isEarly)
    {
        var level = Level;
        var piece = PiecesLeft(level).First(piece => level.Screen.MayAim(piece)
            && LevelScreen.SlotOf(piece) is { Owner.IsActive: true } slot && slot.IsShielded() == isEarly);
        level.Take(piece);
        level.HoldOver(piece);
        return level;
    }

    private static IEnumerable<TrayPiece> PiecesLeft(LevelHand level) =>
        level.WaitForScreen().Tray.Current!.Pieces.Where(piece => !piece.IsPlaced);
}
