/*
 * Fills a card with a level's model, name, rarity and tag, and with either its price or its stars,
 * and turns a tap into a ScoredLevelEntry. SetItemData may run again for another level. It stores
 * Level, which the tap, the stars and the guide read later, so it has to run before them. The
 * picture loader is created once, reused for each level and released with the card.
 */
using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.SecondWorld;

/// <summary>The card of a second-world level: an island with its model, which stays grey until it has a star.</summary>
public sealed class LevelIsland : Component
{
    private const float GuideDelay = 0.4f;

    public Image Island = null!;
    public Image LevelImage = null!;
    public Text LevelNameText = null!;
    public TagController LevelTag = null!;
    public Image RarityIconImage = null!;
    public PuzzleItemStars PuzzleStarsObj = null!;
    public SceneObject CoinImgObj = null!;
    public Text GoldNumText = null!;
    public SceneObject DiamondInfoObj = null!;
    public Text DiamondInfoNumText = null!;
    public SceneObject AdImageObj = null!;
    public SceneObject SubscriptIcon = null!;
    public SceneObject LockImage = null!;
    public Sprite? OpenIsland;
    public Sprite? LockedIsland;

    private BundlePicture? picture;

    public PuzzleName Level { get; private set; }

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void SetItemData(PuzzleName level)
    {
        Level = level;
        Name = $"{level}";
        if (PlayerDataManager.Instance.GetLevelDataById(level) is not { } data) return;
        // Open depends on the level's city, won on having at least one star.
        var (isOpen, isWon) = (World.GetCityCanUnlock((int)data.CityIndex), World.GetFinishStatus(level));
        LevelNameText.Text = LanguageManager.Instance.GetInfoByLevelNameID(data.NameID);
        (picture ??= new(LevelImage)).Show(isWon ? BundleNames.Model(level) : BundleNames.Gray(level));
        Island.Sprite = isOpen ? OpenIsland : LockedIsland;
        LockImage.SetActive(!isOpen);
        RarityIconImage.Sprite = RarityManager.Instance.GetRarityIconSpriteByPuzzleName(level);
        // Without a rarity sprite the icon is hidden, so no empty image stays on the card.
        RarityIconImage.Owner.SetActive(RarityIconImage.Sprite != null);
        if (LevelTagManager.Instance.GetLevelTagsByLevelId(level) is [var tag, ..]) LevelTag.SetData(tag);
        else LevelTag.Hide();
        // An offer is worked out only for an open level without a star. Locked and won ones pass
        // the default.
        ShowWay(isOpen && !isWon ? LevelOffer.Of(level, data) : default);
    }

    public void OnItemClickCallBack()
    {
        // Level is read at the moment of the tap, so a reused card enters the level it shows now.
        // A level without data ignores the tap.
        if (LevelEntry.IsPossible && PlayerDataManager.Instance.GetLevelDataById(Level) is { } data)
            new ScoredLevelEntry(Level, data, Get<WatchVideoBtn>()!).Enter();
    }

    /// <summary>
    /// Each card hears the event, and ShowGuide picks the right one after the delay, by the level
    /// the card has then.
    /// </summary>
    protected override void OnCreated() =>
        this.Listen(World.LevelGuideStarted, () => CallLater(ShowGuide, GuideDelay));

    protected override void OnDestroyed() => picture?.Release();

    /// <summary>What the level costs stands in the place of its stars.</summary>
    private void ShowWay(LevelOffer offer)
    {
        // Both texts can take the same price, because the badge switches on at most one of their
        // objects.
        var price = Texts.Number(offer.Price);
        (GoldNumText.Text, DiamondInfoNumText.Text) = (price, price);
        CoinImgObj.SetActive(offer.Badge == LevelBadge.Coins);
        DiamondInfoObj.SetActive(offer.Badge == LevelBadge.Diamonds);
        AdImageObj.SetActive(offer.Badge == LevelBadge.Video);
        SubscriptIcon.SetActive(offer.Badge == LevelBadge.MonthCard);
        PuzzleStarsObj.Owner.SetActive(offer.Badge == LevelBadge.None);
        PuzzleStarsObj.SetPuzzleItemStars(Level);
    }

    private void ShowGuide()
    {
        // Only an active card of the first city's first level may go on, so the other cards stay
        // silent.
        if (!Owner.IsActive || (int)Level != World.FirstLevelIdOfFirstCity) return;
        // The dialog receives the card's own tap handler, so the guide enters the level through
        // the same checks as a tap.
        if (GuideHelper.Instance.IsCanStartGuide(GuideIdType.SecondWorldOpen))
            World.ShowSecondWorldGuideDialog(3, HomeGuide.HandAt(Owner), false, Owner, OnItemClickCallBack);
    }
}
