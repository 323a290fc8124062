using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Writes pictures as PNG files for the share sheet.</summary>
public static class SaveTextureToLocal
{
    /// <summary>Tells the player when the file can't be written.</summary>
    /// <param name="useDefaultName">Names the file after the picture instead of a hash of the time.</param>
    public static bool SaveTextureToLocalFile(Texture? texture, out string filePath, bool useDefaultName = false)
    {
        filePath = "";
        if (texture == null) return false;
        var time = App.Current.Clock.Now.ToString("T", CultureInfo.InvariantCulture);
        var hash = Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(time + texture.Name)));
        var name = useDefaultName ? Path.GetFileName(texture.Name) : hash;
        var file = Path.Combine(App.Current.Files.Data, "share", name + ".png");
        try
        {
            texture.SavePng(file);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The picture {file} can't be saved: {failure.Message}");
            UIManager.Instance.ShowDialog(new(Texts.Get(TextId.AlbumSaveFailed)));
            return false;
        }

        filePath = file;
        return true;
    }
}
