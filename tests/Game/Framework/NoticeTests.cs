/*
 * Checks that NotificationMgr calls, on the objects observing a notification, the method of the
 * same name, with panels that write into one shared list so that the order of calls shows.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class NoticeTests : IDisposable
{
    private readonly App app = new();
    private readonly List<string> heard = [];

    public void Dispose() => app.Dispose();

    [Fact]
    public void EveryLiveObserverHasItsMethodOfThatNameCalled()
    {
        var (first, second, gone) = (Panel("first"), Panel("second"), Panel("gone"));
        var board = NotificationMgr.Instance;
        // The panel first is added twice but called once, and gone is destroyed before the post
        // and passed over.
        foreach (var panel in new[] { first, first, gone, second }) board.AddObserver(panel, "On_RefreshDiamond");
        gone.Owner.DestroyNow();

        board.PostNotification(null, "On_RefreshDiamond", 5);
        Assert.Equal(["first 5", "second 5"], heard);

        board.AddObserver(second, "On_RefreshCoin");
        board.AddObserver(second, "Nobody_Has_This");
        board.PostNotification(first, "On_RefreshCoin");
        board.PostNotification(first, "Nobody_Has_This");
        Assert.Equal("second coin", heard[^1]);

        board.PostNotification(null, "On_RefreshDiamond", 6);
        // The range skips the three entries heard so far. Of the two panels left, only first still
        // hears about diamonds.
        Assert.Equal(["first 6"], heard[3..]);
    }

    private Panel Panel(string name)
    {
        var panel = new SceneObject(name).Add<Panel>();
        panel.Heard = heard;
        return panel;
    }
}
