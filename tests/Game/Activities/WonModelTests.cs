/*
 * Shows the dialog of a won model on two reward panels, once with building allowed and once
 * without, and checks which button can be touched and where a click on it leads.
 */
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tests.Activities;

/// <summary>The dialog of a model that an event's board has given.</summary>
public sealed class WonModelTests : ActivityTest
{
    [Theory]
    [InlineData(GameState.GraffitiChamberRewardPanel)]
    [InlineData(GameState.AdventureLevelRewardPanel)]
    public void AModelIsEitherTakenOrBuiltAtOnce(GameState panel)
    {
        Player.SetUnlockState(Unbuilt, true);
        foreach (var isBuilt in new[] { false, true })
        {
            var taken = 0;
            Ui.ShowUIWithInputData(panel, UIGroup.SECOND, new WonModel(Unbuilt, () => taken++) { CanBuildNow = isBuilt });
            Settle();
            // PlayBtn can be touched just when the model may be built now.
            Assert.Equal(isBuilt, Game.Hand.Sight.CanTouch($"{panel}/PlayBtn"));
            Click(isBuilt ? $"{panel}/PlayBtn" : $"{panel}/button");
            Settle(3);
            // Taking runs the callback once and starts no level, while building enters a level and
            // leaves the callback alone. The panel is gone both ways.
            Assert.Equal((isBuilt ? 0 : 1, isBuilt, false), (taken, IsInLevel, Ui.IsOpenPanel(panel)));
        }
    }
}
