using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Stands in for a phone's album: saves pictures among the player's own and notes where.</summary>
internal sealed class DesktopAlbum
{
    /// <param name="picture">Its bytes, or where its file is.</param>
    public bool saveImageToGalleryByFilePath(object activity, object picture) =>
        TrySave(() => picture as byte[] ?? File.ReadAllBytes((string)picture));

    public bool saveImageToGalleryByBase64Data(object activity, string data) => TrySave(() => Convert.FromBase64String(data));

    /// <summary>False when the picture can't be read or the folder can't be written.</summary>
    public static bool TrySave(Func<byte[]> read)
    {
        try
        {
            var name = App.Current.Clock.Now.ToString("'Brenvale' yyyy-MM-dd HH.mm.ss", CultureInfo.InvariantCulture);
            var path = App.Current.Get<Device>().SavePicture(read(), name);
            SavedPictureNote.Leave(Texts.Get(TextId.PictureSavedTo, WithBreaks(path)));
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or FormatException)
        {
            Log.Warning("The picture can't be saved: " + failure.Message);
            return false;
        }
    }

    /// <summary>
    /// Lets a long path continue on the next line, and keeps "\n" in the path of a Windows folder from being one.
    /// </summary>
    private static string WithBreaks(string path) =>
        path.Replace($"{Path.DirectorySeparatorChar}", $"{Path.DirectorySeparatorChar}\u200B", StringComparison.Ordinal);
}
