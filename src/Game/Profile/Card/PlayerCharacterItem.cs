/*
 * Draws one slot for either the own player or a visited one. ShowOwn and Show both go through
 * Draw, which handles the shared parts, and ShowOwn then adds levels, stars and tag. The field own
 * is what tells OnChangeClick where to lead.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Profile;

/// <summary>One favourite character. Of another player's only the picture and the name are shown.</summary>
public sealed class PlayerCharacterItem : Component
{
    public Image RoleImg = null!;
    public Text RoleName = null!;
    public Image RarityBg = null!;
    public SceneObject ComingSoon = null!;
    public SceneObject AddImage = null!;
    public SceneObject Progress = null!;
    public Text LevelText = null!;
    public Text KnowledgeLevelText = null!;
    public CharacterStars Stars = null!;
    public Image TagBg = null!;
    public Text TagName = null!;

    private BundlePicture? picture;
    private CharacterData? own;

    public void ShowOwn(CharacterData? character)
    {
        // A character that is not open is treated like an empty slot, so a tap on it leads to the
        // choice of favourites.
        own = character?.IsOpen() == true ? character : null;
        Draw(own, own?.CharacterLevel ?? CharacterForm.None, isOwn: true);
        if (own is null) return;

        var tags = LevelTagManager.Instance;
        LevelText.Text = Texts.Get(TextId.KitCharacterLevel, own.CurrentLevel);
        KnowledgeLevelText.Text = $"+{own.CurView}";
        Stars.InitCharacterStars(own.CharacterEnum);
        (TagName.Text, TagName.Color) = (tags.GetLevelTagName(own.SpecialId), tags.GetLevelTagFontColor(own.SpecialId));
        TagBg.Color = tags.GetLevelTagBgColor(own.SpecialId);
    }

    /// <summary>
    /// An empty slot looks up id 0 and takes the first form; a spec of 1 selects the second form,
    /// any other value the first.
    /// </summary>
    public void Show(PlayerLoverChar? favourite) => Draw(
        CharacterDataManager.Instance.GetCharacterDataById(favourite?.charId ?? 0),
        favourite?.spec == 1 ? CharacterForm.Second : CharacterForm.First,
        isOwn: false);

    public void OnChangeClick()
    {
        // The slots component is looked for on the direct parent; if it isn't there, the tap does
        // nothing.
        if (own is not null) CharacterShowManager.Instance.ShowCharacter(own.CharacterEnum);
        else Owner.Parent!.Get<FavouriteSlots>()?.OnChangeClick();
    }

    protected override void OnDestroyed() => picture?.Release();

    private void Draw(CharacterData? character, CharacterForm form, bool isOwn)
    {
        // Of another player's slots none can be tapped, so OnChangeClick is left to the own ones.
        Get<Button>()!.Interactable = isOwn;
        ComingSoon.SetActive(character is null);
        AddImage.SetActive(isOwn);
        Progress.SetActive(isOwn && character is not null);
        RoleImg.Owner.SetActive(character is not null);
        RarityBg.Owner.SetActive(character is not null);
        RoleName.Text = character?.GetName() ?? "";
        // The visibility of each part is already set here, so an empty slot needs no picture and
        // leaves the earlier one loaded but hidden.
        if (character is null) return;

        RarityBg.Sprite = Resources.Load<Sprite>(character.Rarity == CharacterRarityLevel.SSR ? "ui/tile_2" : "ui/tile_1");
        // Created with the first character drawn and reused after that; OnDestroyed releases it,
        // or does nothing if no character was ever drawn.
        picture ??= new(RoleImg);
        picture.Show(CharacterPictures.Card(character, form));
    }
}
