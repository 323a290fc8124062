using System.Reflection;

namespace Brenvale.Game.Shell;

/// <summary>
/// Keeps the names of the long enumerations in memory. The runtime drops them with every garbage collection, and lists thousands of them
/// again for the next member that becomes a text.
/// </summary>
internal static class EnumNames
{
    // A field holds on to all that the runtime knows of its type.
    private static readonly FieldInfo[] Kept = [Read(PuzzleName.Windmill), Read(JigsawPuzzleEnumName.None), Read(GameState.NONE)];

    /// <summary>Reads them in the background, as the first of them would otherwise hold up a frame.</summary>
    public static void Load() => Task.Run(() => Kept.Length);

    private static FieldInfo Read<T>(T member) where T : struct, Enum => typeof(T).GetField(member.ToString())!;
}
