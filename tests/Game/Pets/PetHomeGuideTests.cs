/*
 * Plays the pet home guide by touch up to a given reward panel, restarts the game there and checks
 * that the guide can be played on until the cottage stands. Both halves go through Enter and then
 * FollowUntil, which taps whatever the guide offers until its condition holds.
 */
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Home;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The island's first guide, by touches.</summary>
public sealed class PetHomeGuideTests() : HomeTest(PlayerStage.Rich)
{
    private const int AcornCottage = 1, HousePoint = 1;

    private static PetHomeManager Home => PetHomeManager.Instance;

    [Theory]
    [InlineData(GameState.PetHomeLevelRewardPanel)]
    [InlineData(GameState.BuildRewardPanel)]
    public void TheGuideGoesOnAfterARestartUntilAHouseStands(GameState left)
    {
        // With false the guide counts as unfinished, so it can start for a player of this stage.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHome, false);
        Enter();
        FollowUntil(() => Ui.IsOpenPanel(left));
        Game.Restart();

        Enter();
        Assert.False(Ui.IsOpenPanel(GameState.PetGetGuidePanel));
        FollowUntil(() => !GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetHome));
        Assert.Equal(AcornCottage, Home.GetUnlockFurniturePointById(HousePoint)!.furnitureId);
    }

    /// <summary>The task about the pets leads to their guide first.</summary>
    private void Enter()
    {
        TaskRoutes.GoToPets();
        Settle(2);
    }

    /// <summary>A step without a target ends with any tap.</summary>
    private void FollowUntil(Func<bool> isReached)
    {
        // The limit of 30 steps turns a stuck guide into a failed assertion instead of an endless
        // loop.
        for (var step = 0; step < 30 && !isReached(); step++)
        {
            // Takes the first name in this order that can be touched, so a highlighted object goes
            // before the mask around it.
            if (Array.Find(["myHighLightObj", "bgMask", "GetBtn"], Game.Hand.Sight.CanTouch) is { } target) Click(target);
            else Settle();
        }

        Assert.True(isReached());
    }
}
