using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Pets;

/// <summary>The details of one pet.</summary>
[Pending("pets")]
public sealed class PetDetailsPanel : Component
{
}
