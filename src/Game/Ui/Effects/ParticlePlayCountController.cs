using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Lets a particle effect play only the first few times that it is shown.</summary>
public sealed class ParticlePlayCountController : Component
{
    private int currentCount;

    public int PlayTotalCount = 1;

    public ParticleEffect? ParticleSystem { get; set; }

    // The effect starts with its object, before or after this: only switched off it stays still.
    protected override void OnEnabled()
    {
        if (++currentCount > PlayTotalCount && ParticleSystem != null) ParticleSystem.Enabled = false;
    }
}
