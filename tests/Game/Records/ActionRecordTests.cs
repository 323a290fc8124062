namespace Brenvale.Game.Tests.Records;

/// <summary>What players can do in a level, in each kind of play. Several levels follow each other in one game.</summary>
[FairPlay]
public sealed class ActionRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Actions");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItDoesWhatTheRecordSays(string story) => Check(story);
}
