/*
 * Tests sharing and saving pictures, which here end in the desktop's clipboard and pictures
 * folder. Each test calls a kit through its Instance, then compares what an event has told or what
 * Pictures finds on disk. Sharing answers with a later frame, saving during the call.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.Kits;

public sealed class SharingTests : KitsTest
{
    private static readonly byte[] jpeg = [0xFF, 0xD8, 0xFF, 0xE0];

    private IDesktop Desktop => App.Get<Device>().Desktop;

    /// <summary>
    /// A folder that doesn't exist counts as holding no pictures, and subfolders are searched too.
    /// </summary>
    private string[] Pictures =>
        Directory.Exists(Desktop.PicturesFolder) ? Directory.GetFiles(Desktop.PicturesFolder, "*", SearchOption.AllDirectories) : [];

    /// <summary>
    /// A text or a picture alone is enough to share; with neither, the answer is false and no file
    /// appears.
    /// </summary>
    [Theory]
    [InlineData("", true, true)]
    [InlineData("Come and build!", false, true)]
    [InlineData("", false, false)]
    public void WhatIsSharedIsThePlayersToSendOn(string text, bool hasPicture, bool isShared)
    {
        var picture = hasPicture ? Path.Combine(App.Files.Temporary, "model.jpg") : "";
        if (hasPicture) File.WriteAllBytes(picture, jpeg);
        PellixLoginUtils.Initialize("");
        PellixShareUtils.Initialize("");
        bool? result = null;
        PellixShareUtils.Instance.onShareResultEvent.Add(answer => result = answer);

        PellixShareUtils.Instance.ShareToSystem(1, text, picture);
        // Right after the call there is no answer yet; it comes with the next frame, so code that
        // shares can't read the result at once.
        Assert.Null(result);
        App.Frames(1);
        Assert.Equal(isShared, result);
        Assert.Equal(text, Desktop.Clipboard);
        Assert.Equal(hasPicture ? 1 : 0, Pictures.Length);
    }

    [Theory]
    [InlineData(9, "Brenvale 2026-01-05 09.07.05.jpg")]
    [InlineData(21, "Brenvale 2026-01-05 21.07.05.jpg")]
    public void ASavedPictureIsNamedAfterItsTime(int hour, string name)
    {
        // Adding the difference between the wanted and the current time sets the clock to 09:07:05
        // or 21:07:05. The two hours tell a 24-hour name from a 12-hour one and show the leading
        // zero.
        App.Clock.Offset += new DateTime(2026, 1, 5, hour, 7, 5) - App.Clock.Now.DateTime;
        PellixPhotosAlbumUtils.Instance.SaveToGallery(jpeg);
        Assert.Equal(name, Path.GetFileName(Assert.Single(Pictures)));
    }

    [Fact]
    public void TheAlbumTellsWhetherThePictureIsThere()
    {
        List<bool> results = [];
        PellixPhotosAlbumUtils.Instance.OnSdksNativeSaveToPhtonResult.Add(results.Add);
        PellixPhotosAlbumUtils.Instance.SaveToGallery(jpeg);
        PellixPhotosAlbumUtils.Instance.SaveToGalleryByBase64Data(Convert.ToBase64String(jpeg));
        // "?" is not valid Base64 and none.png was never written, so both calls must answer false
        // and add no file.
        PellixPhotosAlbumUtils.Instance.SaveToGalleryByBase64Data("?");
        PellixPhotosAlbumUtils.Instance.SaveToGalleryByPath(Path.Combine(App.Files.Temporary, "none.png"));
        Assert.Equal([true, true, false, false], results);
        Assert.All(Pictures, path => Assert.EndsWith(".jpg", path));
        Assert.Equal(2, Pictures.Length);
        // Take clears the note it returns, so a second call gets an empty string.
        Assert.NotEqual("", SavedPictureNote.Take());
        Assert.Equal("", SavedPictureNote.Take());
    }
}
