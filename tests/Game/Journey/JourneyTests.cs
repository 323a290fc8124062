using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Ui;
using Xunit.Abstractions;
using Function = Brenvale.Game.Enums.FunctionIdType;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>A new player's first week, by touches alone and without paying. The clock starts on a fixed Monday.</summary>
public sealed class JourneyTests : IDisposable
{
    private const int MostPopUpsInARow = 4;

    /// <summary>These wait for luck in the gachas: a prize that the player already has, or the character with a pet.</summary>
    private static readonly Guide[] guidesOfChance = [Guide.GachaKnowledge, Guide.GachaStarRoad, Guide.Pet];

    /// <summary>The functions that progress unlocks and that the game has.</summary>
    private static readonly Function[] functions =
    [
        Function.PersonalSetting, Function.DailyTask, Function.Invite, Function.Explore, Function.Gacha, Function.AutoPuzzle,
        Function.CharacterLottery, Function.LimitedCollect,
    ];

    private readonly TestGame game = new(app => app.Get<LocalServer>().Start(), consent: null);
    private readonly HashSet<Enum> met = [];
    private readonly ITestOutputHelper output;
    private readonly Traveller traveller;
    private readonly CityTour tour;
    private readonly Errands errands;

    public JourneyTests(ITestOutputHelper output)
    {
        this.output = output;
        traveller = new Traveller(game);
        tour = new CityTour(game, traveller);
        errands = new Errands(traveller);
    }

    private static GuideHelper Guides => GuideHelper.Instance;

    private static IEnumerable<Guide> OpenGuides =>
        Guides.GetAllGuideDatas().Where(guide => guide.IsOpen).Select(guide => guide.Id).Except(guidesOfChance);

    public void Dispose() => game.Dispose();

    [Fact]
    public void APlayerWhoNeverPaysOpensAllSixCitiesInAWeek()
    {
        LearnInBrenvale();
        DiscoverKitsAndGachasInKyoto();
        SpendADayIn(City.Jeju, meeting: [Function.AutoPuzzle]);
        SpendADayIn(City.London, meeting: [Guide.CharacterUpStar]);
        SpendADayIn(City.Swiss, meeting: [Guide.CorePlayAutoPuzzle, Function.CharacterLottery]);
        SpendADayIn(City.Paris, meeting: [Function.LimitedCollect]);
        JoinTheActivities();

        Assert.Equal(City.None, FirstWorldLocks.Next);
        Assert.All(OpenGuides, guide => Assert.Contains(guide, met));
        CheckThatHomeDoesNotNag();
    }

    private static string Names(IEnumerable<Enum> things) =>
        string.Join(", ", things.Select(thing => $"{(thing is Guide ? "guide" : "function")} {thing}").Order(StringComparer.Ordinal));

    private void LearnInBrenvale()
    {
        traveller.Tap("AgreeBtn");
        tour.FinishLevel();
        tour.BuildCottageWithGestures();
        tour.BuildFreeLevels(City.Brenvale3D);
        Assert.True(CharactorDataManager.Instance.CharactorIsUnlocked((int)CharacterEnum.LILI));
        errands.EmptyMailbox();
        EndTheDay(
            Guide.CorePlayPuzzle, Guide.CorePlayTip, Guide.CorePlayScale, Guide.CorePlayMap, Guide.PersonalSetting,
            Guide.CorePlayBestTime, Guide.CharacterGet, Function.PersonalSetting, Function.DailyTask);
    }

    private void DiscoverKitsAndGachasInKyoto()
    {
        tour.BuildRamenShopIntoItsKit();
        tour.BuildFreeLevels(City.Kyoto);
        tour.BuildForCoins(City.Kyoto, PuzzleName.Japan1);
        errands.LookAtKitsAndExplore();
        errands.LookAtInvitations();
        errands.DrawTenDaily();
        errands.MakeAWish();
        EndTheDay(
            Guide.Kit2Get, Guide.SwitchGroup, Guide.KitGet, Guide.CharacterUp2, Guide.DailyGacha, Guide.LastPlay,
            Function.Invite, Function.Explore, Function.Gacha);
    }

    private void SpendADayIn(City city, Enum[] meeting)
    {
        errands.DrawForFreeInBothGachas();

        // A new player's photos are enough for the first flight.
        if (city != City.Jeju) tour.BuyPhotosFor(city);
        tour.FlyTo(city);
        tour.BuildFreeLevels(city);
        tour.BuildForVideo(city);
        EndTheDay(meeting);
    }

    /// <summary>The limited collection pauses on this Sunday, and starts its next round on Monday.</summary>
    private void JoinTheActivities()
    {
        errands.LearnActivity(OverallActivityType.CharacterLottery, Guide.CharacterLottery);
        EndTheDay(Guide.CharacterLottery);
        errands.LearnActivity(OverallActivityType.LimitedCollect, Guide.LimitedCollect);
        EndTheDay(Guide.LimitedCollect);
    }

    /// <summary>Collects the day's rewards, checks what was new today, and starts the game again the next day.</summary>
    private void EndTheDay(params Enum[] newToday)
    {
        errands.ClaimTasks();
        errands.ClaimAchievements();
        traveller.SettleOn(GameState.MyWorld);
        GoodsCheck.CompareWithServer(game.App);

        var known = OpenGuides.Where(guide => Guides.IsGuideFinished(guide)).Cast<Enum>()
            .Concat(functions.Where(Guides.GetIsFunctionUnlock).Cast<Enum>());
        Assert.Equal(Names(newToday), Names(known.Except(met)));
        met.UnionWith(newToday);

        traveller.Diary.NoteRestart();
        game.Restart(TimeSpan.FromDays(1));
        traveller.SettleOn(GameState.MyWorld);
        GoodsCheck.CompareWithServer(game.App);
    }

    private void CheckThatHomeDoesNotNag()
    {
        var returns = traveller.Diary.Returns;
        output.WriteLine($"{returns.Count(popUps => popUps.Count == 0)} of {returns.Count} returns home had no pop-up. The others:");
        foreach (var popUps in returns.Where(popUps => popUps.Count > 0)) output.WriteLine(string.Join(", ", popUps));
        Assert.All(returns, popUps => Assert.True(popUps.Count <= MostPopUpsInARow, $"In a row: {string.Join(", ", popUps)}"));
    }
}
