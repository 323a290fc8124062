namespace Brenvale.Game.Tests.Records;

/// <summary>The scenes that a player taps and furnishes.</summary>
[FairPlay]
public sealed class WorldRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Worlds");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
