/*
 * Shortens the call by which a test expects a logged fault.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests;

public static class GameWatchExtensions
{
    /// <inheritdoc cref="GameWatch.Expect"/>
    public static void ExpectError(this App app, string words) => app.Get<GameWatch>().Expect(words);
}
