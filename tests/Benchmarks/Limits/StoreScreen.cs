/*
 * Opens the store repeatedly for a player of the rich stage and reports the time and the
 * allocation of an opening. Visit times the opening alone, then settles, hides the panel and
 * settles again, so the next opening starts from a hidden store.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Limits;

/// <summary>Opening the store again, up to its first frame.</summary>
internal static class StoreScreen
{
    public static IEnumerable<Figure> Figures()
    {
        using var game = new MeasuredGame(PlayerStage.Rich);
        // The result is dropped: this first opening must not count among the repeated ones.
        Visit(game);
        yield return new("Store: opened again, median", Measure.Median(15, () => Visit(game)), "ms", Figure.FrameMilliseconds);
        yield return new("Store: allocated by opening it", Measure.Bytes(() => game.FrameWith(Open)) / 1e6, "MB");
    }

    private static void Open() => UIManager.Instance.ShowUI(GameState.StorePanel);

    private static double Visit(MeasuredGame game)
    {
        var milliseconds = game.FrameWith(Open);
        game.Settle();
        UIManager.Instance.HideUI(GameState.StorePanel, force: true);
        game.Settle();
        return milliseconds;
    }
}
