using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>What an animated text shows, and for how long.</summary>
[Pending("dynamic animations")]
public sealed class DynamicAnimationData
{
}
