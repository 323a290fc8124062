using System.Reflection;
using Brenvale.Game.Tests;
using Xunit.Sdk;

[assembly: FailOnGameFaults]

namespace Brenvale.Game.Tests;

/// <summary>Fails a test by the faults of the games that it ran, beside any failure of its own.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class FailOnGameFaultsAttribute : BeforeAfterTestAttribute
{
    private static readonly AsyncLocal<List<GameWatch>?> watches = new();

    public static void Watch(GameWatch watch) => (watches.Value ??= []).Add(watch);

    /// <summary>Lets go of the games that have ended, for a run outside of a test.</summary>
    public static void Forget() => watches.Value?.Clear();

    // A list that the test method made itself would not flow back to After; one from the constructor is there already.
    public override void Before(MethodInfo methodUnderTest) => watches.Value ??= [];

    public override void After(MethodInfo methodUnderTest)
    {
        var unfair = FairPlayAttribute.IsOn(methodUnderTest)
            ? watches.Value!.SelectMany(watch => watch.Refusals.Concat(watch.RepeatedPopUps))
            : [];
        var faults = watches.Value!.SelectMany(watch => watch.Faults).Concat(unfair).ToList();
        if (faults.Count == 0) return;
        Assert.Fail($"The game showed faults (App.ExpectError lets an intended one pass):\n{string.Join('\n', faults)}");
    }
}
