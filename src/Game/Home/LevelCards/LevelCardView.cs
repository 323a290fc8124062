/*
 * Draws one level on a card: picture, name, finished state, offer, tag and character marks. Show
 * does it all from the level and its data, and can be called again on the same card, since it
 * switches the marks both on and off. LevelOffer.Of decides the badge, and ShowOffer turns that
 * single badge into marks, so price, video and activity marks don't compete. The picture holder is
 * made on the first Show, reused after that and released when the card is destroyed.
 */
using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Home;

/// <summary>Draws a level on its card.</summary>
public sealed class LevelCardView : Component
{
    private const int LastSeasonTokenIcon = 69;

    public Image Backdrop = null!;
    public Image Titleimg = null!;
    public Text LevelName = null!;
    public Text PiecesNum = null!;
    public Image RarityIconImg = null!;
    public TagController LevelTag = null!;
    public SceneObject Special = null!;
    public SceneObject CharacterBadge = null!;
    public Text CharacterSublimationText = null!;
    public SceneObject Price = null!;
    public Image PriceIcon = null!;
    public Text PriceNum = null!;
    public SceneObject AdTitle = null!;
    public SceneObject Activity = null!;
    public SceneObject Describe = null!;
    public SceneObject LimitedIcon = null!;
    public SceneObject SubscriptionIcon = null!;
    public SceneObject InProgress = null!;
    public ArenaTierController ArenaIcon = null!;
    public SceneObject TheLockImage = null!;
    public SceneObject Postmark = null!;
    public SceneObject CityCondition = null!;
    public SceneObject RedDot = null!;

    /// <summary>Points at the first level and then at the second, whose grey card might be taken for locked.</summary>
    public SceneObject FirstChoiceHand = null!;

    public Sprite? PlanPaper;
    public Sprite? Daylight;
    public Sprite? NeutralPicture;
    public Sprite? CoinIcon;
    public Sprite? DiamondIcon;
    public Sprite? PiecesIcon;
    public Sprite? MileageIcon;
    public Sprite? ArenaSprite;
    public Sprite? MysteryIcon;

    private BundlePicture? picture;

    /// <summary>
    /// Counts 0 and 1 select a level. Show also wants it unfinished and in a city list, so a player
    /// who completed DutchCottage first has a count of 1 and sees no hand.
    /// </summary>
    private static PuzzleName NewcomersLevel => PlayerDataManager.Instance.GetLevelCompleteCount() switch
    {
        0 => PuzzleName.Windmill,
        1 => PuzzleName.DutchCottage,
        _ => PuzzleName.None,
    };

    public void Show(PuzzleName level, LevelData data, bool isInCityList)
    {
        LevelName.Text = LanguageManager.Instance.GetInfoByLevelNameID(data.NameID);
        PiecesNum.Text = data.PieceNum.ToString(CultureInfo.InvariantCulture);
        Backdrop.Sprite = data.IsFinish ? Daylight : PlanPaper;
        Postmark.SetActive(data.IsFinish);
        CityCondition.SetActive(isInCityList && !data.IsFinish && FirstWorldLocks.IsConditionOfNext(level));
        picture ??= new BundlePicture(Titleimg, NeutralPicture);
        // Until the asset provider is ready no picture is requested; this method does not retry,
        // so a later Show has to load it.
        if (AssetProvider.Instance.IsInitSuccess) picture.Show(data.IsFinish ? BundleNames.Model(level) : BundleNames.Gray(level));

        var offer = LevelOffer.Of(level, data);
        ShowOffer(offer, level, data.KitIndex);
        // The badge takes precedence: a level with saved progress is marked as in progress only
        // when its offer has no badge.
        InProgress.SetActive(offer.Badge == LevelBadge.None && PlayerDataManager.Instance.IsHaveProgress(level));
        TheLockImage.SetActive(offer.IsLocked || FirstWorldLocks.Holds(data));
        // The comparison goes by the numeric order of PlayMode, so where a mode stands relative to
        // PlayMode_Diamond decides whether its unfinished small kits get this mark.
        Special.SetActive(isInCityList && data.Type == (int)LevelType.SmallKit
            && (data.IsFinish || data.PlayMode <= PlayMode.PlayMode_Diamond));
        FirstChoiceHand.SetActive(isInCityList && !data.IsFinish && level == NewcomersLevel);
        ShowRarityAndTag(level);
        ShowCharacter(level);
    }

    protected override void OnDestroyed() => picture?.Release();

    private void ShowOffer(LevelOffer offer, PuzzleName level, Kit kit)
    {
        var currency = CurrencyOf(offer.Badge, kit);
        // A null sprite means that the badge has no price, so an icon field left unassigned hides
        // the price as well. Hidden price fields keep their old values.
        Price.SetActive(currency != null);
        if (currency != null) (PriceIcon.Sprite, PriceNum.Text) = (currency, Texts.Number(offer.Price));
        AdTitle.SetActive(offer.Badge == LevelBadge.Video);
        SubscriptionIcon.SetActive(offer.Badge == LevelBadge.MonthCard);
        Describe.SetActive(offer.Badge == LevelBadge.ComingSoon);
        LimitedIcon.SetActive(offer.Badge == LevelBadge.LimitedSale);
        Activity.SetActive(offer.Badge == LevelBadge.Activity);
        // Arena tokens are the one badge that can switch on two marks, the price and the tier.
        ArenaIcon.Owner.SetActive(offer.Badge == LevelBadge.ArenaTokens);
        if (offer.Badge == LevelBadge.ArenaTokens) ArenaIcon.SetData(ArenaLevels.TierOf(level));
    }

    /// <summary>
    /// The guarded arm has to precede the plain ArenaTokens arm, which would otherwise take last
    /// season's kits too.
    /// </summary>
    private Sprite? CurrencyOf(LevelBadge badge, Kit kit) => badge switch
    {
        LevelBadge.Coins => CoinIcon,
        LevelBadge.Diamonds => DiamondIcon,
        LevelBadge.Pieces => PiecesIcon,
        LevelBadge.Mileage => MileageIcon,
        LevelBadge.MysteryTokens => MysteryIcon,
        LevelBadge.ArenaTokens when ArenaManager.Instance.IsLastSeasonKit(kit) =>
            IconManager.Instance.GetSpriteByIconId(LastSeasonTokenIcon),
        LevelBadge.ArenaTokens => ArenaSprite,
        _ => null,
    };

    private void ShowRarityAndTag(PuzzleName level)
    {
        RarityIconImg.Sprite = RarityManager.Instance.GetRarityIconSpriteByPuzzleName(level);
        RarityIconImg.Owner.SetActive(RarityIconImg.Sprite != null);
        // Only the first tag is drawn; an empty or null list hides the tag left by an earlier
        // level.
        if (LevelTagManager.Instance.GetLevelTagsByLevelId(level) is [var tag, ..]) LevelTag.SetData(tag);
        else LevelTag.Hide();
    }

    private void ShowCharacter(PuzzleName level)
    {
        var characters = CharacterSublimationManager.Instance;
        RedDot.SetActive(characters.IsRedDotByEveryLevel(level)
            || (level == PuzzleName.Tamberlo && TamberloManager.Instance.IsShowPuzzleRedDot()));
        CharacterBadge.SetActive(characters.IsRedDotByEveryLevelShowLog(level));
        // Reads back the switch set just above, so the text is looked up only for a badge that is
        // on.
        if (CharacterBadge.ActiveSelf)
            CharacterSublimationText.Text =
                Texts.Get(characters.CharacterSublimationData.GetLevelSublimateState(level)
                    ? TextId.CharacterMovedIn
                    : TextId.CharacterMoveIn);
    }
}
