namespace Brenvale.Game.Tests.Records;

/// <summary>The ways in which a player gains and spends.</summary>
[FairPlay]
public sealed class GainRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Gains");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
