/*
 * Tests guides in a running game: how steps are shown, completed and remembered, which guide a
 * screen may start, and how hints and kit offers are limited. GuideMgr shows single steps and
 * keeps the state of modules, while GuideHelper decides which whole guide is due. The constructor
 * waits for the home screen, because the sample step points at a button there. Tests usually mark
 * a guide as unfinished, set up levels or visits, and then ask the helper or tap through the
 * steps.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.Assets;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Guides;

public sealed class GuideTests : IDisposable
{
    private const string Module = GuideModuleKeys.ExchangeCharacter;

    private readonly TestGame game = new(PlayerStage.FirstCity);
    /// <summary>
    /// Counts how often a step's callback has run. The test framework makes a new instance for each
    /// test, so it starts at 0.
    /// </summary>
    private int callbacks;

    public GuideTests() => WaitForHome();

    private static GuideMgr Guides => GuideMgr.Instance;

    private static GuideHelper Helper => GuideHelper.Instance;

    private static bool IsShown => UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel);

    /// <summary>
    /// Each access makes a new step and looks up the button again, so a test that moves or hides
    /// the target must keep the step in a local.
    /// </summary>
    private GuideStep Step => new(Module, 0, () => callbacks++) { Target = game.Hand.Sight.Find("mainPageBtn"), Message = "Tap here." };

    public void Dispose() => game.Dispose();

    [Fact]
    public void ExploreOpensAtThirteenLevels()
    {
        // One level below the limit first, to show that the thirteenth is what unlocks the
        // feature.
        Progression.FinishLevels(12);
        Assert.False(Helper.GetIsFunctionUnlock(FunctionIdType.Explore));

        Progression.FinishLevels(13);
        Assert.True(Helper.GetIsFunctionUnlock(FunctionIdType.Explore));
    }

    [Fact]
    public void OnlyTheEndOfAModuleSurvivesARestart()
    {
        // Steps 0 and 3 do not end this module, so they are forgotten on a restart. Step 2 does
        // end it, and after the next restart even step 0 counts as finished and Show returns null.
        Guides.FinishModuleStep(Module, 0);
        Guides.FinishModuleStep(Module, 3);
        Assert.True(Guides.IsModuleFinishStep(Module, 0));
        game.Restart();
        Assert.False(Guides.IsModuleFinishStep(Module, 0));

        Guides.FinishModuleStep(Module, 2);
        game.Restart();
        WaitForHome();
        Assert.True(Guides.IsModuleFinishStep(Module, 0));
        Assert.Null(Guides.Show(GameState.GuideForcePanel, UIGroup.FIRST, Step));
    }

    [Fact]
    public void StepsAfterTheEndStepKeepTheirOwnState()
    {
        var data = new GuideData("Guide_Test", endStep: 3, maxStep: 5);

        // Finishing index 2 also finishes 0 and 1 before it, while 3 and 4, from the end step on,
        // stay open.
        data.FinishStep(2, true);

        Assert.Equal([true, true, true, false, false], Enumerable.Range(0, 5).Select(data.IsFinishStep));
    }

    [Fact]
    public void AForcedStepTakesOnlyATapOnItsTargetAfterTheTyping()
    {
        const string message = "Tap <color=#FF0000>here</color>.";
        Show(Step with { Message = message, TypingInterval = 0.1f });
        // This tap comes while the message is being typed and must not complete the step.
        game.Hand.Click("myHighLightObj");
        // Without its tags the message has 9 characters, which take about 0.9 seconds at 0.1 each,
        // so the typing is over after 1.5. The full text with its tags must then be in place.
        game.App.Run(1.5f);
        Assert.Equal(message, game.App.World.FindComponent<GuideDialog>()!.Msg.Text);
        // The text is complete now, but a tap beside the target still does nothing.
        game.Hand.Click("bgMask");
        Assert.True(IsShown);

        game.Hand.Click("myHighLightObj");

        Assert.Equal((false, 1, true), (IsShown, callbacks, Guides.IsModuleFinishStep(Module, 0)));
    }

    [Fact]
    public void AForcedStepWithoutAHandEndsWithAnyTap()
    {
        Show(Step with { HidesHand = true });
        game.Hand.Click("bgMask");
        Assert.Equal((false, 1), (IsShown, callbacks));
    }

    [Fact]
    public void TheHoleFollowsItsTargetAndALostTargetLocksNothing()
    {
        // Kept in a local so that the target moved and hidden below is the one the panel follows.
        var step = Step;
        Show(step);
        step.Target!.LocalPosition += new Vector3(30, 40, 0);
        game.App.Frames(2);
        var hole = game.Hand.Sight.Find("myHighLightObj").Rect!.ScreenArea;
        Assert.True(Vector2.Distance(step.Target.Rect!.ScreenArea.Centre, hole.Centre) < 1);

        // A forced step normally ignores the mask, but once its target is gone a tap there must
        // end it, or the player could not go on.
        step.Target.SetActive(false);
        game.App.Frames(2);
        game.Hand.Click("bgMask");

        Assert.Equal((false, 1), (IsShown, callbacks));
    }

    [Theory]
    [InlineData(GameState.GuideForcePanel, false)]
    [InlineData(GameState.GuideDelayPanel, true)]
    public void ATimedStepClosesItsOwnPanel(GameState state, bool completes)
    {
        // The callback runs in both cases; only CompletesOnTimeout decides whether the step is
        // also remembered as finished.
        Guides.Show(state, UIGroup.FIRST, Step with { ClosesAfter = 1, CompletesOnTimeout = completes });

        game.App.Run(1.2f);

        Assert.Equal((false, 1, completes), (UIManager.Instance.IsOpenPanel(state), callbacks, Guides.IsModuleFinishStep(Module, 0)));
    }

    [Fact]
    public void AnyClickEndsAnUnforcedStepAndStillReachesItsButton()
    {
        Guides.Show(UIGroup.FIRST, Step with { IsUnforced = true });
        game.App.Frames(3);

        game.Hand.Click("DailyTaskEnter");

        // The step counts as finished although its callback has not run, since the click went to
        // another button than the target.
        Assert.Equal((false, 0, true), (IsShown, callbacks, Guides.IsModuleFinishStep(Module, 0)));
        Assert.True(UIManager.Instance.IsOpenPanel(GameState.DailyTaskPanel));
    }

    /// <summary>
    /// The second text has a tag that is never closed with a bracket, so it must stay as it is,
    /// down to the last character.
    /// </summary>
    [Theory]
    [InlineData("Tap <color=#FF0000>here</color>.", "Tap here.")]
    [InlineData("Tap <color here", "Tap <color here")]
    public void TypingStripsOnlyWholeColourTags(string text, string typed) => Assert.Equal(typed, GuideDialog.TryRemoveColorStr(text));

    [Fact]
    public void TheGroupGuideLeadsThroughItsThreeStepsOnce()
    {
        Helper.ForceFinishModule(GuideIdType.SwitchGroup, false);
        Progression.FinishLevels(13);
        var level = StartLevel();
        level.Wait(0.5f);
        Assert.True(IsShown);

        level.FollowTutorial();

        Assert.True(Helper.IsGuideFinished(GuideIdType.SwitchGroup));
        Assert.Equal(GuideIdType.None, Helper.GetCanShowGuideTypeByScene(GuideAllScene.InLevel));
    }

    [Fact]
    public void OneGuideGreetsAVisitUnlessThePlayerNeedsItToGoOn()
    {
        Progression.FinishLevels(11);
        Helper.ForceFinishModule(GuideIdType.DailyGacha, false);
        Assert.Equal(GuideIdType.DailyGacha, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));

        // A noted greeting holds back DailyGacha for the rest of the visit, but not PageBack1,
        // which the player needs to go on.
        HomeVisit.NoteGreeting();
        Assert.Equal(GuideIdType.None, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));
        Helper.ForceFinishModule(GuideIdType.PageBack1, false);
        Assert.Equal(GuideIdType.PageBack1, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));

        // PageBack1 has to be finished again, or it could be the answer in place of DailyGacha
        // after the new visit begins.
        Helper.ForceFinishModule(GuideIdType.PageBack1, true);
        HomeVisit.Begin();
        Assert.Equal(GuideIdType.DailyGacha, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));
    }

    [Fact]
    public void AGuideIsOfferedOnAHomeScreenOnly()
    {
        Progression.FinishLevels(11);
        Helper.ForceFinishModule(GuideIdType.DailyGacha, false);
        HomeVisit.Begin();
        List<GuideIdType> found = [];
        // The event must fire for the one successful offer only, so the two refused attempts may
        // leave nothing in the list.
        Helper.ForcedGuideFound.Add(found.Add);
        Assert.False(IsOffered(GameState.UnforceGuidePriorityKeyPanel));
        // An open settings panel covers the home screen, and the same offer that is refused now
        // must succeed once it is hidden.
        UIManager.Instance.ShowUI(GameState.Setting);
        Assert.False(IsOffered(GameState.GuidePriorityKeyPanel));
        UIManager.Instance.HideUI(GameState.Setting);
        Assert.True(IsOffered(GameState.GuidePriorityKeyPanel));
        Assert.Equal([GuideIdType.DailyGacha], found);

        static bool IsOffered(GameState kind) => PopupWindowManager.Instance.Offers[kind].TryShow();
    }

    [Fact]
    public void MyWorldStartsOneTourADay()
    {
        Progression.FinishLevels(11);
        Helper.ForceFinishModule(GuideIdType.DailyGacha, false);
        // PageBack1 does not use up the tour of the day, but PetHome does, until a day has been
        // skipped.
        Helper.NoteHomeTour(GuideIdType.PageBack1);
        Assert.Equal(GuideIdType.DailyGacha, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));

        Helper.NoteHomeTour(GuideIdType.PetHome);
        Assert.Equal(GuideIdType.None, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));

        TimeManager.Skip(TimeSpan.FromDays(1));
        Assert.Equal(GuideIdType.DailyGacha, Helper.GetCanShowGuideTypeByScene(GuideAllScene.MyWorldUI));
    }

    [Fact]
    public void TheGuideToPlayingInPairsWaitsForASecondCharacter()
    {
        const int level = 3285;
        var (characters, world) = (CharacterDataManager.Instance, SecondWorldManager.Instance);
        Helper.ForceFinishModule(GuideIdType.SecondWorldLevel2, false);
        Helper.SetCurrentLevelId(level);
        // The list is taken before the loop, because unlocking a character changes what the filter
        // would find.
        foreach (var character in characters.AllCharacterDatas.Where(each => each.IsOpen() && !each.IsUnlocked()).ToList())
        {
            // Checked before each unlocking, so the answer must change exactly when the level has
            // two usable characters.
            Assert.Equal(world.CountUsableCharacters((PuzzleName)level) >= 2, Helper.IsCanStartGuide(GuideIdType.SecondWorldLevel2));
            characters.UnlockCharacterById(character.Id);
        }

        Assert.True(Helper.IsCanStartGuide(GuideIdType.SecondWorldLevel2));
        // The guide belongs to this one level, so the next id must refuse it although there are
        // enough characters.
        Helper.SetCurrentLevelId(level + 1);
        Assert.False(Helper.IsCanStartGuide(GuideIdType.SecondWorldLevel2));
    }

    [Fact]
    public void AGuideIsOverForWhoHasSeenTheSameElsewhere()
    {
        (GuideIdType Guide, Action Do)[] cases =
        [
            (GuideIdType.Mystery1, () => Guides.ForceFinishModule(GuideModuleKeys.MysteryLevel, true)),
            (GuideIdType.Mystery2, () => Guides.ForceFinishModule(GuideModuleKeys.MysteryStar, true)),
            (GuideIdType.ArenaEntrance, () => ArenaKeys.Announced.IsSet = true),
        ];
        // The marks of the other places are cleared first; one left set would make its guide look
        // finished before the test acts.
        foreach (var module in new[] { GuideModuleKeys.MysteryLevel, GuideModuleKeys.MysteryStar, GuideModuleKeys.MysteryAll })
            Guides.ForceFinishModule(module, false);
        (ArenaKeys.Announced.IsSet, ArenaKeys.EntranceGuided.Value) = (false, false);
        Assert.All(cases, each =>
        {
            // The guide's own state is cleared too, so only the action below can finish it.
            Helper.ForceFinishModule(each.Guide, false);
            Assert.False(Helper.IsGuideFinished(each.Guide));
            each.Do();
            Assert.True(Helper.IsGuideFinished(each.Guide));
        });
    }

    [Fact]
    public void EachLevelShowsAHintOnceAndThreeAtTheMost()
    {
        PlayerDataManager.Instance.SetLevelCompleteCount(5);
        Assert.False(LevelHints.CheckTriggerBattleGuide(PuzzleName.Windmill));
        // The second round expects the same hints again, so both the limit of three and the memory
        // of shown hints must start afresh with each level.
        for (var level = 0; level < 2; level++)
        {
            StartLevel();
            // The second 1 is dropped as a repeat and the 4 because three hints have been shown.
            Assert.Equal([1, 2, 3], HintsShown(1, 1, 2, 3, 4));
            game.Hand.Click("CloseBattleBtn");
            game.App.RunUntil(() => !UIManager.Instance.IsOpenPanel(GameState.BattleUI));
        }
    }

    [Theory]
    [InlineData(GuideIdType.PersonalSetting, GameState.puzzleResultPanel)]
    [InlineData(GuideIdType.CorePlayBestTime, GameState.puzzleResultPanel)]
    [InlineData(GuideIdType.LastPlay, GameState.KitCategoryPanel)]
    public void AScreenShowsItsGuideOnAVisibleTarget(GuideIdType guide, GameState screen)
    {
        Progression.FinishLevels(13);
        Helper.ForceFinishModule(guide, false);

        game.Open(screen);
        // Being open is not enough: the lit target must be touchable, so a guide pointing at
        // something covered fails here.
        game.App.RunUntil(() => game.Hand.Sight.CanTouch("myHighLightObj"), seconds: 10);
        new LevelHand(game.App).FollowTutorial();

        Assert.True(Helper.IsGuideFinished(guide));
    }

    [Theory]
    [InlineData(GuideIdType.KitGet, PuzzleName.Japan1)]
    [InlineData(GuideIdType.Kit2Get, PuzzleName.RamenShop)]
    public void TheCityListOffersTheKitOfASmallKitLevelOnce(GuideIdType guide, PuzzleName level)
    {
        var player = PlayerDataManager.Instance;
        Helper.ForceFinishModule(guide, false);
        player.SetFinishStatus(level, true);
        // The list makes its offer for the level played last, so that must be set as well as
        // finished.
        player.SetLastLevel(level);

        game.Open(GameState.MainUI);

        game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.ExchangeKitPanel), seconds: 5);
        Assert.Equal(guide, PuzzleManager.Instance.KitGuideType);

        // Nobody has tapped the offer, so having shown it must be enough for the guide to count as
        // finished after a restart.
        game.Restart();
        WaitForHome();
        Assert.True(Helper.IsGuideFinished(guide));
    }

    private void WaitForHome() => game.App.RunUntil(() => game.Hand.Sight.CanTouch("mainPageBtn"));

    /// <summary>
    /// Asks for the hints in turn and returns those whose callback has run. A refused hint opens no
    /// panel and adds nothing, so the result shows which got through and in what order.
    /// </summary>
    private List<int> HintsShown(params int[] hints)
    {
        var shown = new List<int>();
        foreach (var hint in hints)
        {
            Helper.Hints.ShowBattleGuideInfo(UIGroup.FIRST, hint, () => shown.Add(hint), default, "A hint.");
            game.App.Frames(3);
            if (IsShown) new LevelHand(game.App).FollowTutorial();
        }

        return shown;
    }

    private LevelHand StartLevel()
    {
        // Set before the level starts, as is the end of the stitching guide, so both already hold
        // when its screen opens.
        AssetProvider.Instance.UseSimulatedPath = true;
        OneClickStitchingDataModule.Instance.FinishGuide();
        var level = new LevelHand(game.App);
        level.Start(PuzzleName.KyotoGoldenPavilion, new() { IsReplay = true });
        return level;
    }

    private void Show(GuideStep step)
    {
        Guides.Show(GameState.GuideForcePanel, UIGroup.FIRST, step);
        // The panel needs a few frames before its parts can be found and tapped.
        game.App.Frames(3);
    }
}
