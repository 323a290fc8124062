/*
 * Tests the panels around pets and their places by feeding them home data that each test builds
 * itself. HomeWith and Found make the data, Home.Adopt puts it in place directly, and Answer
 * returns it as the server's reply to one path while its proxy lives. A typical test adopts a
 * home, opens a panel, runs the game, clicks inside an Answer block and then checks panels, goods
 * or pet data. The game, its managers and the UI are shared by all helpers, so the order of these
 * steps matters.
 */
using System.Net;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>The screens of the pets at home, with made-up replies.</summary>
public sealed class PetIslandTests : IDisposable
{
    private const int Hamster = (int)PetEnum.CangShu;

    /// <summary>
    /// xUnit creates the class anew for each test, so each one has a game of its own, which Dispose
    /// ends.
    /// </summary>
    private readonly TestGame game = new(PlayerStage.Rich);

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static PetData Pet => PetDataManager.Instance.GetPetDataByPetId(PetEnum.CangShu)!;

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void APetIsInvitedToTheTappedPlaceAndAllListsShowIt()
    {
        Home.Adopt(HomeWith(0));
        // The input 0 means that no place has been chosen yet, which is what the checks of PointId
        // below rely on.
        Ui.ShowUIWithInputData(GameState.PetChoicePanel, UIGroup.FIRST, 0);
        Run();
        // With a free pet and a free place the panel opens together with a question, which would
        // cover the buttons.
        Click("CommonDialog/CancelBtnObj");
        Click("PetChoicePanel/HomeTokens");
        Assert.False(Ui.IsOpenPanel(GameState.PetTokenDetailsPanel)); // It would offer the same places over these.

        var flag = new SceneObject("Flag").Add<ColliderEvent>();
        (ColliderEventEnum Thing, int Place)[] taps =
            [(ColliderEventEnum.BuildFlag, 1), (ColliderEventEnum.PetFlag, 2), (ColliderEventEnum.PetFlag, 1)];
        // The check comes before each tap and so judges the one before it. A build flag with 1 is
        // ignored, and so is a pet flag with 2, as this home has just place 1. The last tap
        // chooses place 1, which the invitation then confirms.
        foreach (var (thing, place) in taps)
        {
            Assert.Equal(0, game.App.World.FindComponent<PetPicker>()!.PointId);
            (flag.EventEnum, flag.EventParam) = (thing, place);
            Home.ThingTapped.Raise(flag);
        }

        using (Answer("updatePetState", HomeWith(Hamster, type: PetHomeUpdatePetStateReq.Invite))) Click("PetItem/inviteBtn");
        Assert.Equal(1, Pet.PositionId);
        Ui.ShowUI(GameState.PetListPanel);
        Run();
        Assert.True(game.App.World.FindComponent<PetListItem>()!.RestBtn.IsActive);
    }

    [Fact]
    public void CollectedTokensAreCountedAndARefusalKeepsThePanel()
    {
        Home.Adopt(HomeWith(Hamster, waiting: 300));
        Ui.ShowUI(GameState.PetTokenDetailsPanel, UIGroup.SECOND);
        Run();
        // The reply arrives but its code makes it a refusal. The panel has to stay, so that the
        // same button can be tried again below.
        using (Answer("homeTokenReceive", HomeWith(Hamster), code: 7)) Click("ReceiveBtn");
        Click("CommonDialog/YesBtnObj");
        Assert.True(Ui.IsOpenPanel(GameState.PetTokenDetailsPanel));

        using (Answer("homeTokenReceive", HomeWith(Hamster, tokens: 300))) Click("ReceiveBtn");
        Assert.False(Ui.IsOpenPanel(GameState.PetTokenDetailsPanel));
        // The total comes from the reply, whose homeToken is 300; the home before it had 0 with
        // 300 waiting.
        Assert.Equal(300, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
    }

    [Fact]
    public void APetThatLeavesItsPlaceCanTakeTheOneThatWasChosenBefore()
    {
        var (before, after) = (HomeWith(Hamster), HomeWith(0, type: PetHomeUpdatePetStateReq.SendAway));
        // The second place is added to both homes, because the reply describes the whole home and
        // would otherwise be one without it.
        foreach (var home in new[] { before, after }) home.petPointList.Add(new() { id = 2, state = 1, timeLimit = 8 });
        Home.Adopt(before);
        Ui.ShowUI(GameState.PetTokenDetailsPanel, UIGroup.SECOND);
        Run();
        // Place 1 is taken and offers no invitation, so this button belongs to place 2, which the
        // picker has to remember while the pet is sent away from place 1.
        Click("PetTokenDetailsPanel/InviteBtn");
        using (Answer("updatePetState", after)) Click("PetTokenDetailsPanel/CancelBtn");
        var picker = game.App.World.FindComponent<PetPicker>()!;
        Assert.Equal(2, picker.PointId);
        Assert.True(picker.Find(PetEnum.CangShu)!.InviteBtn.IsActive);
    }

    /// <param name="searched">The minutes for which a pet has searched the first place today; -1 after it was emptied.</param>
    [Theory]
    [InlineData(-1)]
    [InlineData(480)]
    public void APetIsInvitedToWhereItStillFindsSomethingToday(int searched)
    {
        var home = HomeWith(0);
        // Both values rule out the first place although nobody lives there: 480 minutes use up its
        // limit of 8 hours, and -1 marks it as emptied. The second place has not been searched and
        // must be chosen.
        home.petPointList[0].rewardTime = searched;
        home.petPointList.Add(new() { id = 2, state = 1, timeLimit = 8 });
        Home.Adopt(home);
        Assert.Equal(2, Home.GetFreePoint()!.id);
    }

    [Fact]
    public void APetThatMovesToAnEmptiedPlaceSearchesTomorrow()
    {
        var (before, after) = (HomeWith(0), HomeWith(Hamster, type: PetHomeUpdatePetStateReq.Invite));
        // The one place of this home is free but emptied for today, before the invitation as well
        // as after it.
        foreach (var home in new[] { before, after }) home.petPointList[0].rewardTime = -1;
        Home.Adopt(before);
        Ui.ShowUI(GameState.PetListPanel);
        Run();
        var rows = game.App.World.FindComponent<PetListPanel>()!.Content.GetAllBelow<PetListItem>();
        // A dot would promise a find today, so no row may show one.
        Assert.All(rows, row => Assert.False(row.InviteDot.ActiveSelf));
        using (Answer("updatePetState", after)) Click("CangShu/InviteBtn");
        var words = Ui.GetObjByGameState(GameState.CommonDialog)!.GetAllBelow<Text>().Select(text => text.Text);
        Assert.Contains(Texts.Get(TextId.PetSearchesTomorrow), words);
    }

    /// <param name="pet">Who lives at the first place; 0 while the pet is free.</param>
    /// <param name="searched">The minutes for which the second place, which is free, has been searched today.</param>
    /// <param name="isForList">The player has come for the list of pets, which opens by itself.</param>
    [Theory]
    [InlineData(0, 0, false, true)]
    [InlineData(Hamster, 0, false, false)]
    [InlineData(0, 480, false, false)]
    [InlineData(0, 0, true, false)]
    public void APlayerIsAskedToInviteAPetOnlyWhenBothAPetAndAPlaceAreFree(int pet, int searched, bool isForList, bool isAsked)
    {
        // Set before the panel opens, since the question comes up, or doesn't, on opening.
        if (isForList) Home.JumpToScene = HomeJumpToScene.AllPet;
        var home = HomeWith(pet);
        // The first place is used up in all cases, so whether a place is free depends on the
        // second one alone. With pet 0 and searched 0 both are free and the question comes; a
        // housed pet, 480 minutes at the second place or the wish for the list each prevent it.
        home.petPointList[0].rewardTime = 480;
        home.petPointList.Add(new() { id = 2, state = 1, rewardTime = searched, timeLimit = 8 });
        Home.Adopt(home);
        Ui.ShowUIWithInputData(GameState.PetChoicePanel, UIGroup.FIRST, 0);
        Run();
        Assert.Equal(isAsked, Ui.IsOpenPanel(GameState.CommonDialog));
    }

    [Fact]
    public void TheListOfFurnitureLeadsToThePlansUntilASecondRowBegins()
    {
        Ui.ShowUI(GameState.AllBuildsPanel);
        Run();
        var panel = game.App.World.FindComponent<AllBuildsPanel>()!;
        // Up to three pieces leave the hint to the plans in view, and the fourth hides it. The
        // note about an empty island belongs to zero pieces alone.
        foreach (var (made, isEmpty, leadsToPlans) in new[] { (0, true, true), (1, false, true), (3, false, true), (4, false, false) })
        {
            var home = HomeWith(0);
            home.furnitureStateDateList = [.. Home.Furniture.Take(made).Select(
                piece => new FurnitureStateDate { id = piece.FurnitureId, state = (int)FurnitureState.Synthesized })];
            // The panel stays open through all rounds, so it has to follow each newly adopted home
            // by itself.
            Home.Adopt(home);
            // The number of pieces stands on both sides, so that a failure tells which round it
            // was.
            Assert.Equal((made, isEmpty, leadsToPlans), (made, panel.EmptyIsland.ActiveSelf, panel.NoBuildObj.ActiveSelf));
        }
    }

    [Fact]
    public void ANewLevelIsCelebratedBeforeAPetIsLedElsewhere()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHomePetPoint, false);
        // This reply makes two things due at once: the level rises from 1 to 2, and place 1 is
        // emptied while place 2 is free, which starts the guide for moving a pet.
        var emptied = HomeWith(Hamster, tokens: 480);
        (emptied.beforeHomeLevel, emptied.homeLevel, emptied.rewardPointList) = (1, 2, [1]);
        emptied.petPointList[0].rewardTime = -1;
        emptied.petPointList.Add(new() { id = 2, state = 1, timeLimit = 8 });
        // The home is fetched while the operator opens, so the reply with the waiting tokens has
        // to be ready before that.
        using (Answer("petHome/queryData", HomeWith(Hamster, waiting: 480)))
        {
            Home.OpenOperator();
            Run();
        }

        using (Answer("homeTokenReceive", emptied)) Click("ReceiveTokenBtn");
        game.App.RunUntil(() => Ui.IsOpenPanel(GameState.PetHomeUpLevelPanel), seconds: 3);
        // The guide has to wait until the panel for the new level is closed; otherwise it would
        // lie over the celebration.
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
        Click("PetHomeUpLevelPanel/Shade");
        Assert.True(Ui.IsOpenPanel(GameState.GuideForcePanel));
    }

    [Fact]
    public void FiveTapsTakeOnceWhatAPetHasFoundAndAfterAFailureOneMoreDoes()
    {
        VisitPet(eventState: 1);
        // The taps are enough for a request, but it is refused. What has been tapped so far must
        // not be lost by that.
        using (Answer("eventReward", HomeWith(Hamster, eventState: 1), code: 7))
        {
            TapPet();
            Click("CommonDialog/CancelBtnObj");
        }

        using (Answer("eventReward", Found(tokens: 60)))
        {
            // A single tap is enough now, because the earlier ones still count.
            Click("PetInteractivePanel/Background");
            // Found names the 60 both as the new total and as the reward. Exactly 60 shows that
            // they are not added up to 120.
            Assert.Equal(60, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
        }

        Run(2);
        Assert.False(Ui.IsOpenPanel(GameState.PetInteractivePanel));
    }

    [Fact]
    public void APetThatHasFoundNothingGivesNothing()
    {
        VisitPet(eventState: 0);
        // The reply would bring 60 tokens if the taps led to a request, so 0 below shows that
        // nothing was taken.
        using (Answer("eventReward", Found(tokens: 60))) TapPet();
        Assert.Equal(0, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
    }

    [Fact]
    public void PlayersAreShownToTapAPetUntilTheyHaveTakenSomething()
    {
        Assert.True(VisitPet(eventState: 1).GuideObj.ActiveSelf);
        using (Answer("eventReward", Found(tokens: 60))) TapPet();
        // Gives the panel time to close by itself before the pet is visited again.
        Run(2);
        Assert.False(VisitPet(eventState: 1).GuideObj.ActiveSelf);
    }

    [Fact]
    public void TheFirstGiftIsGuidedAndThePetJumpsForJoy()
    {
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetGift, false);
        Home.Adopt(HomeWith(Hamster));
        PetShowManager.Instance.ShowPet(PetEnum.CangShu);
        // The pet has to be loaded and the guide has to highlight its target before that can be
        // clicked.
        Run(4);
        using (Answer("sendGift", HomeWith(Hamster, tokens: 20))) Click("myHighLightObj");

        Assert.Equal(20, PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken));
        var pet = game.App.World.FindComponent<PetShowSceneController>()!.PetSlots[0].GetBelow<Animator>()!;
        Assert.Equal("Arder", pet.Current.Name);
        // The jump is played once, and after these seconds the pet has to be back in its resting
        // animation.
        Run(4);
        Assert.Equal("Idle", pet.Current.Name);
        Assert.False(GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetGift));
    }

    [Fact]
    public void EachPlaceSaysWhetherItsPetStillSearches()
    {
        var home = HomeWith(Hamster);
        // Together the places cover four states: one with a searching pet, one whose pet has been
        // emptied for today, one that is open and free, and one without a state, which is not open
        // yet.
        home.petPointList.Add(new() { id = 2, state = 1, petId = (int)PetEnum.KeJi, rewardTime = -1, timeLimit = 8 });
        home.petPointList.Add(new() { id = 3, state = 1, timeLimit = 8 });
        home.petPointList.Add(new() { id = 4, timeLimit = 8 });
        Home.Adopt(home);
        Ui.ShowUI(GameState.PetTokenDetailsPanel, UIGroup.SECOND);
        Run();
        var places = game.App.World.FindComponent<PetTokenDetailsPanel>()!.Owner.GetAllBelow<PetTokenDetailsItem>();
        // Each entry holds the text and whether inviting and cancelling are offered, in the order
        // of the places. The place that is not open offers neither.
        Assert.Equal(
            [
                (Texts.Get(TextId.PetIsAtHome), false, true),
                (Texts.Get(TextId.PetPlaceIsFull), false, true),
                (Texts.Get(TextId.PetIsFree), true, false),
                (Texts.Get(TextId.TaskNotOpenYet), false, false),
            ],
            places.Select(place => (place.StateText.Text, place.InviteBtn.ActiveSelf, place.CancelBtn.ActiveSelf)));
    }

    [Fact]
    public void APopUpThatWasMutedForTodayReturnsTomorrow()
    {
        Home.Adopt(HomeWith(Hamster, eventState: 1));
        Assert.True(PetPopUp.TryShow());
        PetPopUp.MuteToday();
        Assert.False(PetPopUp.TryShow());
        TimeManager.Skip(TimeSpan.FromDays(1));
        // The home is adopted again on the new day, so that there is a find to tell of.
        Home.Adopt(HomeWith(Hamster, eventState: 1));
        Assert.True(PetPopUp.TryShow());
    }

    [Fact]
    public void TheSwitchForVisitorsFlipsBackWhenTheServerRefuses()
    {
        Home.Adopt(HomeWith(Hamster));
        Ui.ShowUI(GameState.PetHomeSettingPanel);
        Run();
        var visitors = game.App.World.FindComponent<PetHomeSettingPanel>()!.FunctionSwitch;
        // The starting position is read instead of assumed, as the test is about the return to it.
        var before = visitors.IsOn;
        using (Answer("setLookHome", HomeWith(Hamster), code: 7))
        {
            game.Hand.Click(visitors.Owner);
            Run();
        }

        Assert.True(Ui.IsOpenPanel(GameState.CommonDialog));
        Assert.Equal(before, visitors.IsOn);
    }

    [Fact]
    public void WhoMovesPetsAllTheTimeIsAskedToSlowDown()
    {
        Home.Adopt(HomeWith(Hamster));
        Ui.ShowUIWithInputData(GameState.PetChoicePanel, UIGroup.FIRST, 1);
        Run();
        var (picker, words) = (game.App.World.FindComponent<PetPicker>()!, Texts.Get(TextId.NotSoFast));
        // Five moves in a row are still accepted; the sixth and the seventh, made in the loop
        // below, bring the warning.
        for (var move = 0; move < 5; move++) picker.Invite(PetEnum.CangShu);
        Assert.NotEqual(words, Toast());
        foreach (var move in new[] { picker.SendAway, picker.Invite })
        {
            move(PetEnum.CangShu);
            Assert.Equal(words, Toast());
            // Removes the toast, so that the next round can't pass by reading the old one.
            Ui.HideUI(GameState.ToastPrefab);
            game.App.Frames(2);
        }

        // Gives null when there is no toast, which also satisfies the check that the warning has
        // not come yet.
        static string? Toast() => Ui.GetObjByGameState(GameState.ToastPrefab).OrNone()?.GetBelow<Text>()!.Text;
    }

    /// <summary>
    /// A home with an unlocked hamster and one open place with the id 1. A pet of 0 leaves that
    /// place free. The type tells which change of a pet a reply reports, and waiting is what lies
    /// at the place, not yet part of homeToken.
    /// </summary>
    private static PetHomeConfigResData HomeWith(int pet, int type = 0, int tokens = 0, int waiting = 0, int eventState = 0) => new()
    {
        type = type,
        petId = pet,
        pos = 1,
        homeToken = tokens,
        maxGiftTimes = 5,
        petList = [new() { petId = Hamster, unlockState = 1, eventState = eventState }],
        petPointList = [new() { id = 1, state = 1, petId = pet, rewardToken = waiting, timeLimit = 8 }],
    };

    private static PetHomeConfigResData Found(int tokens)
    {
        var home = HomeWith(Hamster, tokens: tokens);
        home.rewardItem = new CBagItem { itemId = (int)GoodsType.PetHomeToken, itemNum = tokens };
        return home;
    }

    /// <param name="eventState">1 when the pet has found something.</param>
    private PetInteractivePanel VisitPet(int eventState)
    {
        Home.Adopt(HomeWith(Hamster, eventState: eventState));
        // The input 1 is the id of the place where HomeWith puts the hamster.
        Ui.ShowUIWithInputData(GameState.PetInteractivePanel, UIGroup.FIRST, 1);
        Run();
        return game.App.World.FindComponent<PetInteractivePanel>()!;
    }

    /// <summary>More often than needed.</summary>
    private void TapPet()
    {
        // Uses the hand directly, since Click would let the game run for 0.6 seconds between the
        // taps.
        for (var tap = 0; tap < 7; tap++) game.Hand.Click("PetInteractivePanel/Background");
        Run();
    }

    /// <summary>
    /// Even a refusal has the HTTP status OK; what makes it one is the code inside the message. The
    /// caller has to dispose the proxy to end the replacement.
    /// </summary>
    private LossyProxy Answer(string path, PetHomeConfigResData home, int code = 0) => new(
        game.App, path, status: HttpStatusCode.OK,
        body: JsonSerializer.Serialize(new MessageDataTemplate<PetHomeConfigResData> { code = code, data = home }, WireJson.Options));

    private void Click(string name)
    {
        game.Hand.Click(name);
        Run();
    }

    private void Run(float seconds = 0.6f)
    {
        // Pending work is finished first, then time passes for animations and delays, and what
        // these have started is finished as well.
        game.App.RunUntilIdle();
        game.App.Run(seconds);
        game.App.RunUntilIdle();
    }
}
