namespace Brenvale.Engine.Tests.Services;

public sealed class FolderTests
{
    [Fact]
    public void OnlyTheOwnerReadsWhatAGameKeepsAndNothingIsLeftOfATrial()
    {
        using var trial = new App(new AppOptions());
        var folder = Path.Combine(trial.Files.Data, "player");
        using (var app = new App(new AppOptions { DataFolder = folder })) app.Get<Settings>().Set("a", 1);
        const UnixFileMode own = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        Assert.True(OperatingSystem.IsWindows() || File.GetUnixFileMode(folder) == own);
        Assert.NotEmpty(Directory.GetFiles(folder));
        trial.Dispose();
        Assert.False(Directory.Exists(trial.Files.Data));
    }
}
