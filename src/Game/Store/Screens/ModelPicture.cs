using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Store;

/// <summary>Shows the picture of a kit, level or character in its image, and gives the bundle back when it is destroyed.</summary>
public sealed class ModelPicture : Component
{
    private BundlePicture? picture;

    private BundlePicture Picture => picture ??= new BundlePicture(Get<Image>()!, Resources.Load<Sprite>("icons/puzzle"));

    public void Show(Kit kit) => Picture.Show($"kit_{kit}", $"{kit}");

    public void Show(PuzzleName level, bool isGray = false) => Picture.Show(isGray ? $"{level}_gray" : $"{level}");

    public void Show(CharacterData character) => Picture.Show(CharacterPictures.Header(character, CharacterForm.First));

    protected override void OnDestroyed() => picture?.Release();
}
