using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

public sealed class OpenedDotTests : HomeTest
{
    /// <summary>The dots of all entrances but the open tab's.</summary>
    private List<Image> Dots =>
        [.. Game.App.World.FindComponents<OpenedDot>().Where(dot => dot.Get<Button>()!.Interactable).Select(dot => dot.Dot.Get<Image>()!)];

    private Image MailDot => Game.Hand.Sight.Find("MailEnter").FindDeep("redPointObj")!.Get<Image>()!;

    [Fact]
    public void ADotTurnsPaleAtItsOpenedEntranceAndIsBrightWhenItComesAnew()
    {
        Assert.Equal(1, MailDot.Alpha);

        Click("MailEnter", "CloseBtn");
        Assert.True(MailDot.Owner.ActiveSelf);
        Assert.True(MailDot.Alpha < 1);

        Dots.ForEach(dot => dot.Owner.SetActive(false));
        Settle(6);
        MailDot.Owner.SetActive(true);
        Settle();
        Assert.Equal(1, MailDot.Alpha);
    }

    [Fact]
    public void OnlyFourDotsAreBrightAndTheNextFollowsWhenOneIsCleared()
    {
        var dots = Dots;
        dots.ForEach(dot => dot.Owner.SetActive(true));
        Settle();
        var waiting = dots.FindAll(dot => dot.Alpha < 1);
        Assert.Equal(dots.Count - 4, waiting.Count);

        dots.Except(waiting).First().Owner.SetActive(false);
        Settle();
        Assert.Single(waiting, dot => dot.Alpha == 1);
    }
}
