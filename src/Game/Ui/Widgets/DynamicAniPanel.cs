using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Shows an animated text for a while.</summary>
[Pending("dynamic animations")]
public sealed class DynamicAniPanel : Component
{
    public void Init(DynamicAnimationData data)
    {
    }
}
