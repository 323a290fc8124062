using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Colours the light from around and the background while it is active; without it they are those of every scene.</summary>
public sealed class SceneMood : Component
{
    private static readonly Ambience usual = new();

    public Color Sky = usual.Sky;
    public Color Equator = usual.Equator;
    public Color Ground = usual.Ground;
    public Color BackgroundTop = usual.BackgroundTop;
    public Color BackgroundHorizon = usual.BackgroundHorizon;
    public Color BackgroundTable = usual.BackgroundTable;

    protected override void OnEnabled() => Apply(Sky, Equator, Ground, BackgroundTop, BackgroundHorizon, BackgroundTable);

    protected override void OnDisabled() =>
        Apply(usual.Sky, usual.Equator, usual.Ground, usual.BackgroundTop, usual.BackgroundHorizon, usual.BackgroundTable);

    private static void Apply(Color sky, Color equator, Color ground, Color top, Color horizon, Color table)
    {
        var around = Ambience.Current;
        (around.Sky, around.Equator, around.Ground) = (sky, equator, ground);
        (around.BackgroundTop, around.BackgroundHorizon, around.BackgroundTable) = (top, horizon, table);
    }
}
