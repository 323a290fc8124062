/*
 * Writes the normal and burning grade counts as two '_'-joined texts under account keys, and hands
 * them back through counts.Add, one call for each grade that parses.
 */
using System.Globalization;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.SecondWorld;

/// <summary>Keeps the grades of a finished level on the device while a video for its reward runs.</summary>
internal static class StoredGrades
{
    private static readonly StoredText normal = new("World2NormalCombos", KeyStore.Account);
    private static readonly StoredText burning = new("World2BurnCombos", KeyStore.Account);

    public static void Save(GradeCounts counts)
    {
        // Index 0 is skipped, so counts 0, 4, 2 become 4_2 and grade 1 is the first part.
        normal.Value = string.Join('_', counts.Normal.Skip(1));
        burning.Value = string.Join('_', counts.Burning.Skip(1));
    }

    public static void Load(GradeCounts counts)
    {
        Read(normal, isBurning: false);
        Read(burning, isBurning: true);

        void Read(StoredText stored, bool isBurning)
        {
            var parts = stored.Value.Split('_');
            for (var grade = 1; grade < GradeCounts.Grades && grade <= parts.Length; grade++)
            {
                // A part that is no whole number adds nothing, and the later grades are still
                // read.
                if (int.TryParse(parts[grade - 1], CultureInfo.InvariantCulture, out var count)) counts.Add(grade, isBurning, count);
            }
        }
    }

    public static void Clear() => normal.Value = burning.Value = "";
}
