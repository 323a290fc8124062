namespace Brenvale.Engine;

/// <summary>The graphics quality settings.</summary>
public sealed class Quality : AppPart
{
    private static readonly string[] LevelNames = ["QuenmooFast", "QuenmooLow", "QuenmooNormal", "QuenmooMid", "QuenmooHight"];

    public static Quality Current => App.Current.Get<Quality>();

    /// <summary>From the fastest to the finest.</summary>
    public IReadOnlyList<string> Names => LevelNames;

    public int Level { get; set; } = LevelNames.Length - 1;

    /// <summary>Real-time shadows of all lights.</summary>
    public bool HasShadows { get; set; } = true;

    /// <summary>Samples a pixel; pictures taken of a camera are smoothed when it is above 1.</summary>
    public int AntiAliasing { get; set; } = 2;

    /// <summary>Width and height of the shadow map in pixels.</summary>
    internal int ShadowSize => Level < 2 ? 256 : 512;
}
