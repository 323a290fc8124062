/*
 * Starts several apps on one data folder and checks which of them holds its lock.
 */
using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class DataLockTests
{
    [Fact]
    public void OneGameAtATimeUsesAFolderAndTheNextWaitsForOneThatCloses()
    {
        var folder = Directory.CreateTempSubdirectory("lock-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "in-use"));
        var first = Start();
        Assert.True(first.Get<DataLock>().IsHeld);
        using (var second = Start()) Assert.False(second.Get<DataLock>().IsHeld);

        // Closes the first app from another thread after half a second, while the constructor of
        // the next one is waiting. Without that wait IsHeld would be false.
        using var closing = new Timer(_ => first.Dispose(), null, 500, Timeout.Infinite);
        using (var next = Start()) Assert.True(next.Get<DataLock>().IsHeld);
        Directory.Delete(folder, true);

        App Start() => new(new AppOptions { DataFolder = folder });
    }
}
