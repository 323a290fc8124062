/*
 * Checks how scene objects and UI rectangles turn a local placement into a world one and back.
 * Angles become rotations first; parents, copies, look directions, sibling order and anchored
 * rectangles build on them. Many expected values are literal numbers, so a failure shows a changed
 * convention: angles are in degrees, +Z is forward and +Y is up. Results that pass through a
 * rotation are compared by distance, because floats round.
 */
using System.Numerics;

namespace Brenvale.Engine.Tests.Scene;

public sealed class PlacementTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so no scene leaks into the next one. Scene
    /// objects are not handed the app, so it has to exist before the test body creates them.
    /// </summary>
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The last row fixes the order of turns: pitch 90 sends (0, 0, 1) to (0, -1, 0), which lies on
    /// the yaw axis and stays there. With yaw first the point would end at (1, 0, 0).
    /// </summary>
    [Theory]
    [InlineData(0, 90, 0, 0, 0, 1, 1, 0, 0)]
    [InlineData(90, 0, 0, 0, 0, 1, 0, -1, 0)]
    [InlineData(0, -90, 0, 2, 0, 3, -3, 0, 2)]
    [InlineData(0, 0, 90, 1, 0, 0, 0, 1, 0)]
    [InlineData(90, 90, 0, 0, 0, 1, 0, -1, 0)]
    public void AnglesTurnPointsAsAgreed(float pitch, float yaw, float roll, float x, float y, float z, float toX, float toY, float toZ)
    {
        var turned = Vector3.Transform(new Vector3(x, y, z), Angles.ToRotation(pitch, yaw, roll));
        AssertNear(new Vector3(toX, toY, toZ), turned);
    }

    /// <summary>
    /// 350 and 200 must not come back as -10 and -160. At pitch 90, yaw and roll turn about the
    /// same axis, so the whole turn is read as yaw and roll is 0.
    /// </summary>
    [Theory]
    [InlineData(20, 200, 0)]
    [InlineData(350, 10, 45)]
    [InlineData(90, 30, 0)]
    public void AnglesReadBackAsTheyWereSet(float pitch, float yaw, float roll) =>
        AssertNear(new Vector3(pitch, yaw, roll), Angles.Of(Angles.ToRotation(pitch, yaw, roll)), 0.05f);

    [Fact]
    public void AMovedParentMovesItsChildrenAndAnotherParentKeepsTheWorldPlace()
    {
        var table = new SceneObject("Table") { LocalPosition = new Vector3(1, 2, 3), LocalAngles = new Vector3(0, 90, 0) };
        var cup = new SceneObject("Cup", table) { LocalPosition = new Vector3(0, 1, 1) };
        // Yaw 90 takes the local (0, 1, 1) to (1, 1, 0), and the table's (1, 2, 3) is added.
        AssertNear(new Vector3(2, 3, 3), cup.Position);

        table.LocalPosition = Vector3.Zero;
        AssertNear(new Vector3(1, 1, 0), cup.Position);

        var shelf = new SceneObject("Shelf") { LocalPosition = new Vector3(5, 0, 0), LocalScale = new Vector3(2) };
        // The shelf's placement is undone in the local values: the position becomes (1 - 5, 1, 0)
        // / 2 = (-2, 0.5, 0) and the scale 0.5.
        cup.SetParent(shelf, keepWorldPlacement: true);
        AssertNear(new Vector3(1, 1, 0), cup.Position);
        AssertNear(Vector3.One, cup.WorldScale);
        AssertNear(Vector3.UnitX, cup.Forward);
    }

    [Fact]
    public void ObjectsAreTurnedAndCopiedInTheWorldWhateverTheirParentDoes()
    {
        var table = new SceneObject("Table") { LocalPosition = new Vector3(0, 1, 0), LocalAngles = new Vector3(0, 180, 0) };
        var cup = new SceneObject("Cup", table) { Position = new Vector3(1, 1, 0), Rotation = Quaternion.Identity };
        cup.TurnAround(Vector3.Zero, Vector3.UnitY, 90);
        AssertNear(new Vector3(0, 1, -1), cup.Position);
        AssertNear(Vector3.UnitX, cup.Forward);
        // The step counts along the cup's own axes. Its forward is +X by now, so 2 along local Z
        // adds 2 to the world X.
        cup.Advance(new Vector3(0, 0, 2));
        AssertNear(new Vector3(2, 1, -1), cup.Position);

        var copy = cup.Copy(new Vector3(3, 0, 0), Angles.ToRotation(0, -90, 0), table);
        AssertNear(new Vector3(3, 0, 0), copy.Position);
        AssertNear(-Vector3.UnitX, copy.Forward);
        copy.Turn(new Vector3(0, 180, 0));
        AssertNear(Vector3.UnitX, copy.Forward);
        copy.LookAt(new Vector3(3, 0, 7));
        AssertNear(Vector3.UnitZ, copy.Forward);
        // Scaling the table carries the copy from (3, 0, 0) to (6, -1, 0), so the next copy is
        // compared with its present place. Without a parent, that one must hold the world scale of
        // 2 itself.
        table.LocalScale = new Vector3(2);
        var free = copy.Copy(keepWorldPlacement: true);
        Assert.Null(free.Parent);
        AssertNear(copy.Position, free.Position);
        AssertNear(copy.Forward, free.Forward);
        AssertNear(new Vector3(2), free.LocalScale);
        AssertNear(new Vector3(0, 0, 7), copy.PointToLocal(copy.PointToWorld(new Vector3(0, 0, 7))));
    }

    /// <summary>
    /// In the first three rows the direction is parallel to the up vector, where their cross
    /// product is zero and yields no sideways axis.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 0, 0, 1, 0)]
    [InlineData(0, -1, 0, 0, 1, 0)]
    [InlineData(0, 0, 1, 0, 0, 1)]
    [InlineData(1, 0, 0, 0, 1, 0)]
    public void AnObjectLooksWhereItIsToldAlsoAlongItsUpDirection(float x, float y, float z, float upX, float upY, float upZ)
    {
        var eye = new SceneObject("Eye");
        eye.LookAt(new Vector3(x, y, z), new Vector3(upX, upY, upZ));
        AssertNear(new Vector3(x, y, z), eye.Forward);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void WhoLooksStraightUpOrDownHasTheFarSideAbove(float y)
    {
        var eye = new SceneObject("Eye");
        eye.LookAt(new Vector3(0, y, 0));
        AssertNear(Vector3.UnitZ, eye.DirectionToWorld(Vector3.UnitY));
    }

    [Fact]
    public void NothingHasNoDirection()
    {
        var eye = new SceneObject("Eye");
        // The direction to its own position is the zero vector. Normalizing that gives NaN, which
        // would fail AssertNear.
        eye.LookAt(eye.Position);
        AssertNear(Vector3.UnitZ, eye.Forward);
        // The default quaternion is all zeros and not the identity, yet it has to count as no
        // turn.
        eye.Rotation = default;
        AssertNear(Vector3.UnitZ, eye.Forward);
    }

    [Fact]
    public void AFlatObjectHasPlacesOnItsOtherAxes()
    {
        var shelf = new SceneObject("Shelf") { LocalScale = new Vector3(2, 2, 0) };
        // X and Y are divided by 2, while Z with its scale of 0 gives 0 instead of a division by
        // zero.
        AssertNear(new Vector3(3, 4, 0), shelf.PointToLocal(new Vector3(6, 8, 5)));
        var cup = new SceneObject("Cup") { Position = new Vector3(6, 8, 5) };
        cup.SetParent(shelf, keepWorldPlacement: true);
        Assert.Equal(new Vector3(0.5f, 0.5f, 0), cup.LocalScale);
        // The flat shelf multiplies local Z by 0, so the depth of 5 cannot be kept.
        AssertNear(new Vector3(6, 8, 0), cup.Position);
    }

    [Fact]
    public void AnObjectTakesThePlaceAmongItsSiblingsThatIsNearestAndNeverBelongsToItself()
    {
        var parent = new SceneObject("Row");
        var cards = Array.ConvertAll(["A", "B", "C"], name => new SceneObject(name, parent));
        // Positions beyond either end are clamped: -5 makes the row C, A, B, and 9 then makes it
        // C, B, A.
        cards[2].Index = -5;
        cards[0].Index = 9;
        Assert.Equal(["C", "B", "A"], parent.Children.Select(card => card.Name));
        cards[0].SetParent(cards[0]);
        Assert.Same(parent, cards[0].Parent);
    }

    [Fact]
    public void ARectangleFollowsItsAnchorsWhenTheParentGrows()
    {
        var screen = NewRect("Screen", null, new Vector2(720, 1280));
        var bar = NewRect("Bar", screen.Owner, new Vector2(0, 100));
        bar.AnchorMin = new Vector2(0, 1);
        bar.AnchorMax = Vector2.One;
        bar.Pivot = new Vector2(0.5f, 1);
        // The anchors span the parent's width, so moving the left edge in by 20 leaves 720 - 20 =
        // 700. The top edge lies at 1280 / 2 = 640, as the screen is centred on the origin.
        bar.OffsetMin = bar.OffsetMin with { X = 20 };
        Assert.Equal(new Vector2(700, 100), bar.Size);
        Assert.Equal(640, bar.Owner.Position.Y);

        screen.Size = new Vector2(1000, 1400);
        Assert.Equal(new Vector2(980, 100), bar.Size);
        Assert.Equal(700, bar.Owner.Position.Y);

        bar.Owner.LocalPosition = new Vector3(0, 0, -5);
        Assert.Equal(new Vector3(0, 0, -5), bar.Owner.LocalPosition);
    }

    [Fact]
    public void OneCornerMovesWithoutTheOther()
    {
        var box = NewRect("Box", NewRect("Screen", null, new Vector2(720, 1280)).Owner, new Vector2(100));
        box.Pivot = new Vector2(0, 1);
        (box.OffsetMax, box.OffsetMin) = (new Vector2(210, 220), new Vector2(10, 20));
        // The offsets are assigned one after the other, so the second must leave the first alone:
        // 210 - 10 and 220 - 20 both give 200.
        Assert.Equal((new Vector2(10, 20), new Vector2(210, 220), new Vector2(200)), (box.OffsetMin, box.OffsetMax, box.Size));
    }

    [Fact]
    public void AnObjectStaysWhereItIsWhenAPictureIsAdded()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var item = new SceneObject("Coin", canvas) { LocalPosition = new Vector3(10, 20, -5) };
        item.Add<Image>();
        Assert.Equal(new Vector3(10, 20, -5), item.LocalPosition);
    }

    private static UiRect NewRect(string name, SceneObject? parent, Vector2 size)
    {
        var rect = new SceneObject(name, parent).Add<UiRect>();
        rect.SizeDelta = size;
        return rect;
    }

    /// <summary>
    /// The tolerance limits the distance over all three axes together. A NaN fails too, as its
    /// comparison is false.
    /// </summary>
    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 0.001f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"expected {expected}, got {actual}");
}
