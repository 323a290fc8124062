/*
 * Prepares a championship model and starts it. OnStart picks a character, registers it with the
 * second world manager and fills in the level, guards, props and scores. The OK button leads to
 * Enter, at once or after an advertisement, and Enter leads to Play, at once or after a download.
 * Play hands the character and the chosen props to the manager. The level is the manager's current
 * one; without it the panel isn't filled.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Ads;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Before a model: who plays it, what counts, and the props to take along. The best character is chosen by itself.</summary>
public sealed class ChampionshipsStartChallengePanel : Component
{
    private CharacterData? character;

    public RewardPicture LevelPicture = null!;
    public Text LevelName = null!;
    public RewardPicture CharacterImg = null!;
    public SceneObject SsrBgObj = null!;
    public Text CharacterConstellationText = null!;
    public Text CharacterAttriValText = null!;
    public Text StarRoadText = null!;
    public Text StarRoadValText = null!;
    public Text BaseScoreValText = null!;
    public Text FlowerTypeText = null!;
    public Text FlowerScoreText = null!;
    public ChampionshipGuard Guard = null!;
    public TowerPropsItem ChampionshipsPropsItem = null!;

    /// <summary>
    /// The tiles on show; Play reads from them which props are chosen.
    /// </summary>
    private List<TowerPropsItem> Props { get; set; } = [];

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private static PuzzleName Level => (PuzzleName)(Manager.Level?.levelId ?? 0);

    protected override void OnStart()
    {
        this.Listen(AdsMgr.Instance.InterstitialClosed, OnInterstitialClosed);
        if (Manager.Level is not { } level) return;

        // Relies on the order of the list, whose first entry is taken as the best. When nobody
        // fits the terms, an empty list is set up and the id 0 is used from here on.
        character = World.GetCharacterList(Manager.Terms).FirstOrDefault();
        World.SetUpCharacterList(character is null ? [] : [character.Id]);
        LevelPicture.ShowLevel(Level);
        LevelName.Text = LevelNames.Of(Level);
        FlowerTypeText.Text = Texts.Get(TextId.GardenOf, LevelTagManager.Instance.GetLevelTagName(level.tags));
        FlowerScoreText.Text = Texts.Get(TextId.KitCharacterLevel, level.flowerLevel);
        Guard.ShowCopies(Manager.RoleGuardList, (card, guard) => card.Show(guard, OnGuard));
        // Only goods that the server marks with show 1 get a tile.
        Props = ChampionshipsPropsItem.ShowCopies(
            level.buyGoodPriceList.Where(price => price.show == 1), (tile, price) => tile.Show(price));
        ShowCharacter();
    }

    private static void OnGuard(ChampionshipsRoleGuard guard) =>
        UIManager.Instance.ShowUIWithInputData(GameState.ChampionshipsRoleGuardPanel, UIGroup.SECOND, guard);

    private void ShowCharacter()
    {
        var (id, sign) = (character?.Id ?? 0, Manager.Data?.astrologyAddIndex ?? 0);
        // The sign's bonus counts only for a character born under it; for others the panel shows a
        // bonus of 0.
        var isFavoured = character is not null && (int)character.CharacterConstellation == sign;
        // Rounded up, as is the base score: 120.2 is shown as 121.
        CharacterAttriValText.Text = Texts.Number(MathF.Ceiling(World.GetChampionshipsCharacterScore(id)));
        BaseScoreValText.Text = Texts.Number(MathF.Ceiling(SecondWorldPuzzleManager.GetBaseScore()));
        StarRoadText.Text = Texts.Get(TextId.ChampionshipSign, Manager.SignName());
        StarRoadValText.Text = $"+{ChampionshipsManager.Percent(isFavoured ? Manager.Data!.astrologyAdd : 0)}";
        SsrBgObj.SetActive(character is { Rarity: CharacterRarityLevel.SSR });
        // The values above are filled in even without a character; only portrait and name need
        // one.
        if (character is null) return;

        var portrait = CharacterPictures.FullBody(character, character.CharacterLevel);
        CharacterImg.ShowBundle(portrait, portrait);
        var own = CharacterStarRoadManager.Instance.GetCharacterConstellationNameId(id);
        CharacterConstellationText.Text = $"{character.GetName()} ({Texts.Get(own)})";
    }

    private void OnOkBtnClick()
    {
        // True means that an advertisement is on show, and OnInterstitialClosed enters afterwards.
        // False means that none will close, so the level is entered here.
        if (!AdsMgr.Instance.ShowInterstitialAdWithResult(InterstitialScene.ChampionshipEnter)) Enter();
    }

    private void OnInterstitialClosed(InterstitialScene scene)
    {
        // The signal carries the scene of the advertisement, and those of other scenes must not
        // start the level.
        if (scene == InterstitialScene.ChampionshipEnter) Enter();
    }

    private void Enter()
    {
        // A missing level is downloaded first, with Play as the callback.
        if (AssetProvider.IsLevelDownloaded(Level)) Play();
        else AssetProvider.DownloadMultiAsset([.. BundleNames.ToPlay(Level)], Play);
    }

    private void Play()
    {
        // The download may end after the panel is gone; the level must not start then.
        if (this == null) return;

        var model = (int)Level;
        ChampionshipReports.PlayStarted(Manager, model, character?.Id ?? 0);
        Manager.Play(character?.Id ?? 0, Props.Where(prop => prop.IsChosen).Select(prop => prop.Prop));
    }

    /// <summary>
    /// The addition is in percent and Percent takes thousandths, hence the factor: 15 becomes 150
    /// and is shown as 15 percent.
    /// </summary>
    private void OnInfoBtnClick() =>
        HomeUi.Tell(Texts.Get(TextId.GardenAddsToScore, ChampionshipsManager.Percent((Manager.Level?.treeAddition ?? 0) * 10)));

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsStartChallengePanel);
}
