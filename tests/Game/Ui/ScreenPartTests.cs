/*
 * Tests small components that screens have in common, each on a bare page under the first UI
 * canvas. The page starts inactive: a test adds the component, fills in its fields and only then
 * activates the page, so the component wakes with its data in place. After that the tests change
 * the window, the day or the visibility and compare what is shown. The stage is new for each test,
 * so neither window size nor camera carries over.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Ui;

/// <summary>What screens share: parts that follow the window, the day and what they show.</summary>
public sealed class ScreenPartTests : IDisposable
{
    private const float UsualView = 60;
    private const float CloserView = 47.9f;

    private readonly PanelStage stage = new();
    private readonly SceneObject page;

    public ScreenPartTests()
    {
        page = new SceneObject("Page", stage.Panels.UiCanvasList[0].Owner);
        page.Add<UiRect>();
        page.SetActive(false);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OnlyAWideWindowHasRoomForThePictureBesideTheColumn()
    {
        var room = page.Add<WideWindowSwitch>();
        (room.Wide, room.Narrow) = (new SceneObject("Picture", page), new SceneObject("Line", page));
        page.SetActive(true);
        // The last width is narrow again, so the switch has to work in both directions. No frame
        // runs after the resize, so it must answer at once.
        foreach (var (width, isWide) in new[] { (720, false), (2000, true), (1000, false) })
        {
            stage.App.Screen.Resize(width, 1280);
            Assert.Equal((isWide, !isWide), (room.Wide.IsActive, room.Narrow.IsActive));
        }
    }

    [Fact]
    public void TheModelIsSeenCloserOnlyWhileItsScreenIsShownInAWideWindow()
    {
        var camera = new SceneObject("Main Camera").Add<Camera>();
        page.Add<CloserInWideWindow>();
        page.SetActive(true);
        // The view has to change both when the window changes and when the screen is hidden or
        // shown with the window unchanged.
        foreach (var (width, isShown) in new[] { (720, true), (2560, true), (2560, false), (2560, true), (720, true) })
        {
            stage.App.Screen.Resize(width, 1280);
            page.SetActive(isShown);
            stage.App.Frames();
            Assert.Equal(isShown && width > 720 ? CloserView : UsualView, camera.FieldOfView, 0.1f);
        }
    }

    [Fact]
    public void TheNextScreenKeepsTheCloserView()
    {
        stage.App.Screen.Resize(2560, 1280);
        var camera = new SceneObject("Main Camera").Add<Camera>();
        // Copied before the component is added, so each of the two pages gets exactly one.
        var next = page.Copy(page.Parent);
        foreach (var screen in new[] { page, next })
        {
            screen.Add<CloserInWideWindow>();
            screen.SetActive(true);
            stage.App.Frames();
        }

        // Both pages are active at this moment. The one that leaves must not restore the usual
        // view while the other still needs the closer one; only the second departure does that.
        page.SetActive(false);
        stage.App.Frames();
        Assert.Equal(CloserView, camera.FieldOfView, 0.1f);
        next.SetActive(false);
        stage.App.Frames();
        Assert.Equal(UsualView, camera.FieldOfView, 0.1f);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(30, true)]
    public void ATextThatIsLongerThanItsWindowScrollsByItself(int lines, bool scrolls)
    {
        page.Rect!.SizeDelta = new(300, 100);
        var text = new SceneObject("Text", page).Add<Text>();
        text.Rect!.Width = 300;
        text.Text = string.Concat(Enumerable.Repeat("A line.\n", lines));
        page.SetActive(true);
        text.ScrollByItself();
        // A text that is too long also rests at first: after nine seconds it has not moved, and
        // within the next five it has.
        stage.App.Step(9);
        Assert.Equal(0, text.Rect.AnchoredPosition.Y);
        for (var second = 0; second < 5; second++) stage.App.Step(1);
        Assert.Equal(scrolls, text.Rect.AnchoredPosition.Y > 0);
    }

    [Fact]
    public void AScreenThatIsBusyOrHiddenAtMidnightIsLoadedAfterwardsAndOnce()
    {
        var (isReady, loads) = (false, 0);
        page.SetActive(true);
        // The condition is a callback and is asked again later, so setting isReady afterwards is
        // enough to release the load.
        NewDayReload.Add(page.Get<UiRect>()!, () => loads++, () => isReady);
        TimeManager.OnNewDay.Raise();
        stage.App.Frames(2);
        Assert.Equal(0, loads);
        isReady = true;
        stage.App.Frames(2);
        // Two frames have passed since the page became ready, and the one new day has still led to
        // a single load.
        Assert.Equal(1, loads);

        // The page is ready now but hidden, which holds back the second load until it is shown
        // again.
        page.SetActive(false);
        TimeManager.OnNewDay.Raise();
        stage.App.Frames(2);
        Assert.Equal(1, loads);
        page.SetActive(true);
        stage.App.Frames(2);
        Assert.Equal(2, loads);
    }

    [Fact]
    public void APriceInMoneyHasItsOwnLook()
    {
        var (face, label) = (page.Add<Image>(), new SceneObject("Price", page).Add<Text>());
        var (usual, money) = (Resources.Load<Sprite>("coin"), Resources.Load<Sprite>("icons/gift"));
        (face.Sprite, label.Color, label.Outline) = (usual, Color.White, new TextOutline { Width = 2 });
        var look = page.Add<PriceButtonLook>();
        (look.Icon, look.Label, look.Sprite, look.Color) = (new SceneObject("Currency", page), label, money, Color.Black);
        page.SetActive(true);
        // The return to true checks that the usual sprite, colour and outline were remembered and
        // are put back.
        foreach (var hasCurrency in new[] { true, false, true })
        {
            look.Icon.SetActive(hasCurrency);
            stage.App.Frames(2);
            var shown = (face.Sprite, label.Color, label.Outline?.Width);
            Assert.Equal(hasCurrency ? (usual, Color.White, 2) : (money, Color.Black, null), shown);
        }
    }

    [Theory]
    [InlineData(LanguageType.English, 20)]
    [InlineData(LanguageType.Japanese, 18)]
    public void ATagIsWrittenInThePlayersLanguageAndSmallerInJapanese(LanguageType language, int size)
    {
        LanguageManager.Instance.SetLanguageType(language);
        page.Add<Image>();
        var tag = page.Add<TagController>();
        tag.Label = new SceneObject("Label", page).Add<Text>();
        tag.Label.FontSize = 20;
        // The label and its font size must be set before this call, which writes the text and
        // picks the size for the language.
        tag.SetData(1);
        Assert.Equal((LanguageManager.Instance.GetInfoByID((int)language, 11100), size), (tag.Label.Text, tag.Label.FontSize));
    }

    [Fact]
    public void IconsBurstOutAnewWheneverTheyAreShown()
    {
        var burst = page.Add<IconBurst>();
        for (var i = 0; i < 5; i++) new SceneObject("Icon", page).Add<UiRect>();
        // The second round starts with icons that ended at their last scale, so the zero below
        // proves that the burst resets them.
        foreach (var _ in new[] { 1, 2 })
        {
            page.SetActive(true);
            Assert.Equal(0, page.Children[4].LocalScale.X);
            stage.App.Run(0.55f);
            // After 0.55 seconds the icon is near the outer edge, between 80 and 100 percent of
            // the radius. One second later it is back in the centre at its final scale.
            Assert.InRange(page.Children[4].Rect!.AnchoredPosition.Length(), burst.Radius * 0.8f, burst.Radius);
            stage.App.Run(1);
            Assert.Equal((burst.LastScale, 0), (page.Children[4].LocalScale.X, page.Children[4].Rect!.AnchoredPosition.Length()));
            page.SetActive(false);
        }
    }
}
