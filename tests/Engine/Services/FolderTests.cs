/*
 * Checks that a temporary data folder vanishes with its app and that a lasting one is private to
 * its owner.
 */
namespace Brenvale.Engine.Tests.Services;

public sealed class FolderTests
{
    [Fact]
    public void AGameWithoutADataFolderLeavesNothingBehind()
    {
        var app = new App(new AppOptions());
        var folder = app.Files.Data;
        app.Get<Settings>().Set("a", 1);
        app.Get<Settings>().Save();
        // Without this check the last one would also pass if the folder had never existed.
        Assert.True(Directory.Exists(folder));
        app.Dispose();
        Assert.False(Directory.Exists(folder));
    }

    [Fact]
    public void OnlyTheirOwnerCanReadThePlayersFiles()
    {
        if (OperatingSystem.IsWindows()) return;
        var parent = Directory.CreateTempSubdirectory("player-");
        // The app must create this folder itself, because .NET already makes the temporary parent
        // private.
        var folder = Path.Combine(parent.FullName, "data");
        using (new App(new AppOptions { DataFolder = folder }))
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(folder));
        parent.Delete(recursive: true);
    }
}
