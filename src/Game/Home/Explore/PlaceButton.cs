using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Home;

/// <summary>A floating picture with a name plate: a world, or an island of the explore hub.</summary>
public sealed class PlaceButton : Component
{
    public Image Picture = null!;
    public Image Plate = null!;
    public Text Title = null!;
    public Text Note = null!;
    public SceneObject Lock = null!;
    public SceneObject RedDot = null!;
    public SceneObject New = null!;
    public Sprite? openPicture;
    public Sprite? lockedPicture;

    /// <summary>Shown while the game lacks the place's screen.</summary>
    public Sprite? unbuiltPicture;
    public Color lockedTint = Color.White;

    /// <param name="note">Stands under the name: how the place opens, or what there is to know about it.</param>
    public void Show(bool isLocked, string note = "")
    {
        Lock.SetActive(isLocked);
        Picture.Sprite = isLocked ? lockedPicture ?? openPicture : openPicture;
        Picture.Color = isLocked ? lockedTint : Color.White;
        Note.Text = note;
    }

    /// <summary>Shows the place as open, as locked with its condition, or as unbuilt while the game lacks its screen.</summary>
    /// <param name="unbuiltNote">Follows the name of an unbuilt place.</param>
    public void ShowWayTo(GameState panel, bool isOpen, string condition, string unbuiltNote = "")
    {
        var isBuilt = PanelTable.HasTemplate(panel);
        Get<Button>()!.Interactable = isBuilt;
        if (isBuilt) Show(!isOpen, isOpen ? "" : condition);
        else ShowUnbuilt(unbuiltNote);
    }

    /// <summary>No lock, which would promise that playing opens the place, and no plate, which would be taken for a button.</summary>
    private void ShowUnbuilt(string note)
    {
        Show(isLocked: false, note == "" ? Title.Text : $"{Title.Text} · {note}");
        Picture.Sprite = unbuiltPicture;
        Plate.Owner.SetActive(false);
    }
}
