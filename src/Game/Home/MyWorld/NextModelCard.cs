/*
 * Shows one card with either the next model to build or, when NextLevels has none, the next city.
 * Refresh makes that choice whenever the card is enabled or when player data, level locks, assets
 * or the language change. It stores the result in next, and OnClick acts on that stored value, so
 * a click leads to what the card shows.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Assets;

namespace Brenvale.Game.Home;

/// <summary>Starts the next model of the cities. When none is left, it leads to the next city, which has more.</summary>
public sealed class NextModelCard : Component
{
    // The list first opens where the player left it.
    private const float CityDelay = 0.1f;

    public Image Picture = null!;
    public Text ModelName = null!;
    public Text BuildText = null!;
    public Sprite? Blueprint;

    private BundlePicture? picture;
    private PuzzleName next;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    protected override void OnCreated()
    {
        this.Listen(Player.DataLoaded, Refresh);
        this.Listen(Player.LevelLocksChanged, Refresh);
        this.Listen(AssetProvider.Initialised, Refresh);
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnDestroyed() => picture?.Release();

    private static void ShowNextCity()
    {
        HomeUi.Close(GameState.MyWorld);
        PlayerWorldManager.Instance.HidePlayerWorld();
        // Opens the city only if the main screen did open; the home screen and the landmark are
        // already gone by then.
        HomeUi.Open<MainPanel>(GameState.MainUI).OrNone()?.OpenCityLater(FirstWorldLocks.Next, CityDelay);
    }

    private void Refresh()
    {
        next = NextLevels.Next;
        // Created once, at the first refresh, and reused; OnDestroyed releases it.
        picture ??= new BundlePicture(Picture, Blueprint);
        if (next == PuzzleName.None) ShowCity();
        else ShowModel();
    }

    private void ShowModel()
    {
        ModelName.Text = LevelNames.Of(next);
        BuildText.Text = Texts.Get(Player.IsHaveProgress(next) ? TextId.ContinueLevel : TextId.BuildModel);
        // Before the assets are ready only the texts are set. The Initialised event then refreshes
        // the card and brings the picture.
        if (AssetProvider.Instance.IsInitSuccess) picture!.Show(BundleNames.Gray(next));
    }

    private void ShowCity()
    {
        // The stamp goes into the same Image that the bundle picture uses, so that picture is
        // given up first.
        picture!.Release();
        (Picture.Sprite, Picture.Alpha) = (CityLook.StampOf(FirstWorldLocks.Next), 1);
        ModelName.Text = CityLook.NameOf(FirstWorldLocks.Next);
        BuildText.Text = Texts.Get(TextId.GoThere);
    }

    private void OnClick()
    {
        // A model starts only when entry is possible and its level data exists; otherwise the
        // click does nothing.
        if (next == PuzzleName.None) ShowNextCity();
        else if (LevelEntry.IsPossible && Player.GetLevelDataById(next) is { } data) new LevelEntry(next, data).Enter();
    }
}
