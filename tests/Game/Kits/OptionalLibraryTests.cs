/*
 * Tests OptionalLibrary, which finds a class by its full name at run time and calls its static
 * methods by name, against a nested class that records what it hears.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class OptionalLibraryTests : KitsTest
{
    [Fact]
    public void ALibraryIsCalledOnlyWhereItIsThere()
    {
        var (present, missing) = (new OptionalLibrary(typeof(SomeLibrary).FullName!), new OptionalLibrary("Some.Library"));
        Assert.Equal((true, false), (present.Exists, missing.Exists));

        // The missing library is called first, so a call that got through would show as an extra
        // entry at the head of Heard.
        missing.Call(nameof(SomeLibrary.Buy), "coins");
        present.Call(nameof(SomeLibrary.Buy), "coins");
        present.Call(nameof(SomeLibrary.Buy), "tips", 3);
        Assert.Equal(["coins", "3 tips"], SomeLibrary.Heard);

        // Neither overload of Buy takes zero arguments, so this call must leave one error in the
        // log instead of throwing.
        present.Call(nameof(SomeLibrary.Buy));
        var error = Assert.Single(App.Log.Lines, line => line.Level == LogLevel.Error);
        Assert.Contains("Buy method not found", error.Text, StringComparison.Ordinal);
    }

    private static class SomeLibrary
    {
        public static List<string> Heard { get; } = [];

        public static void Buy(string what) => Heard.Add(what);

        public static void Buy(string what, int count) => Heard.Add($"{count} {what}");
    }
}
