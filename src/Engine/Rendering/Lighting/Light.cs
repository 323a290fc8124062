namespace Brenvale.Engine;

/// <summary>
/// Lights the models around it. One that stands in a canvas lights the models of that canvas; all others light the scene.
/// </summary>
public sealed class Light : Component
{
    public LightKind Kind;

    public Color Color = new(1, 0.96f, 0.88f);

    public float Intensity = 1;

    /// <summary>How far a point light reaches.</summary>
    public float Range = 10;

    /// <summary>Of the directional lights of a scene, the strongest one casts real-time shadows.</summary>
    public bool CastsShadows = true;

    /// <summary>Casts them even while <see cref="Quality.HasShadows"/> is off: for a still scene they cost next to nothing.</summary>
    public bool ForcesShadows;

    /// <summary>How dark its shadows are, 0 to 1.</summary>
    public float ShadowStrength = 0.8f;

    protected internal override void OnEnabled() => App.Current.Get<Painter>().Lights.Add(this);

    protected internal override void OnDisabled() => App.Current.Get<Painter>().Lights.Remove(this);
}
