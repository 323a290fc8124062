/*
 * Checks FileManager on real files in a temporary folder, a new one for each test because xUnit
 * builds the class anew every time. Write fills the folder, At turns a short path into a full one,
 * and the assertions read the returned State and Data or the disk itself. What FileManager logs
 * arrives in the app's log, so the newest line there tells of the last call.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Framework;

public sealed class FileManagerTests : IDisposable
{
    private readonly App app = new();
    private readonly string folder = Directory.CreateTempSubdirectory("files-").FullName;

    public void Dispose()
    {
        app.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void FailuresComeBackInsteadOfBeingThrown()
    {
        Assert.Equal(new FileCatchData(Data: ""), FileManager.ReadAllText(At("missing")));
        Assert.Equal(new FileCatchData(false), FileManager.DeleteFiles(folder, null));
        var failed = FileManager.WriteAllText(At("no/such/folder"), "text");
        Assert.False(failed.State);
        Assert.NotEqual("", failed.Message);

        // Writing folder/file makes "folder" a directory, so the copy below has a target that no
        // file can take and must come back as a failure.
        Write("file", "folder/file");
        Assert.False(FileManager.CopyFile(At("file"), At("folder")).State);
        Assert.Contains("CopyFile", app.Log.Lines[^1].Text, StringComparison.Ordinal);
    }

    [Fact]
    public void AFolderThatIsNotThereIsNoFailure()
    {
        Assert.True(FileManager.DeleteFiles(At("missing"), ["*"]).State);
        Assert.True(FileManager.DeleteDirectory(At("missing")).State);
        Assert.True(FileManager.CopyDirectory(At("missing"), At("copy")).State);
    }

    [Fact]
    public void AFileCopiedOntoItselfStays()
    {
        Write("a/one.txt");
        // Both paths name one file once ".." is resolved. A copy that cleared its target first
        // would lose the text read back below.
        Assert.True(FileManager.CopyFile(At("a/one.txt"), At("a/../a/one.txt")).State);
        Assert.Equal("text", FileManager.ReadAllText(At("a/one.txt")).Data);
        Assert.True(FileManager.CopyFile(At("a/one.txt"), At("b/c/two.txt")).State);
        Assert.True(FileManager.DeleteFiles(folder, ["one*"]).State);
        Assert.Equal([At("b/c/two.txt")], FileManager.GetFiles(folder, ["*"]));
        // A missing source still returns a true State; the error line in the log is what tells of
        // it.
        Assert.True(FileManager.CopyFile(At("missing"), At("b/two.txt")).State);
        Assert.Equal(LogLevel.Error, app.Log.Lines[^1].Level);
    }

    [Fact]
    public void AFolderIsCopiedWithoutWhatIsLeftOutAndDeletedWithReadOnlyFiles()
    {
        Write("from/keep.txt", "from/skip.txt", "from/in/deep.txt", "from/in/old.bak", "outside/precious.txt");
        Assert.True(FileManager.CopyDirectory(At("from"), At("to"), ["skip.txt"], [".bak"]).State);
        Assert.Equal(["deep.txt", "keep.txt"], FileManager.GetFiles(At("to"), ["*"]).Select(Path.GetFileName).Order());

        File.SetAttributes(At("to/in/deep.txt"), FileAttributes.ReadOnly);
        // Deleting must remove the link without going through it, or precious.txt would vanish
        // with the copy.
        Directory.CreateSymbolicLink(At("to/link"), At("outside"));
        Assert.True(FileManager.DeleteDirectory(At("to")).State);
        Assert.False(Directory.Exists(At("to")));
        Assert.True(File.Exists(At("outside/precious.txt")));
    }

    [Fact]
    public void ExtensionsMatchWhenTheyStandSomewhereInTheWord()
    {
        // With ".png" asked for, ".PNG" matches despite its case, ".p" is a part of ".png", and a
        // name without extension matches too; ".jpg" is no part of it and stays out.
        Write("a.PNG", "b.p", "c", "d.jpg", "in/e.png");
        List<FileInfo> found = [];
        FileManager.GetFile(folder, ".png", found);
        Assert.Equal(["a.PNG", "b.p", "c", "e.png"], found.Select(file => file.Name).Order(StringComparer.Ordinal));
    }

    private string At(string path) => Path.Combine(folder, path);

    private void Write(params string[] paths)
    {
        foreach (var path in paths)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(At(path))!);
            File.WriteAllText(At(path), "text");
        }
    }
}
