/*
 * Checks how the red dots on the home screen compete for attention: a dot turns quiet once its
 * entrance was opened, and at most four are bright together. The tests switch dots on and off and
 * wait for the looks to adjust.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

public sealed class OpenedDotTests : HomeTest
{
    /// <summary>The dots of all entrances but the open tab's.</summary>
    private List<RedDot> Dots =>
        [.. Game.App.World.FindComponents<OpenedDot>().Where(dot => dot.Get<Button>()!.Interactable).Select(dot => dot.Dot)];

    private RedDot MailDot => Game.Hand.Sight.Find("MailEnter").FindDeep("redPointObj")!.Get<RedDot>()!;

    [Fact]
    public void ADotTurnsQuietAtItsOpenedEntranceAndIsBrightWhenItComesAnew()
    {
        Assert.False(MailDot.LooksQuiet);

        Click("MailEnter", "CloseBtn");
        Assert.True(MailDot.Owner.ActiveSelf);
        Assert.True(MailDot.LooksQuiet);

        // All the dots go out, including the mail's, so that its return counts as new and meets no
        // brighter rivals.
        Dots.ForEach(dot => dot.Owner.SetActive(false));
        Settle(6);
        MailDot.Owner.SetActive(true);
        Settle();
        Assert.False(MailDot.LooksQuiet);
    }

    [Fact]
    public void OnlyFourDotsAreBrightAndTheNextFollowsWhenOneIsCleared()
    {
        var dots = Dots;
        dots.ForEach(dot => dot.Show(isNeeded: true, isPrize: true));
        Settle();
        var waiting = dots.FindAll(dot => dot.LooksQuiet);
        Assert.Equal(dots.Count - 4, waiting.Count);

        dots.Except(waiting).First().Owner.SetActive(false);
        Settle();
        // Clearing one bright dot frees one place, so exactly one of the waiting dots may light
        // up.
        Assert.Single(waiting, dot => !dot.LooksQuiet);
    }
}
