using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Colours the light from around and the background while it is active; afterwards they are those of every scene again.</summary>
public sealed class SceneMood : Component
{
    public Color Sky;
    public Color Equator;
    public Color Ground;
    public Color BackgroundTop;
    public Color BackgroundHorizon;
    public Color BackgroundTable;

    protected override void OnEnabled()
    {
        var around = Ambience.Current;
        (around.Sky, around.Equator, around.Ground) = (Sky, Equator, Ground);
        (around.BackgroundTop, around.BackgroundHorizon, around.BackgroundTable) = (BackgroundTop, BackgroundHorizon, BackgroundTable);
    }

    protected override void OnDisabled()
    {
        var (around, usual) = (Ambience.Current, new Ambience());
        (around.Sky, around.Equator, around.Ground) = (usual.Sky, usual.Equator, usual.Ground);
        around.BackgroundTop = usual.BackgroundTop;
        (around.BackgroundHorizon, around.BackgroundTable) = (usual.BackgroundHorizon, usual.BackgroundTable);
    }
}
