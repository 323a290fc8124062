/*
 * Visits another player's world as a beginner and checks the finished kits shown there against the
 * total.
 */
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

public sealed class BeginnerVisitTests() : ProfileTest(PlayerStage.FirstCity)
{
    [Fact]
    public void AVeteransKitsDoNotExceedABeginnersCatalogue()
    {
        new ProfileDebugOptions().Visit();
        WaitFor(GameState.OtherPlayerWorldPanel);
        var finished = OtherPlayerDataManager.Instance.GetCurCollectNum(AchievementCardType.KitComplete, out var total);
        // The lower bound of 1 keeps an empty visit from passing.
        Assert.InRange(finished, 1, total);
    }
}
