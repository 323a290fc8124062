namespace Brenvale.Game.Tests.Records;

/// <summary>What somebody finds who gains or spends, is refused once, and tries again.</summary>
public sealed class RefusalRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Refusals");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
