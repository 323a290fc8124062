using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Brenvale.Game.Tests.LongTestsFirst", "Brenvale.Game.Tests")]

namespace Brenvale.Game.Tests;

/// <summary>Begins with the classes that play for long, so that none of them runs alone at the end.</summary>
public sealed class LongTestsFirst : ITestCollectionOrderer
{
    private static readonly string[] folders = [".Records.", ".Journey.", ".Pages.", ".RandomPlay."];

    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> testCollections) =>
        testCollections.OrderByDescending(tests => folders.Any(tests.DisplayName.Contains));
}
