/*
 * Shows one character as a card and reports its id when tapped. The card doesn't mark itself as
 * chosen: the tap goes to the callback, and the mark changes when the owner calls Show again, as
 * CharacterPicker does after a change of the choice. A card can be shown again for another
 * character, so Show sets each mark on or off instead of only switching it on.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.SecondWorld;

/// <summary>A character that can be chosen for a scored level.</summary>
public sealed class CharacterItem : Component
{
    public SceneObject BlueBg = null!;
    public SceneObject PurpleBg = null!;
    public CharacterPortrait RoleImg = null!;
    public Text RoleNameTxt = null!;
    public Text LevelText = null!;
    public CharacterStars StarsObj = null!;
    public TagController SpecialImg = null!;
    public SceneObject SelectedImgObj = null!;
    public SceneObject RecommendObj = null!;

    /// <summary>Covers a character that can't come now.</summary>
    public SceneObject CanNotSelectedObj = null!;

    private Action<int>? onTap;

    /// <summary>
    /// Null until the first Show. CharacterPicker finds a card by this id, so it must be the
    /// character on display.
    /// </summary>
    public CharacterData? CurrentData { get; private set; }

    public void Show(CharacterData character, CharacterCardState state, Action<int> onTap)
    {
        (CurrentData, this.onTap) = (character, onTap);
        // The states are flags and can come together: Chosen and Recommended make 3, and both
        // marks show.
        var isBlocked = state.HasFlag(CharacterCardState.Blocked);
        PurpleBg.SetActive(character.Rarity == CharacterRarityLevel.SSR);
        // The opposite of what was just set, so a rarity other than SSR gets the blue background.
        BlueBg.SetActive(!PurpleBg.ActiveSelf);
        RoleImg.Show(isBlocked ? CharacterPictures.GrayCard(character) : CharacterPictures.Card(character, character.CharacterLevel));
        RoleNameTxt.Text = character.GetName();
        LevelText.Text = Texts.Get(TextId.KitCharacterLevel, character.CurrentLevel);
        StarsObj.InitCharacterStars(character.CharacterEnum, 0.6f, isShowBg: true);
        SpecialImg.SetData(character.SpecialId);
        SelectedImgObj.SetActive(state.HasFlag(CharacterCardState.Chosen));
        RecommendObj.SetActive(state.HasFlag(CharacterCardState.Recommended));
        CanNotSelectedObj.SetActive(isBlocked);
    }

    public void OnCharacterItemClick()
    {
        // A card that was never shown ignores the tap. Blocked isn't checked here, so the callback
        // decides what a tap on such a card does.
        if (CurrentData is not null) onTap?.Invoke(CurrentData.Id);
    }
}
