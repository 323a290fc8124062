using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>The details of one pet.</summary>
public sealed class PetDetailsPanel : Component
{
}
