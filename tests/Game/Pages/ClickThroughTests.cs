/*
 * Opens panel after panel in one game, in an upright and a wide window, and reports those that
 * cover the window with pictures yet let a click fall through. LetsClicksThrough tests a grid of
 * points against the pictures and the front control.
 */
using System.Numerics;
using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>A panel that covers the whole window keeps clicks from what it hides.</summary>
public sealed class ClickThroughTests
{
    /// <summary>
    /// In pixels: 540 by 960 gives 22 by 40 points, the first at 12.5.
    /// </summary>
    private const int Step = 24;

    private static UIManager Ui => UIManager.Instance;

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void NoClickReachesWhatAPanelHides(int width, int height)
    {
        using var game = new TestGame(PlayerStage.Veteran, app => app.Screen.Resize(width, height));
        using var hand = new PageHand(game, PreparedPlayers.Open);
        var panels = PanelTable.All.Select(panel => panel.State).Except(PanelWalk.OfComboRuns).Order();
        var faults = panels.Where(panel => hand.TryOpen(panel) && LetsClicksThrough(game.App, panel)).ToList();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static bool LetsClicksThrough(App app, GameState panel)
    {
        var shown = Ui.GetObjByGameState(panel)!;
        var hidden = Ui.OpenStates.TakeWhile(state => state != panel).Select(Ui.GetObjByGameState).OfType<SceneObject>().ToList();
        // Text and touch areas hide nothing, so they do not count as cover.
        var pictures = app.Get<ScreenOrder>().Items.ToArray()
            .Where(item => item is { Alpha: > 0, Source: Graphic { Alpha: > 0 } and not (Text or TouchArea) })
            .Where(item => item.Source.Owner.IsBelow(shown))
            .Select(item => item.Source.Owner.Rect!.ScreenArea.And(item.Clip)).ToList();

        // Half a pixel keeps the points off the edges between two controls.
        var points = (
            from x in Enumerable.Range(0, app.Screen.Width / Step)
            from y in Enumerable.Range(0, app.Screen.Height / Step)
            select new Vector2(x + 0.5f, y + 0.5f) * Step + new Vector2(0.5f)).ToList();
        // A panel with one uncovered point is not judged. Otherwise it fails if a click finds no
        // control, or one of a panel below.
        return points.TrueForAll(point => pictures.Exists(picture => picture.Contains(point)))
            && points.Exists(point => PointerEvents.Current.FrontHit(point) is not { } hit || hidden.Exists(hit.IsBelow));
    }
}
