using Brenvale.Engine;

namespace Brenvale.Game.Tests.Home;

public sealed class OpenedDotTests : HomeTest
{
    private Image Dot => Game.Hand.Sight.Find("MailEnter").FindDeep("redPointObj")!.Get<Image>()!;

    [Fact]
    public void ADotTurnsPaleAtItsOpenedEntranceAndIsBrightWhenItComesAnew()
    {
        Assert.True(Dot.Owner.ActiveSelf);
        Assert.Equal(1, Dot.Alpha);

        Click("MailEnter", "CloseBtn");
        Assert.True(Dot.Owner.ActiveSelf);
        Assert.True(Dot.Alpha < 1);

        Dot.Owner.SetActive(false);
        Settle(6);
        Dot.Owner.SetActive(true);
        Settle();
        Assert.Equal(1, Dot.Alpha);
    }
}
