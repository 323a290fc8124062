using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>The surface on which the player drags to turn the shown character.</summary>
public sealed class CharactorOpearteController : Component, IBeginDrag, IDrag, IEndDrag
{
    public bool isDraging { get; private set; }

    public void OnBeginDrag(PointerEvent pointer) => isDraging = true;

    public void OnDrag(PointerEvent pointer) => CharactorShowManager.Instance.RotateCurrentCharactor();

    public void OnEndDrag(PointerEvent pointer) => isDraging = false;
}
