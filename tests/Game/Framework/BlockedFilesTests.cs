/*
 * Puts an obstacle in the way of a file operation and checks that the operation reports failure
 * without an exception reaching the caller. Each row of Uses names the obstacle, a function that
 * returns whether the work succeeded, and a part of the expected log line. The functions receive
 * the App as an argument because the rows are static and can't reach the one that belongs to the
 * test.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Tests.Kits;

namespace Brenvale.Game.Tests.Framework;

/// <summary>A file or folder that can't be read or written fails what needs it, and the game goes on.</summary>
public sealed class BlockedFilesTests : KitsTest
{
    private static readonly byte[] bytes = [1, 2, 3];

    /// <summary>
    /// What is blocked (a folder stands in the place of a file, or a file in that of a folder), what needs it and tells whether it worked,
    /// and what the log says.
    /// </summary>
    public static TheoryData<string, Func<App, bool>, string> Uses => new()
    {
        { "events.log/", LogsEvent, "The event log can't be written" },
        { "pictures", _ => DesktopAlbum.TrySave(() => bytes), "The picture can't be saved" },
        { "model.png/", app => new DesktopAlbum().saveImageToGalleryByFilePath(app, At(app, "model.png")), "The picture can't be saved" },
        { "share", SharesPicture, "sky.png can't be saved" },
        { "share/sky.png/", SharesPicture, "sky.png can't be saved" },
        { "assetBundles", KeepsBundle, "" },
        { "assetBundles/ltb/", KeepsBundle, "" },
        { "assetBundles/ltb.part/", KeepsBundle, "" },
        { "ltb/", app => Bundle.Open(At(app, "ltb")) is not null, "" },
        { "levels", app => FindsFiles(At(app, "levels")), "获取文件出错" },
    };

    [Theory]
    [MemberData(nameof(Uses))]
    public void WhatIsBlockedFailsAlone(string blocked, Func<App, bool> use, string logged)
    {
        var place = At(App, blocked);
        // A folder that already stands there has to go first, or no file could take its name.
        if (Directory.Exists(place)) Directory.Delete(place, recursive: true);
        // A slash at the end asks for a folder: "share/sky.png/" makes a folder called sky.png,
        // while "share" makes an empty file.
        if (blocked.EndsWith('/'))
        {
            Directory.CreateDirectory(place);
        }
        else
        {
            File.WriteAllText(place, "");
        }

        Assert.False(use(App));
        // An empty text means that the row makes no demand on the log.
        if (logged != "") Assert.Contains(App.Log.Lines, line => line.Text.Contains(logged));
    }

    [Fact]
    public void AFileThatAnotherProgramHoldsCountsAsMissing()
    {
        var file = At(App, "ltb");
        // FileShare.None refuses further opening for as long as the stream lives.
        using var held = new FileStream(file, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        Assert.Null(DatabaseAssetBundle.Read(file));
        Assert.Null(Bundle.Open(file));
    }

    private static string At(App app, string path) => Path.Combine(app.Files.Data, path);

    private static bool LogsEvent(App app)
    {
        app.Get<EventLog>().Open();
        app.Get<EventLog>().Write("event", "start");
        return EventsOf(app).Length > 0;
    }

    /// <summary>
    /// Save returns null when it has succeeded.
    /// </summary>
    private static bool KeepsBundle(App app) => DatabaseAssetBundle.Save(DatabaseAssetBundle.GetPathAssetBundle("ltb"), bytes) is null;

    /// <summary>
    /// The name of the texture gives the file name sky.png, which the blocked path has to match.
    /// Four bytes are its single pixel.
    /// </summary>
    private static bool SharesPicture(App app) =>
        SaveTextureToLocal.SaveTextureToLocalFile(new Texture(1, 1) { Name = "sky", Pixels = new byte[4] }, out _, useDefaultName: true);

    /// <summary>
    /// An empty folder gives false as well, so it is the log line that shows that the search itself
    /// failed.
    /// </summary>
    private static bool FindsFiles(string folder)
    {
        List<FileInfo> found = [];
        FileManager.GetFile(folder, ".png", found);
        return found.Count > 0;
    }
}
