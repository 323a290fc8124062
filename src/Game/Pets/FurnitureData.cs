using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>One piece of furniture of the pet home.</summary>
public sealed class FurnitureData
{
    [Pending("pet home")]
    public string FurnitureDrawName => "";

    [Pending("pet home")]
    public string FurnitureGrayIconPath => "";
}
