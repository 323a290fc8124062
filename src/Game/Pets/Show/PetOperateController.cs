using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>The surface on which the player drags to turn the shown pet.</summary>
public sealed class PetOperateController : Component, IDrag
{
    public void OnDrag(PointerEvent pointer) => PetShowManager.Instance.RotateCurrentCharacter();
}
