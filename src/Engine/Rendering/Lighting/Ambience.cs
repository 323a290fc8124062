namespace Brenvale.Engine;

/// <summary>The ambient light, background and fog of the scene.</summary>
public sealed class Ambience : AppPart
{
    public static Ambience Current => App.Current.Get<Ambience>();

    public AmbientMode Mode { get; set; } = AmbientMode.ThreeColor;

    /// <summary>The light from above, and the only one when flat.</summary>
    public Color Sky { get; set; } = new(0.62f, 0.66f, 0.74f);

    public Color Equator { get; set; } = new(0.58f, 0.54f, 0.50f);

    public Color Ground { get; set; } = new(0.40f, 0.32f, 0.26f);

    /// <summary>The background of cameras that show the sky: above, at the horizon, and the table top below.</summary>
    public Color BackgroundTop { get; set; } = new(0.98f, 0.90f, 0.78f);

    public Color BackgroundHorizon { get; set; } = new(0.96f, 0.84f, 0.70f);

    public Color BackgroundTable { get; set; } = new(0.78f, 0.60f, 0.44f);

    public Color FogColor { get; set; } = new(0.96f, 0.84f, 0.70f);

    /// <summary>The fog density per unit of distance; 0 is no fog.</summary>
    public float FogDensity { get; set; }
}
