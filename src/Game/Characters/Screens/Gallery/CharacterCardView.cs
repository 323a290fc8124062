/*
 * Paints a card from a record and the managers' present state. Show is the entry: it sets the
 * background, stops early for characters that are not open, and otherwise lets the helpers fill
 * the lock, the price, the waiting pieces and the progress. No record is kept, so a change becomes
 * visible only when the owner calls Show again. PriceOf is separate and static, so the same price
 * rule can serve outside the card.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>What a character's card shows.</summary>
public sealed class CharacterCardView : Component
{
    private const int LastSeasonTokenIcon = 69;

    public SceneObject BlueBg = null!;
    public SceneObject PurpleBg = null!;
    public SceneObject ComingSoon = null!;
    public SceneObject Details = null!;
    public CharacterPortrait RoleImg = null!;
    public Image RarityImg = null!;
    public TagController SpecialImg = null!;
    public Text RoleNameTxt = null!;
    public SceneObject LockFlag = null!;
    public ArenaTierController ArenaTier = null!;
    public SceneObject PieceBg = null!;
    public Image PieceImg = null!;
    public Text PieceNumTxt = null!;
    public SceneObject SecondPieces = null!;
    public Image SecondPieceImg = null!;
    public Text SecondPieceText = null!;
    public SceneObject OwnedObj = null!;
    public Text LevelText = null!;
    public Text KnowledgeLevelText = null!;
    public CharacterStars StarsObj = null!;
    public RedDot RedObj = null!;
    public SceneObject Ps = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Show(CharacterData data, CharacterOpenFromEnum screen)
    {
        PurpleBg.SetActive(data.Rarity == CharacterRarityLevel.SSR);
        // Read back from the purple one, so exactly one background is visible.
        BlueBg.SetActive(!PurpleBg.ActiveSelf);
        ComingSoon.SetActive(!data.IsOpen());
        Details.SetActive(data.IsOpen());
        // For a character that is not open the fields below keep their old values.
        if (!data.IsOpen()) return;

        RoleImg.Show(data.IsUnlocked() ? CharacterPictures.Card(data, data.CharacterLevel) : CharacterPictures.GrayCard(data));
        RarityImg.Sprite = CharacterUi.RarityOf(data);
        SpecialImg.SetData(data.SpecialId);
        RoleNameTxt.Text = data.GetName();
        var hasPrize = HasPrize(data, screen);
        // The dot also lights for a possible level or star rise; the second argument tells it
        // whether a prize is the reason.
        RedObj.Show(hasPrize || data.IsCanUpLevelOrStar(), hasPrize);
        ShowLock(data);
        ShowPrice(data);
        ShowSecondPieces(data);
        ShowProgress(data);
    }

    public void ShowUnlockEffect(bool isShown) => Ps.SetActive(isShown);

    /// <summary>The character itself, or the gift for reading its story.</summary>
    private static bool HasPrize(CharacterData data, CharacterOpenFromEnum screen)
    {
        // An unclaimed story gift of an owned character counts first, whatever way the character
        // was got.
        if (data.IsUnlocked() && !data.IsHadGetOpenInfoReward()) return true;
        // The kit's screen asks the arena for its wider red dot state, other screens only whether
        // this character can be unlocked.
        if (data.GetManner == CharacterGetManner.Arena)
            return screen == CharacterOpenFromEnum.KitInfo ? Arena.IsHadRedDotOfCharacter(data.Id) : Arena.IsCanUnlockCharacter(data.Id);
        // LILI depends on the finished puzzles and stops counting once she is owned; the others
        // follow the record's own test.
        return data.CharacterEnum == CharacterEnum.LILI ? data.GetCanUnlockByFinishPuzzleCount() && !data.IsUnlocked() : data.IsCanUnlock();
    }

    /// <summary>
    /// For a level character MannerData is a kit, which is sold if it is the arena's current one or
    /// last season's. Any other character is compared by its own id.
    /// </summary>
    private static bool IsSoldByArenaNow(CharacterData data) => data.IsLevelCharacter
        ? data.MannerData == Arena.GetLevelKitId() || Arena.IsLastSeasonKit((Kit)data.MannerData)
        : data.Id == Arena.GetCurrentSeasonCharacterId();

    /// <summary>The picture and the words for what the next form costs.</summary>
    internal static (Sprite? Icon, string Text) PriceOf(CharacterData data)
    {
        // An owned character is priced for its second form, a locked level character for its
        // first. Others have no forms, so their pieces are counted under None.
        var form = data.IsUnlocked() ? CharacterForm.Second : data.IsLevelCharacter ? CharacterForm.First : CharacterForm.None;
        var (icon, have) = (CharacterUi.IconOf(data.GetPieceGoodsType(form)), data.GetHadPieceCount(form));
        if (data.GetManner == CharacterGetManner.Arena)
        {
            // Differs from form above: the shop is asked for First even where the pieces are
            // counted under None.
            var next = data.IsUnlocked() ? CharacterForm.Second : CharacterForm.First;
            var price = Arena.GetArenaShopPriceNum(data.Id, ArenaBuyType.Charactor, next);
            // Without a shop price the record's piece count steps in. With 20 pieces held and 60
            // needed, an owned character then shows "20/60" and a locked one "60".
            if (price <= 0) price = data.GetNeedPieceCount(form);
            if (data.IsUnlocked()) return (icon, $"{have}/{price}");
            var isLastSeasons = Arena.IsLastSeasonKit((Kit)data.MannerData);
            // Characters of last season's kit are paid with another token, so the piece icon would
            // mislead.
            return (isLastSeasons ? IconManager.Instance.GetSpriteByIconId(LastSeasonTokenIcon) : icon, $"{price}");
        }

        if (data.GetManner == CharacterGetManner.Direct_Purchase)
            return (CharacterUi.IconOf(GoodsType.Coin), Texts.Number(data.GetPriceNum()));
        // A coin price is shown as one number, with 0 for an empty list, since there are no pieces
        // to set against it.
        if (data.NormalUnlockType is [GoodsType.Coin, ..]) return (icon, Texts.Number(data.NormalUnlockNeedCount.FirstOrDefault()));
        // The common case, such as "3/10" for 3 pieces held out of 10.
        return (icon, $"{have}/{data.GetNeedPieceCount(form)}");
    }

    private void ShowLock(CharacterData data)
    {
        // An arena character with everything unlocked leaves this path and is treated like any
        // other, without a tier.
        var isArenas = data.GetManner == CharacterGetManner.Arena && !data.IsAllLevelUnlocked();
        // On the arena path the lock means "not sold now", so even an owned character whose second
        // form is still missing can show it.
        LockFlag.SetActive(isArenas ? !IsSoldByArenaNow(data) : !data.IsUnlocked());
        ArenaTier.Owner.SetActive(isArenas);
        // The tier comes from the second form's needs once the character is owned, before that
        // from the first form's; an empty list gives 0.
        if (isArenas) ArenaTier.SetData((data.IsUnlocked() ? data.HerUnlockNeedCount : data.NormalUnlockNeedCount).FirstOrDefault());
    }

    private void ShowPrice(CharacterData data)
    {
        // Two cases hide the price: nothing is left to unlock, or a purchase or level condition is
        // already met and only the unlocking remains. Pieces and arena prices stay visible even
        // when they suffice.
        var isPaid = data.IsAllLevelUnlocked()
            || (data.GetManner is CharacterGetManner.Direct_Purchase or CharacterGetManner.UnlockLevel && data.IsCanUnlock());
        PieceBg.SetActive(!isPaid);
        if (!isPaid) (PieceImg.Sprite, PieceNumTxt.Text) = PriceOf(data);
    }

    private void ShowSecondPieces(CharacterData data)
    {
        var waiting = data.GetWaitingPieceCount();
        // The group is hidden at 0; with 5 waiting pieces of 60 it shows "5/60".
        SecondPieces.SetActive(waiting > 0);
        SecondPieceImg.Sprite = CharacterUi.IconOf(data.GetPieceGoodsType(CharacterForm.Second));
        SecondPieceText.Text = $"{waiting}/{data.SecondLevelSliceCount}";
    }

    private void ShowProgress(CharacterData data)
    {
        OwnedObj.SetActive(data.IsUnlocked());
        // A locked character has no level, knowledge or stars to show, so the texts below are left
        // alone.
        if (!data.IsUnlocked()) return;
        LevelText.Text = Texts.Get(TextId.KitCharacterLevel, data.CurrentLevel);
        KnowledgeLevelText.Text = $"+{data.CurView}";
        StarsObj.InitCharacterStars(data.CharacterEnum, 0.8f, isShowBg: true);
    }
}
