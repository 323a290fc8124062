/*
 * Plays one new player through six cities, a day in each, and then through two days of activities.
 * Every day's method ends with EndTheDay, which claims rewards, compares the milestones reached
 * with the listed ones and restarts the game a day later. The days build on each other's coins,
 * photos and unlocked functions, so their order is fixed. The last checks look back over the whole
 * journey.
 */
using Brenvale.Desktop;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Xunit.Abstractions;
using Function = Brenvale.Game.Enums.FunctionIdType;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>A new player's first week, by touches alone and without paying. The clock starts on a fixed Monday.</summary>
public sealed class JourneyTests : JourneyTest
{
    /// <summary>Each day's free draws give one model and twice one piece, so that prizes repeat within the week.</summary>
    private const int LuckySeed = 53658;

    /// <summary>
    /// The callback runs before every start, so the server and the watcher of guides are set up
    /// again after each restart that EndTheDay makes.
    /// </summary>
    public JourneyTests(ITestOutputHelper output) : base(output, watchGuides => new TestGame(app =>
    {
        app.Get<LocalServer>().Start();
        watchGuides(app);
    }, consent: null, LuckySeed))
    {
    }

    [Fact]
    public void APlayerWhoNeverPaysOpensSixCitiesInAWeek()
    {
        LearnInBrenvale();
        DiscoverKitsAndGachasInKyoto();
        // The list has to be exact: a milestone that comes a day early or late fails the day on
        // which it is missing or unexpected.
        SpendADayIn(City.Jeju, meeting: [Guide.CivilizationTree, Guide.SecondWorldOpen, Function.AutoPuzzle, Function.Arena,
            Function.Fortune, Function.SecondWorld, Function.TravelDiary]);
        SpendADayIn(City.London, meeting: [Guide.Mystery1, Guide.Mystery2, Guide.ArenaEntrance, Function.Combos, Function.PetHome]);
        SpendADayIn(City.Swiss, meeting: [Guide.CorePlayAutoPuzzle, Function.CharacterLottery, Function.WorkShop, Function.PetHomeBattle]);
        SpendADayIn(City.Agra, meeting: [Guide.CharacterUpStar, Function.LimitedCollect, Function.GraffitiChamber, Function.Adventure,
            Function.TreasureHunt]);
        JoinTheActivities();

        // Beijing as the next lock shows that the six cities before it are open and that no
        // seventh is.
        Assert.Equal(City.Beijing, FirstWorldLocks.Next);
        // Whatever is neither met nor set aside in Milestones.Later is named in the failure.
        Assert.Equal("", Milestones.Names(Milestones.All.Except(Milestones.Later).Except(Met)));
        // Guides without a milestone row escape the daily comparison, so it is checked that they
        // were on the screen at some time.
        Assert.Empty(Milestones.ModulesWithoutRow.Except(ShownModules));
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }

    private void LearnInBrenvale()
    {
        // A fresh player has to agree before anything else can be touched, so this tap comes
        // before the first level.
        Traveller.Tap("AgreeBtn");
        Tour.FinishLevel();
        Tour.BuildCottageWithGestures();
        Tour.BuildFreeLevels(City.Brenvale3D);
        Assert.True(CharacterDataManager.Instance.CharacterIsUnlocked((int)CharacterEnum.LILI));
        Errands.EmptyMailbox();
        EndTheDay(
            Guide.CorePlayPuzzle, Guide.CorePlayTip, Guide.CorePlayScale, Guide.CorePlayMap, Guide.PersonalSetting,
            Guide.CorePlayBestTime, Guide.CharacterGet, Guide.PageBack1, Function.PersonalSetting, Function.DailyTask,
            Function.Achievement, Function.Shop, Function.HeadAndFrame, Function.Character, Function.DailyGacha, Function.Kit,
            Function.OneYealGift, Function.Mystery1, Function.Mystery2);
    }

    private void DiscoverKitsAndGachasInKyoto()
    {
        Tour.BuildRamenShopIntoItsKit();
        Tour.BuildAfterAHint(City.Kyoto);
        Tour.BuildFreeLevels(City.Kyoto);
        Tour.BuildForCoins(City.Kyoto, PuzzleName.Japan1);
        Errands.LookAtKitsAndExplore();
        Errands.LookAtInvitations();
        Errands.DrawTenDaily();
        Errands.MakeAWish();
        // Comes before the album, whose jigsaw belongs to the same activity that the day's list
        // expects as ClimbTower.
        Tour.BuildForTheStairEvent();
        Errands.SolveAPhotoOfTheAlbum();
        EndTheDay(
            Guide.Kit2Get, Guide.SwitchGroup, Guide.KitGet, Guide.KitBackPath, Guide.CharacterUp2, Guide.DailyGacha, Guide.LastPlay,
            Guide.ClimbTower, Function.Invite, Function.Explore, Function.CivilizationTree, Function.Gacha, Function.ClimbTower);
    }

    private void SpendADayIn(City city, Enum[] meeting)
    {
        // The draws come first each day and use up random numbers, so leaving them out or moving
        // them can change the prizes that LuckySeed was chosen for.
        Errands.DrawForFreeInBothGachas();

        // A new player's photos are enough for the first flight.
        if (city != City.Jeju) Tour.BuyPhotosFor(city);
        // The flight needs enough photos, so they are bought before it, and the city's levels can
        // be built only after it.
        Tour.FlyTo(city);
        Tour.BuildFreeLevels(city);
        Tour.BuildForVideo(city);
        EndTheDay(meeting);
    }

    /// <summary>The limited collection pauses on this Sunday, and starts its next round on Monday, when a drawn piece is surplus.</summary>
    private void JoinTheActivities()
    {
        Errands.DrawForFreeInBothGachas();
        Errands.LearnActivity(OverallActivityType.CharacterLottery, Guide.CharacterLottery);
        // Six days lie behind the player, so the clock that began on a Monday shows Sunday until
        // this call; the rest of the method plays on the eighth day, a Monday.
        EndTheDay(Guide.CharacterLottery, Guide.PetHome, Guide.TreasureHunt);
        Errands.DrawForFreeInBothGachas();
        Errands.LearnActivity(OverallActivityType.LimitedCollect, Guide.LimitedCollect);
        EndTheDay(Guide.LimitedCollect, Guide.GachaKnowledge, Guide.GachaStarRoad);
    }
}
