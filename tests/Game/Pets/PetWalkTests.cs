/*
 * Puts a PetAIController on a bare scene object and watches its position and state while the app
 * runs through simulated time. SetPetEnumData has to come first, as it hands over the pet, the
 * place whose behaviour applies and the way points. The game is created for each test and disposed
 * after it. Parsing of behaviour steps is checked without a walker.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Pets;

public sealed class PetWalkTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich);

    public void Dispose() => game.Dispose();

    [Fact]
    public void APetWalksToAllItsWayPointsAndStopsForATap()
    {
        var walker = new SceneObject("Place").Add<PetAIController>();
        List<Vector3> ways = [new(3, 0, 0), new(3, 0, 3), Vector3.Zero];
        walker.SetPetEnumData(PetEnum.CangShu, 1, ways);
        // A copy, so that ticking off reached points does not shorten the list given to the
        // walker.
        var left = ways.ToList();
        // At most 100 steps of 0.1 seconds, so the walker has 10 seconds to come within 0.5 of
        // each point.
        for (var i = 0; i < 100 && left.Count > 0; i++)
        {
            game.App.Run(0.1f);
            left.RemoveAll(way => (way - walker.Owner.Position).Length() < 0.5f);
        }

        Assert.Empty(left);
        walker.ChangeAiState(PetAiState.Interactive);
        var place = walker.Owner.Position;
        game.App.Frames(1);
        Assert.Equal(place, walker.Owner.Position);
    }

    /// <param name="place">The table knows no behaviour for the second one.</param>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(99, 1)]
    public void APetWithoutAWayOrAnythingToDoStays(int place, int ways)
    {
        var walker = new SceneObject("Place").Add<PetAIController>();
        walker.SetPetEnumData(PetEnum.CangShu, place, [.. Enumerable.Repeat(new Vector3(3, 0, 0), ways)]);
        walker.SetWaiting(false);
        game.App.Run(3);
        Assert.Equal(Vector3.Zero, walker.Owner.Position);
    }

    [Fact]
    public void APetRestsBetweenItsWalks()
    {
        var walker = new SceneObject("Place").Add<PetAIController>();
        // Reaching a point 500 away within 31 seconds would take over 16 units a second, so
        // arrivals should not disturb the count.
        walker.SetPetEnumData(PetEnum.CangShu, 1, [new(0, 0, 500)]);
        var walked = 0;
        for (var tenth = 0; tenth < 310; tenth++)
        {
            game.App.Run(0.1f);
            if (walker.State == PetAiState.Move) walked++;
        }

        // 31 seconds less 10 of rest leave 21 of walking, or 210 samples, with 5 to spare either
        // way.
        Assert.InRange(walked, 205, 215); // The table lets it rest for 10 of 31 seconds.
    }

    [Theory]
    [InlineData("2,3,0|1,5,0", 2)]
    [InlineData("2,3", 0)]
    [InlineData("", 0)]
    public void OnlyWholeStepsOfABehaviourCount(string text, int count) => Assert.Equal(count, PetBehaviourStep.Parse(text).Count);
}
