/*
 * Taps through the tabs of the bottom panel round by round and reports a median time per screen.
 * Tabs pairs the tap with the screen that it must open, and Change times the tap with its frame,
 * checks the screen and lets the game settle.
 */
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Benchmarks.Limits;

/// <summary>From the tap on a tab to the first frame of its screen, for a player who has everything open.</summary>
internal static class HomeTabs
{
    private const int Rounds = 15;

    private static readonly (GameState Screen, Action<BottomPanel> Tap)[] Tabs =
    [
        (GameState.WorldChoicePanel, bar => bar.OnClickMainPage()),
        (GameState.KitCategoryPanel, bar => bar.OnClickKit()),
        (GameState.MyWorld, bar => bar.OnClickMyWorldBtn()),
        (GameState.ExplorePanel, bar => bar.OnClickExplore()),
        (GameState.AchievementPanel, bar => bar.OnClickAchievementBtn()),
    ];

    public static IEnumerable<Figure> Figures()
    {
        using var game = new MeasuredGame(PlayerStage.Rich);
        // ToLookup runs all 75 changes at once and in order, 15 for each of the 5 screens, and a
        // tab is never tapped twice in a row. The collection expression completes the figures
        // before the game is disposed.
        return [.. Enumerable.Repeat(Tabs, Rounds).SelectMany(tabs => tabs)
            .ToLookup(tab => tab.Screen, tab => Change(game, tab.Screen, tab.Tap))
            .Select(times => new Figure($"Tab change to {times.Key}: median", Measure.Median(times), "ms", Figure.FrameMilliseconds))];
    }

    private static double Change(MeasuredGame game, GameState screen, Action<BottomPanel> tap)
    {
        var bar = game.App.World.FindComponent<BottomPanel>()!;
        var milliseconds = game.FrameWith(() => tap(bar));
        if (!UIManager.Instance.IsShown(screen)) throw new InvalidOperationException($"{screen} did not open.");
        // Settles after the time is taken, so that late replies and animations of this screen
        // don't burden the next change.
        game.Settle();
        return milliseconds;
    }
}
