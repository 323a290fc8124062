/*
 * Runs the inherited Check on each story that StoriesOf gives for "Days", as a separate test case.
 */
namespace Brenvale.Game.Tests.Records;

/// <summary>What changes from day to day.</summary>
[FairPlay]
public sealed class DayRecordTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Days");

    [Theory]
    [MemberData(nameof(Stories))]
    public void ItGoesAsTheRecordSays(string story) => Check(story);
}
