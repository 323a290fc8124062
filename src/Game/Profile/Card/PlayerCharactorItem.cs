/*
 * Fills one character slot in two ways that meet in Draw: ShowOwn keeps the character and adds its
 * level, stars and tag, while Show passes just a character and a form. OnChangeClick depends on
 * what ShowOwn kept, and OnDestroyed gives back the picture that Draw created.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Profile;

/// <summary>One favourite character. Of another player's only the picture and the name are shown.</summary>
public sealed class PlayerCharactorItem : Component
{
    public Image roleImg = null!;
    public Text roleName = null!;
    public Image RarityBg = null!;
    public SceneObject commingSoon = null!;
    public SceneObject AddImage = null!;
    public SceneObject Progress = null!;
    public Text LevelText = null!;
    public Text KnowledgeLevelText = null!;
    public CharactorStars Stars = null!;
    public Image TagBg = null!;
    public Text tagName = null!;

    private BundlePicture? picture;
    private CharactorData? own;

    public void ShowOwn(CharactorData? character)
    {
        // Drops a character that is not open yet, so the rest of the class sees a free slot: the
        // coming-soon mark shows and the progress is hidden.
        own = character?.IsOpen() == true ? character : null;
        Draw(own, own?.CharactorLevel ?? CharactorLevel.None, isOwn: true);
        // Draw has to come first, because it also resets a slot that has become empty; the lines
        // below read the character and need one.
        if (own is null) return;

        var tags = LevelTagManager.Instance;
        LevelText.Text = Texts.Get(TextId.KitCharacterLevel, own.CurrentLevel);
        KnowledgeLevelText.Text = $"+{own.CurView}";
        Stars.InitCharactorStars(own.characterEnum);
        (tagName.Text, tagName.Color) = (tags.GetLevelTagName(own.SpecailId), tags.GetLevelTagFontColor(own.SpecailId));
        TagBg.Color = tags.GetLevelTagBgColor(own.SpecailId);
    }

    /// <summary>
    /// Without a favourite the id is 0 and the form First; with one, spec 1 means Second and
    /// everything else First.
    /// </summary>
    public void Show(PlayerLoverChar? favourite) => Draw(
        CharactorDataManager.Instance.GetCharactorDataById(favourite?.charId ?? 0),
        favourite?.spec == 1 ? CharactorLevel.Second : CharactorLevel.First,
        isOwn: false);

    public void OnChangeClick()
    {
        // A filled slot opens its own character, an empty one passes the tap on to the parent's
        // slots, which pick the target.
        if (own is not null) CharactorShowManager.Instance.ShowCharctor(own.characterEnum);
        else Owner.Parent!.Get<FavouriteSlots>()?.OnChangeClick();
    }

    protected override void OnDestroyed() => picture?.Release();

    private void Draw(CharactorData? character, CharactorLevel form, bool isOwn)
    {
        Get<Button>()!.Interactable = isOwn;
        commingSoon.SetActive(character is null);
        AddImage.SetActive(isOwn);
        // Needs both conditions, since Show doesn't fill the level texts, stars and tag inside.
        Progress.SetActive(isOwn && character is not null);
        roleImg.Owner.SetActive(character is not null);
        RarityBg.Owner.SetActive(character is not null);
        roleName.Text = character?.GetName() ?? "";
        if (character is null) return;

        // SSR has a tile of its own, and all other rarities share the second one.
        RarityBg.Sprite = Resources.Load<Sprite>(character.rarityLevel == CharactorRarityLevel.SSR ? "ui/tile_2" : "ui/tile_1");
        // One picture object serves all later draws, so a slot that changes its character has a
        // single thing to release in the end.
        picture ??= new(roleImg);
        picture.Show(CharactorPictures.Card(character, form));
    }
}
