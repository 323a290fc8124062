namespace Brenvale.Engine.Tests;

/// <summary>Checks that something that happens in every frame leaves no garbage.</summary>
internal static class Memory
{
    private const int Attempts = 8;

    /// <summary>The runtime itself allocates now and then, when it compiles code anew: one clean attempt is the proof.</summary>
    public static void AssertCostsNone(Action work)
    {
        var least = long.MaxValue;
        for (var i = 0; i < Attempts && least > 0; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, least);
    }
}
