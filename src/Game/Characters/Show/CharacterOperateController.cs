using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The surface on which the player drags to turn the shown character.</summary>
public sealed class CharacterOperateController : Component, IBeginDrag, IDrag, IEndDrag
{
    public bool IsDragging { get; private set; }

    public void OnBeginDrag(PointerEvent pointer) => IsDragging = true;

    public void OnDrag(PointerEvent pointer) => CharacterShowManager.Instance.RotateCurrentCharacter();

    public void OnEndDrag(PointerEvent pointer) => IsDragging = false;
}
