namespace Brenvale.Game.Tests.Records;

/// <summary>A level of each kind of play.</summary>
[FairPlay]
public sealed class LevelRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Levels");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItIsPlayedAsTheRecordSays(string story) => Check(story);
}
