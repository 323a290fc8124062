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

    public Image backdrop = null!;
    public Image titleimg = null!;
    public Text levelName = null!;
    public Text piecesNum = null!;
    public Image rarityIconImg = null!;
    public TagController levelTag = null!;
    public SceneObject special = null!;
    public SceneObject characterBadge = null!;
    public Text characterSublimationText = null!;
    public SceneObject price = null!;
    public Image priceIcon = null!;
    public Text priceNum = null!;
    public SceneObject adTitle = null!;
    public SceneObject activity = null!;
    public SceneObject Describe = null!;
    public SceneObject limitedIcon = null!;
    public SceneObject subscriptionIcon = null!;
    public SceneObject inProgress = null!;
    public ArenaTierController areanIcon = null!;
    public SceneObject TheLockImage = null!;
    public SceneObject postmark = null!;
    public SceneObject cityCondition = null!;
    public SceneObject redDot = null!;

    /// <summary>Points at the first level and then at the second, whose grey card might be taken for locked.</summary>
    public SceneObject firstChoiceHand = null!;

    public Sprite? planPaper;
    public Sprite? daylight;
    public Sprite? neutralPicture;
    public Sprite? coinIcon;
    public Sprite? diamondIcon;
    public Sprite? piecesIcon;
    public Sprite? mileageIcon;
    public Sprite? arenaIcon;
    public Sprite? mysteryIcon;

    private BundlePicture? picture;

    private static PuzzleName NewcomersLevel => PlayerDataManager.Instance.GetLevelCompleteCount() switch
    {
        0 => PuzzleName.Windmill,
        1 => PuzzleName.DutchCottage,
        _ => PuzzleName.None,
    };

    public void Show(PuzzleName level, LevelData data, bool isInCityList)
    {
        levelName.Text = LanguageManager.Instance.GetInfoByLevelNameID(data.nameID);
        piecesNum.Text = data.pieceNum.ToString(CultureInfo.InvariantCulture);
        backdrop.Sprite = data.isFinish ? daylight : planPaper;
        postmark.SetActive(data.isFinish);
        cityCondition.SetActive(isInCityList && !data.isFinish && FirstWorldLocks.IsConditionOfNext(level));
        picture ??= new BundlePicture(titleimg, neutralPicture);
        if (AssetProvider.Instance.isInitSuccess) picture.Show(data.isFinish ? BundleNames.Model(level) : BundleNames.Gray(level));

        var offer = LevelOffer.Of(level, data);
        ShowOffer(offer, level, data.kitIndex);
        inProgress.SetActive(offer.Badge == LevelBadge.None && PlayerDataManager.Instance.IsHaveProgress(level));
        TheLockImage.SetActive(offer.IsLocked || FirstWorldLocks.Holds(data));
        special.SetActive(isInCityList && data.Type == (int)LevelType.SmallKit
            && (data.isFinish || data.playMode <= PlayMode.PlayMode_Diamond));
        firstChoiceHand.SetActive(isInCityList && !data.isFinish && level == NewcomersLevel);
        ShowRarityAndTag(level);
        ShowCharacter(level);
    }

    protected override void OnDestroyed() => picture?.Release();

    private void ShowOffer(LevelOffer offer, PuzzleName level, Kit kit)
    {
        var currency = CurrencyOf(offer.Badge, kit);
        price.SetActive(currency != null);
        if (currency != null) (priceIcon.Sprite, priceNum.Text) = (currency, Texts.Number(offer.Price));
        adTitle.SetActive(offer.Badge == LevelBadge.Video);
        subscriptionIcon.SetActive(offer.Badge == LevelBadge.MonthCard);
        Describe.SetActive(offer.Badge == LevelBadge.ComingSoon);
        limitedIcon.SetActive(offer.Badge == LevelBadge.LimitedSale);
        activity.SetActive(offer.Badge == LevelBadge.Activity);
        areanIcon.Owner.SetActive(offer.Badge == LevelBadge.ArenaTokens);
        if (offer.Badge == LevelBadge.ArenaTokens) areanIcon.SetData(ArenaLevels.TierOf(level));
    }

    private Sprite? CurrencyOf(LevelBadge badge, Kit kit) => badge switch
    {
        LevelBadge.Coins => coinIcon,
        LevelBadge.Diamonds => diamondIcon,
        LevelBadge.Pieces => piecesIcon,
        LevelBadge.Mileage => mileageIcon,
        LevelBadge.MysteryTokens => mysteryIcon,
        LevelBadge.ArenaTokens when ArenaManager.Instance.IsLastSeasonKit(kit) =>
            IconManager.Instance.GetSpriteByIconId(LastSeasonTokenIcon),
        LevelBadge.ArenaTokens => arenaIcon,
        _ => null,
    };

    private void ShowRarityAndTag(PuzzleName level)
    {
        rarityIconImg.Sprite = RarityManager.Instance.GetRarityIconSpriteByPuzzleName(level);
        rarityIconImg.Owner.SetActive(rarityIconImg.Sprite != null);
        if (LevelTagManager.Instance.GetLevelTagsByLevelId(level) is [var tag, ..]) levelTag.SetData(tag);
        else levelTag.Hide();
    }

    private void ShowCharacter(PuzzleName level)
    {
        var characters = CharacterSublimationManager.Instance;
        redDot.SetActive(characters.IsRedDotByEveryLevel(level)
            || (level == PuzzleName.Tamberlo && TamberloManager.Instance.IsShowPuzzleRedDot()));
        characterBadge.SetActive(characters.IsRedDotByEveryLevelShowLog(level));
        if (characterBadge.ActiveSelf)
            characterSublimationText.Text =
                Texts.Get(characters.characterSublimationData.GetLevelSublimateState(level)
                    ? TextId.CharacterMovedIn
                    : TextId.CharacterMoveIn);
    }
}
