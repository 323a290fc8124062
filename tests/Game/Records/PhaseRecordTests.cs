namespace Brenvale.Game.Tests.Records;

/// <summary>Events before, during and after their time.</summary>
[FairPlay]
public sealed class PhaseRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Phases");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
