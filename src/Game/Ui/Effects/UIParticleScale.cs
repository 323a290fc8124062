using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Makes the particle effects below its object larger on wide screens and smaller on narrow ones.</summary>
public sealed class UIParticleScale : Component
{
    private const float UprightPhone = 9f / 16;

    protected override void OnStart()
    {
        var screen = App.Current.Screen;
        var factor = screen.ColumnWidth / screen.Height / UprightPhone;
        var effects = Owner.GetAllBelow<ParticleEffect>(withInactive: true).Where(effect => effect.Owner != Owner).ToList();
        foreach (var effect in effects)
        {
            // Effects inside another one grow with it.
            if (!effects.Exists(other => effect.Owner.IsBelow(other.Owner))) effect.Owner.LocalScale *= factor;
        }
    }
}
