using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Shows a portrait in its object's image, and gives the bundle back when it is destroyed.</summary>
public sealed class CharacterPortrait : Component
{
    private BundlePicture? picture;

    /// <param name="sprite">The sprite's name, if it is not the bundle's.</param>
    public void Show(string bundle, string? sprite = null) => (picture ??= new BundlePicture(Get<Image>()!)).Show(bundle, sprite);

    protected override void OnDestroyed() => picture?.Release();
}
