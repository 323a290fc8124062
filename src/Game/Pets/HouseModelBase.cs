using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One model that can stand in the small house.</summary>
public sealed class HouseModelBase
{
    [Pending("small house")]
    public string IconName => "";
}
