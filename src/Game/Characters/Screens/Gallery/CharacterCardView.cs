using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Characters;

/// <summary>What a character's card shows.</summary>
public sealed class CharacterCardView : Component
{
    private const int LastSeasonTokenIcon = 69;

    public SceneObject m_blueBg = null!;
    public SceneObject m_purpleBg = null!;
    public SceneObject m_comingSoon = null!;
    public SceneObject Details = null!;
    public CharacterPortrait m_roleImg = null!;
    public Image RarityImg = null!;
    public TagController m_SpecialImg = null!;
    public Text m_roleNameTxt = null!;
    public SceneObject m_lockFlag = null!;
    public ArenaTierController m_arenaTier = null!;
    public SceneObject m_pieceBg = null!;
    public Image m_piectImg = null!;
    public Text m_pieceNumTxt = null!;
    public SceneObject SecondPieces = null!;
    public Image SecondPieceImg = null!;
    public Text SecondPieceText = null!;
    public SceneObject OwnedObj = null!;
    public Text m_LevelText = null!;
    public Text KnowledgeLevelText = null!;
    public CharactorStars m_StarsObj = null!;
    public RedDot m_redObj = null!;
    public SceneObject ps = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Show(CharactorData data, CharactorOpenFromEnum screen)
    {
        m_purpleBg.SetActive(data.rarityLevel == CharactorRarityLevel.SSR);
        m_blueBg.SetActive(!m_purpleBg.ActiveSelf);
        m_comingSoon.SetActive(!data.IsOpen());
        Details.SetActive(data.IsOpen());
        ps.SetActive(false);
        if (!data.IsOpen()) return;

        m_roleImg.Show(data.IsUnLocked() ? CharactorPictures.Card(data, data.CharactorLevel) : CharactorPictures.GrayCard(data));
        RarityImg.Sprite = CharacterUi.RarityOf(data);
        m_SpecialImg.SetData(data.SpecailId);
        m_roleNameTxt.Text = data.GetName();
        var hasPrize = HasPrize(data, screen);
        m_redObj.Show(hasPrize || data.IsCanUpLevelOrStar(), hasPrize);
        ShowLock(data);
        ShowPrice(data);
        ShowSecondPieces(data);
        ShowProgress(data);
    }

    public void playUnlockAnimation() => ps.SetActive(true);

    /// <summary>The character itself, or the gift for reading its story.</summary>
    private static bool HasPrize(CharactorData data, CharactorOpenFromEnum screen)
    {
        if (data.IsUnLocked() && !data.IsHadGetOpenInfoReward()) return true;
        if (data.GetManner == CharactorGetManner.Arena)
            return screen == CharactorOpenFromEnum.KitInfo ? Arena.IsHadRedDotOfCharactor(data.Id) : Arena.IsCanUnlockCharactor(data.Id);
        return data.characterEnum == CharacterEnum.LILI ? data.GetCanUnlockByFinishPuzzleCount() && !data.IsUnLocked() : data.IsCanUnLock();
    }

    private static bool IsSoldByArenaNow(CharactorData data) => data.isLevelCharactor
        ? data.MannerData == Arena.GetLevelKitId() || Arena.IsLastSeasonKit((Kit)data.MannerData)
        : data.Id == Arena.GetCurrentSeasonCharacterId();

    /// <summary>The picture and the words for what the next form costs.</summary>
    private static (Sprite? Icon, string Text) PriceOf(CharactorData data)
    {
        var form = data.IsUnLocked() ? CharactorLevel.Second : data.isLevelCharactor ? CharactorLevel.First : CharactorLevel.None;
        var (icon, have) = (CharacterUi.IconOf(data.GetPieceGoodsType(form)), data.GetHadPieceCount(form));
        if (data.GetManner == CharactorGetManner.Arena)
        {
            var next = data.IsUnLocked() ? CharactorLevel.Second : CharactorLevel.First;
            var price = Arena.GetArenaShopPriceNum(data.Id, ArenaBuyType.Charactor, next);
            if (price <= 0) price = data.GetNeedPieceCount(form);
            if (data.IsUnLocked()) return (icon, $"{have}/{price}");
            return (Arena.IsLastSeasonKit((Kit)data.MannerData) ? IconManager.Instance.GetSpriteByIconId(LastSeasonTokenIcon) : icon,
                $"{price}");
        }

        if (data.GetManner == CharactorGetManner.Direct_Purchase)
            return (CharacterUi.IconOf(GoodsType.Coin), Texts.Number(data.GetPriceNum()));
        if (data.normalUnlockType is [GoodsType.Coin, ..]) return (icon, Texts.Number(data.normalUnlockNeedCount.FirstOrDefault()));
        return (icon, $"{have}/{data.GetNeedPieceCount(form)}");
    }

    private void ShowLock(CharactorData data)
    {
        var isArenas = data.GetManner == CharactorGetManner.Arena && !data.IsAllLevelUnLocked();
        m_lockFlag.SetActive(isArenas ? !IsSoldByArenaNow(data) : !data.IsUnLocked());
        m_arenaTier.Owner.SetActive(isArenas);
        if (isArenas) m_arenaTier.SetData((data.IsUnLocked() ? data.herUnlockNeedCount : data.normalUnlockNeedCount).FirstOrDefault());
    }

    private void ShowPrice(CharactorData data)
    {
        var isPaid = data.IsAllLevelUnLocked()
            || (data.GetManner is CharactorGetManner.Direct_Purchase or CharactorGetManner.UnlockLevel && data.IsCanUnLock());
        m_pieceBg.SetActive(!isPaid);
        if (!isPaid) (m_piectImg.Sprite, m_pieceNumTxt.Text) = PriceOf(data);
    }

    private void ShowSecondPieces(CharactorData data)
    {
        var waiting = data.GetWaitingPieceCount();
        SecondPieces.SetActive(waiting > 0);
        SecondPieceImg.Sprite = CharacterUi.IconOf(data.GetPieceGoodsType(CharactorLevel.Second));
        SecondPieceText.Text = $"{waiting}/{data.SecondLevelSliceCount}";
    }

    private void ShowProgress(CharactorData data)
    {
        OwnedObj.SetActive(data.IsUnLocked());
        if (!data.IsUnLocked()) return;
        m_LevelText.Text = Texts.Get(TextId.KitCharacterLevel, data.CurrentLevel);
        KnowledgeLevelText.Text = $"+{data.CurView}";
        m_StarsObj.InitCharactorStars(data.characterEnum, 0.8f, isShowBg: true);
    }
}
