using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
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

    /// <summary>Each day's free draws give one model and twice one piece, so that prizes repeat within the week.</summary>
    private const int LuckySeed = 53658;

    private readonly HashSet<string> shownModules = [];
    private readonly TestGame game;
    private readonly HashSet<Enum> met = [];
    private readonly ITestOutputHelper output;
    private readonly Traveller traveller;
    private readonly CityTour tour;
    private readonly Errands errands;

    public JourneyTests(ITestOutputHelper output)
    {
        this.output = output;
        game = new TestGame(Prepare, consent: null, LuckySeed);
        traveller = new Traveller(game);
        tour = new CityTour(game, traveller);
        errands = new Errands(traveller);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void APlayerWhoNeverPaysOpensSixCitiesInAWeek()
    {
        LearnInBrenvale();
        DiscoverKitsAndGachasInKyoto();
        SpendADayIn(City.Jeju, meeting: [Guide.Mystery1, Guide.Mystery2, Guide.CivilizationTree, Guide.ArenaEntrance,
            Function.AutoPuzzle, Function.Arena, Function.Fortune, Function.SecondWorld, Guide.SecondWorldOpen, Function.TravelDiary]);
        SpendADayIn(City.London, meeting: [Guide.CharacterUpStar, Function.Combos, Function.PetHome]);
        SpendADayIn(City.Swiss, meeting: [Guide.CorePlayAutoPuzzle, Guide.PetHome, Function.CharacterLottery, Function.WorkShop,
            Function.PetHomeBattle]);
        SpendADayIn(City.Agra, meeting: [Function.LimitedCollect, Function.GraffitiChamber, Function.Adventure, Function.TreasureHunt]);
        JoinTheActivities();

        Assert.Equal(City.Beijing, FirstWorldLocks.Next);
        Assert.Equal("", Milestones.Names(Milestones.All.Except(met)));
        Assert.Empty(Milestones.ModulesWithoutRow.Except(shownModules));
        CheckThatHomeDoesNotNag();
    }

    private void Prepare(App app)
    {
        app.Get<LocalServer>().Start();
        app.Each(FramePhase.End, () =>
        {
            if (Milestones.ShownModule is { } module) shownModules.Add(module);
        });
    }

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
            Guide.CorePlayBestTime, Guide.CharacterGet, Guide.PageBack1, Function.PersonalSetting, Function.DailyTask,
            Function.Achievement, Function.Shop, Function.HeadAndFrame, Function.Character, Function.DailyGacha, Function.Kit,
            Function.OneYealGift, Function.Mystery1, Function.Mystery2);
    }

    private void DiscoverKitsAndGachasInKyoto()
    {
        tour.BuildRamenShopIntoItsKit();
        tour.BuildAfterAHint(City.Kyoto);
        tour.BuildFreeLevels(City.Kyoto);
        tour.BuildForCoins(City.Kyoto, PuzzleName.Japan1);
        errands.LookAtKitsAndExplore();
        errands.LookAtInvitations();
        errands.DrawTenDaily();
        errands.MakeAWish();
        tour.BuildForTheStairEvent();
        errands.SolveAPhotoOfTheAlbum();
        EndTheDay(
            Guide.Kit2Get, Guide.SwitchGroup, Guide.KitGet, Guide.KitBackPath, Guide.CharacterUp2, Guide.DailyGacha, Guide.LastPlay,
            Guide.ClimbTower, Function.Invite, Function.Explore, Function.CivilizationTree, Function.Gacha, Function.ClimbTower);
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

    /// <summary>The limited collection pauses on this Sunday, and starts its next round on Monday, when a drawn piece is surplus.</summary>
    private void JoinTheActivities()
    {
        errands.DrawForFreeInBothGachas();
        errands.LearnActivity(OverallActivityType.CharacterLottery, Guide.CharacterLottery);
        EndTheDay(Guide.CharacterLottery);
        errands.DrawForFreeInBothGachas();
        errands.LearnActivity(OverallActivityType.LimitedCollect, Guide.LimitedCollect);
        EndTheDay(Guide.LimitedCollect, Guide.GachaKnowledge, Guide.GachaStarRoad);
    }

    /// <summary>Collects the day's rewards, checks what was new today, and starts the game again the next day.</summary>
    private void EndTheDay(params Enum[] newToday)
    {
        errands.ClaimTasks();
        errands.ClaimAchievements();
        traveller.SettleOn(GameState.MyWorld);
        GoodsCheck.CompareWithServer(game.App);

        Assert.Equal(Milestones.Names(newToday), Milestones.Names(Milestones.Reached.Except(met)));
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
