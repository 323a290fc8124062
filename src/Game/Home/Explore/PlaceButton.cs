using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>A floating picture with a name plate: a world, or an island of the explore hub.</summary>
public sealed class PlaceButton : Component
{
    public Image Picture = null!;
    public Text Title = null!;
    public Text Note = null!;
    public SceneObject Lock = null!;
    public RedDot RedDot = null!;
    public SceneObject New = null!;
    public Sprite? OpenPicture;
    public Sprite? LockedPicture;
    public Color LockedTint = Color.White;

    /// <param name="note">Stands under the name: how the place opens, or what there is to know about it.</param>
    public void Show(bool isLocked, string note = "")
    {
        Lock.SetActive(isLocked);
        Picture.Sprite = isLocked ? LockedPicture ?? OpenPicture : OpenPicture;
        Picture.Color = isLocked ? LockedTint : Color.White;
        Note.Text = note;
    }

    /// <summary>Shows the place as open, or as locked with its condition.</summary>
    public void ShowWay(bool isOpen, string condition) => Show(!isOpen, isOpen ? "" : condition);
}
