using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Where a kit has saved a picture, for the dialog by which the game confirms that.</summary>
internal static class SavedPictureNote
{
    private static readonly AppLocal<string?> next = new();

    public static void Leave(string note) => next.Value = note;

    /// <summary>Empty when the kit has left none.</summary>
    public static string Take()
    {
        var note = next.Value ?? "";
        next.Value = null;
        return note;
    }
}
