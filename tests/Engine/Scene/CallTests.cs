/*
 * Checks how a method is found by its name and given a value, through Call, a Binding or a bound
 * Signal. Shop offers overloads and unusual signatures, and each of its methods writes what it got
 * into Heard, so null there means that none of them ran.
 */
namespace Brenvale.Engine.Tests.Scene;

/// <summary>Templates name the method that a control calls, and what it is given.</summary>
public sealed class CallTests : IDisposable
{
    private readonly App app = new();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// A number is turned into the enum a method takes, so 1 becomes Second, but a value of another
    /// enum is refused. Text is parsed for a number, and Close ignores its 3. Null picks the text
    /// overload of Either, while neither overload of Neither can take it. Methods with two
    /// parameters or a type parameter aren't called.
    /// </summary>
    [Theory]
    [InlineData("Open", null, "nothing")]
    [InlineData("Open", 7, "number 7")]
    [InlineData("Choose", 1, "Second")]
    [InlineData("Choose", FillFrom.Top, null)]
    [InlineData("Count", "12", "count 12")]
    [InlineData("Count", null, null)]
    [InlineData("Call", null, "name ")]
    [InlineData("Close", 3, "closed")]
    [InlineData("Ask", null, "maybe ")]
    [InlineData("Either", null, "either ")]
    [InlineData("Neither", null, null)]
    [InlineData("Both", 1, null)]
    [InlineData("Any", null, null)]
    [InlineData("Missing", null, null)]
    public void TheMethodThatTakesTheValueIsCalled(string method, object? value, string? heard)
    {
        var shop = new SceneObject("Shop").Add<Shop>();
        Assert.Equal(heard is not null, shop.Call(method, value));
        Assert.Equal(heard, shop.Heard);
    }

    [Fact]
    public void AControlWithoutItsMethodSaysSoAndOneWithoutATargetIsSilent()
    {
        var shop = new SceneObject("Shop").Add<Shop>();
        new Binding(shop, "Missing").Run(1);
        Assert.Contains("Missing", Assert.Single(app.Log.Lines).Text);
        // The binding's own "5" wins over the 1 that is passed to Run.
        new Binding(shop, "Count", "5").Run(1);
        Assert.Equal("count 5", shop.Heard);
        shop.Owner.DestroyNow();
        // The target is destroyed by now, so even a missing method adds no second line to the log.
        new Binding(shop, "Missing").Run(1);
        Assert.Single(app.Log.Lines);
    }

    [Fact]
    public void AMethodHearsTheFirstOfThreeValues()
    {
        var (shop, sold) = (new SceneObject("Shop").Add<Shop>(), new Signal<int, string, bool>());
        Assert.False(sold.HasListeners);
        sold.Bind(shop, "Count");
        Assert.True(sold.HasListeners);
        sold.Raise(3, "apples", true);
        Assert.Equal("count 3", shop.Heard);
    }

    private enum Shelf
    {
        First,
        Second,
    }

    private sealed class Shop : Component
    {
        public string? Heard { get; private set; }

        public void Open() => Heard = "nothing";

        public void Open(int number) => Heard = $"number {number}";

        /// <summary>
        /// Private, and still found by its name.
        /// </summary>
        private void Choose(Shelf shelf) => Heard = $"{shelf}";

        public void Count(int count) => Heard = $"count {count}";

        public void Call(string? name) => Heard = $"name {name}";

        public void Close() => Heard = "closed";

        public void Ask(int? number) => Heard = $"maybe {number}";

        public void Either(string? text) => Heard = $"either {text}";

        public void Either(int number) => Heard = $"number {number}";

        public void Neither(int number) => Heard = $"number {number}";

        public void Neither(bool isOpen) => Heard = $"open {isOpen}";

        public void Both(int one, int other) => Heard = $"{one} {other}";

        public void Any<T>() => Heard = typeof(T).Name;
    }
}
