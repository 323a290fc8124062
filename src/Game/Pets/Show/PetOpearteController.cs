using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>The surface on which the player drags to turn the shown pet.</summary>
public sealed class PetOpearteController : Component, IDrag
{
    public void OnDrag(PointerEvent pointer) => PetShowManager.Instance.RotateCurrentCharactor();
}
