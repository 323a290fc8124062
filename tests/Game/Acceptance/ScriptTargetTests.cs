/*
 * Reads the controls from the description that a script gets, turns each told place back into a
 * point and checks that a touch there meets the control of that name. This ties the printed text,
 * the lookup of places and the hit test together.
 */
using System.Text.RegularExpressions;
using Brenvale.Desktop.Scripting;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Acceptance;

/// <summary>What a script is told of the screen, and how it can point at it.</summary>
public sealed partial class ScriptTargetTests
{
    [Fact]
    public void EveryControlCanBeTouchedAtThePlaceThatIsTold()
    {
        using var game = new TestGame(PlayerStage.Rich);
        game.Open(GameState.StorePanel);
        game.Settle(1);
        var targets = new ScriptTargets(game.App, game.Hand.Sight);
        var told = Control().Matches(targets.Describe());
        Assert.InRange(told.Count, 5, 100);
        Assert.All(told, control =>
        {
            // The front hit may be a label or picture inside the control, so the search climbs its
            // parents. It ends at null when something else lies in front.
            var touched = PointerEvents.Current.FrontHit(targets.PointOf(control.Groups["place"].Value));
            while (touched is not null && touched.Name != control.Groups["name"].Value) touched = touched.Parent;
            Assert.NotNull(touched);
        });
    }

    [GeneratedRegex(@"(?<=controls: |\| )(?<name>\S+) (?<place>\d+,\d+)")]
    private static partial Regex Control();
}
