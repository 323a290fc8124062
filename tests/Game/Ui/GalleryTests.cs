/*
 * Opens the gallery prefabs in an app without a player and uses them like a visitor would. One
 * test clicks through the tabs and checks which page is active, the other tries the moving
 * samples. Both end by requiring a log with nothing above or below Info level.
 */
using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

public sealed class GalleryTests : IDisposable
{
    private readonly App app = new(new AppOptions { ContentFolder = TestContent.Folder });

    public GalleryTests() => GameStart.Prepare(app);

    public void Dispose() => app.Dispose();

    [Fact]
    public void EachTabShowsItsPage()
    {
        var gallery = Resources.Load<SceneObject>("prefab/Gallery")!.Copy(new SceneObject("Canvas").Add<Canvas>().Owner);
        app.Run(0.5f);
        var pages = gallery.FindDeep("Pages")!.Children;
        Assert.Equal([0], Shown());

        var hand = new Hand(app);
        // The gallery starts on page 0, so ButtonsTab comes last, when its click has a change to
        // make.
        foreach (var (tab, page) in new[] { ("TextsTab", 3), ("PicturesTab", 5), ("MovesTab", 7), ("ButtonsTab", 0) })
        {
            hand.Click(tab);
            Assert.Equal([page], Shown());
        }

        Assert.False(gallery.FindDeep("Sample")!.ActiveSelf);
        Assert.Empty(app.Log.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Text));

        // Looks at the pages anew with each call, so it can be used before and after a click.
        IEnumerable<int> Shown() => Enumerable.Range(0, pages.Count).Where(index => pages[index].ActiveSelf);
    }

    [Fact]
    public void TheSamplesOfMovesMove()
    {
        // The manager must exist first, because the page is placed on its canvas and the coins fly
        // in a panel it opens.
        Resources.Load<SceneObject>("prefab/UI/UIManager")!.Copy();
        var page = Resources.Load<SceneObject>("prefab/Gallery/Moves")!.Copy(UIManager.Instance.UiCanvasList[0].Owner);
        app.Run(0.5f);
        var hand = new Hand(app);
        var carousel = page.FindDeep("Carousel")!;
        var card = carousel.FindDeep("Content")!.Children[6];
        hand.Click(card);
        app.Run(1);
        // The clicked card has to move to the carousel's middle, compared in whole pixels.
        Assert.Equal(carousel.Rect!.ScreenArea.Centre.X, card.Rect!.ScreenArea.Centre.X, 0);

        hand.Drag("Pages", new Vector2(-200, 0), 0.2f);
        app.Run(0.5f);
        // A quick drag to the left turns one page, so the second of the three dots is the active
        // one.
        Assert.Equal([2], Enumerable.Range(1, 3).Where(dot => page.FindDeep("Dot" + dot)!.ActiveSelf));
        hand.Click("Coins");
        Assert.Equal(GameState.CommonAnimationDialog, UIManager.Instance.GetCurrentState());
        Assert.Empty(app.Log.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Text));
    }
}
