/*
 * Draws the top bar of the detail screen from one character's record. Show takes a new record and
 * draws everything, stars included; Refresh redraws the rest but leaves the stars as they are, so
 * that FlyStars can add the missing ones one at a time.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>The detail screen's name, rarity, level, stars and pieces.</summary>
public sealed class CharacterDetailsHeader : Component
{
    public Text CharacterName = null!;
    public Image RoleRarityImg = null!;
    public Text RoleLevelText = null!;
    public CharacterStars RoleStarsObj = null!;
    public SceneObject CharacterNotUnlock = null!;
    public Image PieceImg = null!;
    public Text PieceCountText = null!;
    public ParticleEffect StarEndObj = null!;

    private CharacterData data = null!;
    /// <summary>
    /// Number of stars the bar shows now, which may lag behind the record. It doubles as the index
    /// of the next slot to fill.
    /// </summary>
    private int lastStar;

    public void Show(CharacterData character)
    {
        data = character;
        RoleRarityImg.Sprite = CharacterUi.RarityOf(data);
        ShowStars(data.StarLevel);
        Refresh();
    }

    public void Refresh()
    {
        var form = data.IsLevelCharacter
            ? CharacterShowManager.Instance.GetCurrentShowCharacterLevel(data.CharacterEnum)
            : CharacterForm.None;
        var piece = data.GetRealPieceGoodsType(form);
        CharacterName.Text = data.GetName(form);
        RoleLevelText.Text = Texts.Get(TextId.KitCharacterLevel, data.CurrentLevel);
        PieceImg.Sprite = CharacterUi.IconOf(piece);
        PieceCountText.Text = Texts.Times(CharacterUi.CountOf(piece));

        CharacterNotUnlock.SetActive(!data.IsUnlocked());
    }

    public void PlayStarAndLevelAnimation(string state) => Get<Animator>()!.Play(state);

    /// <summary>Flies one star after the other from the tab, until the bar shows the record's stars.</summary>
    public void FlyStars(CharacterDetailItemStarLevelUp tab)
    {
        // With 2 stars shown and a record of 4, slot 2 is filled, then slot 3, and the third call
        // returns here. The second test keeps the index inside the list of slots.
        if (lastStar >= data.StarLevel || lastStar >= RoleStarsObj.StarsObj.Count) return;
        var slot = RoleStarsObj.StarsObj[lastStar];
        tab.FlyUpStarAnimation(slot, () =>
        {
            // The cap matters if Show put in another record while a star was flying: the count
            // then stops at the new record's level.
            ShowStars(Math.Min(lastStar + 1, data.StarLevel));
            StarEndObj.Owner.Position = slot.Rect!.WorldCentre;
            StarEndObj.Play();
            HomeUi.PlaySound("star");
            FlyStars(tab);
        });
    }

    private void ShowStars(int stars)
    {
        lastStar = stars;
        RoleStarsObj.InitCharacterStars(data.CharacterEnum, starLevel: stars);
    }
}
