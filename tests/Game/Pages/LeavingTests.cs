using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>
/// What a player has gained, bought or chosen, and what has just ended, shows at once as it does later: after a look at another tab, when
/// the dialogs are closed, when the page is opened anew, at home, and after a restart.
/// </summary>
public sealed class LeavingTests : PlayRecordTest
{
    public static TheoryData<string> Stories => StoriesOf("Gains", "Countdowns");

    [Theory]
    [MemberData(nameof(Stories))]
    public void PagesShowTheSameWhenTheyAreSeenAgain(string story)
    {
        var faults = Story.FindOutdatedPages(StepsOf(story));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
