namespace Brenvale.Engine;

/// <summary>Names and numbers of the layers by which cameras and rays choose objects.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Ui = 5;
    public const int All = -1;

    private static readonly string[] Names =
    [
        "Default", "Spare1", "Spare2", "Sign", "Water", "UI", "Ground", "ShowWater", "AssemblyLayer",
        "AssemblyItemLayer", "PuzzleShow", "Logo", "ParticleLayer", "Environment", "CameraBg",
    ];

    /// <summary>The layer's number, or -1.</summary>
    public static int Find(string name) => Array.IndexOf(Names, name);

    /// <summary>Reads names of layers, "All" among them; a minus takes one out: "All -ParticleLayer".</summary>
    public static bool TryParseMask(string text, out int mask)
    {
        mask = 0;
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var name = word.TrimStart('-');
            var bits = name == "All" ? All : Mask(name);
            if (bits == 0) return false;
            mask = word[0] == '-' ? mask & ~bits : mask | bits;
        }

        return true;
    }

    /// <summary>The bits of all named layers, as cameras and rays take them.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
        {
            var layer = Find(name);
            if (layer >= 0) mask |= 1 << layer;
        }

        return mask;
    }
}
