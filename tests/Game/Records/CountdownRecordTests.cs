namespace Brenvale.Game.Tests.Records;

/// <summary>What comes when the time that a page counts down runs out before the player's eyes.</summary>
public sealed class CountdownRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Countdowns");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
