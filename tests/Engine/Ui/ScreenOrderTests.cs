/*
 * Checks in what order things are drawn and what masks and fading leave of them. The tests build a
 * small scene on a Stage and compare Stage.Seen, which refreshes the order and joins the names
 * from back to front. Canvases, masks and groups don't show up in those names themselves; their
 * effect is read from the graphics below them.
 */
namespace Brenvale.Engine.Tests.Ui;

public sealed class ScreenOrderTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void OrderComesFirstThenTheLayerThenTheHierarchy()
    {
        var second = new SceneObject("Upper").Add<Canvas>();
        second.LayerIndex = 1;
        var panel = stage.Add<Image>("Panel");
        stage.Add<Image>("Child", below: panel.Owner);
        stage.Add<Image>("Later");
        stage.Add<Image>("Above", below: second.Owner);
        Assert.Equal("Panel Child Later Above", stage.Seen);

        var lift = panel.Owner.Add<Canvas>();
        lift.Order = 1;
        // Order outweighs the layer, so order 1 lifts Panel and its child over Above, whose canvas
        // has layer 1.
        Assert.Equal("Later Above Panel Child", stage.Seen);

        lift.Destroy();
        // The step lets the destruction take effect, so that Panel is sorted among its siblings
        // again.
        stage.App.Step(0.01f);
        panel.Owner.MoveToFront();
        Assert.Equal("Later Panel Child Above", stage.Seen);
    }

    [Fact]
    public void ACanvasSwitchedOnAgainStaysInItsPlace()
    {
        var other = new SceneObject("Other").Add<Canvas>();
        stage.Add<Image>("Below");
        stage.Add<Image>("Above", below: other.Owner);
        stage.Canvas.Owner.SetActive(false);
        Assert.Equal("Above", stage.Seen);
        stage.Canvas.Owner.SetActive(true);
        Assert.Equal("Below Above", stage.Seen);
    }

    [Fact]
    public void GroupsFadeAndMasksCutWhatIsBelowThem()
    {
        var window = stage.Add<RectMask>("Window", 0, 0, 200, 200);
        window.Owner.Add<PanelGroup>().Alpha = 0.5f;
        var row = stage.Add<Image>("Row", 0, 80, 400, 100, window.Owner);
        row.Owner.Add<PanelGroup>().Alpha = 0.5f;
        // Outside spans 110 to 210 above the window's middle and the window ends at 100, so
        // nothing of it is left. Row spans 30 to 130 and is merely cut.
        stage.Add<Image>("Outside", 0, 160, below: window.Owner);

        Assert.Equal("Row", stage.Seen);
        var item = stage.Order.Items[0];
        // Nested groups multiply: 0.5 * 0.5 = 0.25.
        Assert.Equal(0.25f, item.Alpha);
        // The window is centred on the canvas at (360, 640), so its square of 200 starts at (260,
        // 540).
        Assert.Equal(new Box2(260, 540, 200, 200), new Box2(Round(item.Clip.Min), Round(item.Clip.Size)));

        window.Enabled = false;
        Assert.Equal("Row Outside", stage.Seen);
    }

    [Fact]
    public void NothingIsLeftOfAMaskedCardThatIsScrolledOutOfItsList()
    {
        var list = stage.Add<RectMask>("List", 0, 0, 200, 200);
        // The card spans 250 to 350 and the list ends at 100, so the two masks share no area and
        // the picture inside both disappears.
        var card = stage.Add<RectMask>("Card", 0, 300, 200, 100, list.Owner);
        stage.Add<Image>("Picture", 0, 0, 200, 200, card.Owner);
        Assert.Equal("", stage.Seen);

        list.Enabled = false;
        Assert.Equal("Picture", stage.Seen);
    }

    [Fact]
    public void ModelsAndEffectsStandAmongTheGraphics()
    {
        stage.Add<Image>("Card");
        var hero = new SceneObject("Hero", stage.Canvas.Owner);
        var model = new SceneObject("Body", hero).Add<Model>();
        stage.Add<Image>("Badge");
        Assert.Equal("Card Body Badge", stage.Seen);

        model.Order = 99;
        Assert.Equal("Card Badge Body", stage.Seen);
        hero.SetActive(false);
        Assert.Equal("Card Badge", stage.Seen);
    }

    [Fact]
    public void ASpriteWithAnOrderOfItsOwnLeavesItsPlaceAmongTheGraphics()
    {
        stage.Add<Image>("Card");
        var glow = new SceneObject("Glow", stage.Canvas.Owner).Add<SpriteRenderer>();
        glow.Sprite = new Sprite(new Texture(1, 1));
        stage.Add<Image>("Badge");
        Assert.Equal("Card Glow Badge", stage.Seen);
        glow.SortingOrder = 20;
        Assert.Equal("Card Badge Glow", stage.Seen);
        // A negative order goes behind graphics that have no order of their own, as 20 goes in
        // front of them.
        glow.SortingOrder = -1;
        Assert.Equal("Glow Card Badge", stage.Seen);
    }

    [Fact]
    public void ASteadyScreenOfManyObjectsCostsNoMemory()
    {
        for (var i = 0; i < 300; i++) stage.Add<Image>("Row" + i, 0, i - 150);
        // What the scene allocates while it settles is kept out of the measurement by these steps.
        for (var i = 0; i < 3; i++) stage.App.Step(0.016f);
        Memory.AssertCostsNone(() =>
        {
            for (var i = 0; i < 100; i++) stage.App.Step(0.016f);
        });
    }

    private static System.Numerics.Vector2 Round(System.Numerics.Vector2 value) => new(MathF.Round(value.X), MathF.Round(value.Y));

    private sealed class Model : Component, ICanvasDrawable
    {
        /// <summary>
        /// Null keeps the model at its place in the hierarchy; a number takes it out of there and
        /// sorts it by that number.
        /// </summary>
        public int? Order;

        public int? CanvasOrder => Order;
    }
}
