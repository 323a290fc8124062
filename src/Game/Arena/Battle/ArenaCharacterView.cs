/*
 * Shows the character that the server has chosen for the player's battle, or an empty place when
 * there is none to show. The public Show looks the id up, decides what is visible and passes a
 * shown character to the private overload, which fills in portrait, name, levels and stars. The
 * battle panel and the preparation panel both use it.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Arena;

/// <summary>The character that takes part in a battle.</summary>
public sealed class ArenaCharacterView : Component
{
    public CharacterPortrait CharacterImg = null!;
    public Text CharacterName = null!;
    public Text CharacterLevel = null!;
    public Text KnowledgeLevel = null!;
    public TagController CharacterTag = null!;
    public CharacterStars CharacterStars = null!;

    /// <summary>What is known only of an own character.</summary>
    public SceneObject Progress = null!;

    /// <summary>Stands in for a character that the player lacks.</summary>
    public SceneObject Nobody = null!;

    /// <param name="id">Below 1 for none.</param>
    public void Show(int id, int viewLevel)
    {
        var character = id > 0 ? CharacterDataManager.Instance.GetCharacterDataById(id) : null;
        // The first battle lends a character.
        var isShown = character is not null && (character.IsUnlocked() || ArenaGuide.IsRunning);
        CharacterImg.Owner.SetActive(isShown);
        Nobody.SetActive(!isShown);
        // A locked character in the guided battle is visible, yet its progress stays hidden:
        // isShown is true there while IsUnlocked is false.
        Progress.SetActive(isShown && character!.IsUnlocked());
        if (isShown) Show(character!, viewLevel);
        else
        {
            CharacterName.Text = Texts.Get(TextId.ArenaNoCharacter);
            CharacterTag.Hide();
        }
    }

    private void Show(CharacterData character, int viewLevel)
    {
        // The second form is used only once it is unlocked. Everything else falls back to the
        // first, including a lent character that has no unlocked form.
        var form = character.IsUnlockedByLevel(CharacterForm.Second) ? CharacterForm.Second : CharacterForm.First;
        CharacterImg.Show(CharacterPictures.Card(character, form));
        CharacterName.Text = character.GetName();
        CharacterTag.SetData(character.SpecialId);
        CharacterLevel.Text = Texts.Get(TextId.KitCharacterLevel, character.CurrentLevel);
        KnowledgeLevel.Text = $"+{viewLevel}";
        CharacterStars.InitCharacterStars(character.CharacterEnum, 1);
    }
}
