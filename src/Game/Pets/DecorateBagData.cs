using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One kind of decoration of the pet home.</summary>
public sealed class DecorateBagData
{
    [Pending("pet home")]
    public string IconName => "";
}
