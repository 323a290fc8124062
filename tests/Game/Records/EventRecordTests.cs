namespace Brenvale.Game.Tests.Records;

/// <summary>A single event, played on until its tickets, bombs, gifts and offers come in another way than on the first visit.</summary>
[FairPlay]
public sealed class EventRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Events");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
