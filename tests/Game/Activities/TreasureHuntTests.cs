/*
 * Plays the treasure hunt as it normally goes: guide, floors, challenge, kit purchase and new day.
 * The constructor only unlocks the feature and starts a round, because some tests prepare the
 * player before the tab opens and others never open it. PassDoor and Reach do the work on the
 * board: the first takes a floor's model and goes on, the second clears a way to a cell of a
 * wanted kind. Both read Hunt.Board for the positions and tap the matching cells.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.TreasureHunt;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

public sealed class TreasureHuntTests : ActivityTest
{
    public TreasureHuntTests() : base(PlayerStage.Rich)
    {
        Unlock(FunctionIdType.TreasureHunt);
        StartRound(ActivityOpenStateType.TreasureHunt);
    }

    private static TreasureHuntManager Hunt => TreasureHuntManager.Instance;

    [Fact]
    public void ThePracticeFloorCostsNothingAndTheRealOneFollows()
    {
        // Marked as not finished so that the practice floor is played. FollowGuides goes on for as
        // long as this guide can still start.
        GuideHelper.Instance.ForceFinishModule(GuideIdType.TreasureHunt, false);
        Open(OverallActivityType.TreasureHunt);
        FollowGuides(() => GuideHelper.Instance.IsCanStartGuide(GuideIdType.TreasureHunt));
        Settle();
        Assert.Equal((30, 51), (Player.GetGoods(GoodsType.Energy), Player.GetGoods(GoodsType.Hammer)));

        // The first touch after the practice costs one energy, 30 to 29, which shows that the real
        // floor is now in play. Cell_2 is the cell at index 1.
        Click("Cell_2");
        Settle();
        Assert.Equal(29, Player.GetGoods(GoodsType.Energy));
        Assert.NotEqual(TreasureHuntGridStatus.CanOpen, Hunt.Board[1]!.state);
    }

    [Fact]
    public void TheKitOfTheEventThatStartedLastIsAmongTheFirstOfTheCatalogue()
    {
        // Rebuilds the catalogue with the running round taken into account, before its first four
        // entries are looked at.
        Player.RefreshThemeData();
        Assert.Contains(Hunt.GetLevelKitId(), Player.ThemeDataDic.Values.Take(4).Select(theme => (int)theme.KitId));
    }

    [Fact]
    public void TheHeadPromisesCoinsWhereThePlayerHasTheModel()
    {
        Open(OverallActivityType.TreasureHunt);
        var head = Game.App.World.FindComponent<TreasureHuntPanel>()!;
        Assert.Equal(Texts.Get(TextId.HuntFindModel), head.PosterText.Text);

        Player.SetUnlockState((PuzzleName)Hunt.Board.Door!.rewardId, true);
        // Draws the head again, since the model was unlocked behind its back.
        head.ShowFloor();
        Assert.Equal(Texts.Get(TextId.HuntFindCoins), head.PosterText.Text);
    }

    [Fact]
    public void HammersAndEyesFlyToTheirButtons()
    {
        Open(OverallActivityType.TreasureHunt);
        EventFlights.Fly([new() { itemId = (int)GoodsType.Hammer, itemNum = 1 }, new() { itemId = (int)GoodsType.Magic, itemNum = 1 }]);
        var (hammer, eye) = (Game.Hand.Sight.Find("HammerParentObj"), Game.Hand.Sight.Find("EyeParentObj"));
        // Follow reports the targets in the order in which they are reached. They are handed over
        // the other way round, so that merely returning its list would not pass.
        Assert.Equal([hammer, eye], FlightTargets.Follow(Game.App, [eye, hammer]));
    }

    [Fact]
    public void TheOpenTabAsksAgainOnEachNewDay()
    {
        Open(OverallActivityType.TreasureHunt);
        // The second day shows that the tab goes on asking after its first reload. NotSame
        // compares references, so equal data in a new object counts as loaded again.
        for (var day = 0; day < 2; day++)
        {
            var known = Hunt.Data;
            SkipTo(TimeManager.Now.Date.AddDays(1).AddHours(1));
            Assert.NotSame(known, Hunt.Data);
        }
    }

    [Fact]
    public void TheAnnouncementPromisesCoinsToOwnersOfTheKit()
    {
        // The whole kit must be owned before the panel is shown, as its text is read right after.
        Player.GetKitLevelList((Kit)Hunt.GetLevelKitId()).ForEach(level => Player.SetUnlockState((PuzzleName)level, true));
        UIManager.Instance.ShowUI(GameState.TreasureHuntPublicPanel, UIGroup.SECOND);
        Settle();
        Assert.Equal(Texts.Get(TextId.HuntFindCoins), Game.App.World.FindComponent<TreasureHuntPublicPanel>()!.PosterText.Text);
    }

    [Fact]
    public void OnTheThirdFloorAChallengeTakesTwoAttemptsAndTheLastDoorEndsTheHunt()
    {
        Open(OverallActivityType.TreasureHunt);
        // Enough for both searches and doors: each call of PassDoor uses up a hammer, and opening
        // cells takes energy.
        Own(GoodsType.Energy, 100);
        Own(GoodsType.Hammer, 10);
        PassDoor();
        PassDoor();
        Assert.Equal(3, Hunt.Floor);

        var rival = Reach(TreasureHuntGridType.ChallengeLevel);
        Click($"Cell_{rival + 1}", "Card1", "btnOKObj");
        new LevelHand(Game.App, Game.Hand).FinishLevel();
        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("ReChallengeBtn"));
        Settle();
        // Kept before the next attempt, because Hunt.Challenge then holds the new score. The panel
        // shows the gain: 900 followed by 1600 would read +700.
        var missed = Hunt.Challenge!.totalScore;
        Click("ReChallengeBtn");
        new LevelHand(Game.App, Game.Hand).FinishLevel();
        Game.App.RunUntil(() => Game.Hand.Sight.CanTouch("OkBtn"));
        Settle();
        Assert.True(missed > 0 && Hunt.Challenge.totalScore > missed);
        var result = Panel<TreasureHuntResultPanel>(GameState.TreasureHuntResultPanel);
        Assert.Equal($"+{Texts.Number(Hunt.Challenge.totalScore - missed)}", result.PuzzleScoreNumText.Text);

        Click("OkBtn");
        // The hunt is back only when the level is gone and the board can be touched again; going
        // by one of the two could tap too early.
        Game.App.RunUntil(() => !IsInLevel && Game.Hand.Sight.CanTouch("HammerParentObj"));
        Settle(2);
        Assert.Equal(TreasureHuntGridStatus.OpenedAndFinished, Hunt.Board[rival]!.state);
        // There is no fourth floor, so this door finishes the hunt. The shop must still open
        // afterwards.
        PassDoor();
        Assert.True(Hunt.IsFinished());
        Click("ShopBtn");
        Assert.True(Ui.IsOpenPanel(GameState.TreasureHuntStorePanel));
    }

    [Fact]
    public void WhoLeavesTheChoiceOfCharactersNoLongerSkipsTheBuilding()
    {
        var challenge = new TreasureHuntChallengeLevelData
        {
            levelId = (int)PuzzleName.Windmill,
            goalScore = 1500,
            levelScore = 3000,
            characterMainProperty = 1,
        };
        Ui.ShowUIWithInputData(GameState.THCharacterChoicePanel, UIGroup.SECOND, challenge);
        // Set while the choice is open, because leaving by Back has to clear it. Otherwise the
        // next level would be built automatically without having been asked for.
        SecondWorldManager.Instance.IsAutoOperate = true;
        Game.Hand.Key(Key.Back);
        Assert.Equal((false, false), (Ui.IsOpenPanel(GameState.THCharacterChoicePanel), SecondWorldManager.Instance.IsAutoOperate));
    }

    [Fact]
    public void AChallengeShowsTheEnergyThatHasComeBack()
    {
        Open(OverallActivityType.TreasureHunt);
        var rival = Reach(TreasureHuntGridType.ChallengeLevel);
        // The refused touch must not open the choice of characters. Five hours later the same cell
        // is tried again, and the goods shown must agree with the server's after the energy that
        // has come back.
        ClickRefused($"Cell_{rival + 1}");
        Assert.False(Ui.IsOpenPanel(GameState.THCharacterChoicePanel));
        TimeManager.Skip(TimeSpan.FromHours(5));
        Click($"Cell_{rival + 1}");
        Settle();
        GoodsCheck.CompareWithServer(Game.App);
    }

    [Fact]
    public void TheKitOpensTheDoorAndAPackArrivesWithoutTheTab()
    {
        Open(OverallActivityType.TreasureHunt);
        Click("GiftBtnObj", "TreasureHuntBuyGiftPanel/BuyBtn", "ConfirmBtn", "YesBtnObj");
        Settle(2);
        // Buying the kit finishes the door without a hammer and without taking its model by hand,
        // as the model belongs to the kit.
        Assert.Equal(TreasureHuntGridStatus.OpenedAndFinished, Hunt.Board.Door!.state);
        Assert.Equal(Texts.Get(TextId.HuntCaveOpen), Game.App.World.FindComponent<TreasureHuntPanel>()!.PosterText.Text);
        Assert.All(Player.LevelsOf((Kit)Hunt.GetLevelKitId()), level => Assert.True(Player.GetIsUnlocked(level)));
    }

    [Fact]
    public void ARestoredProductOpensItsOwnKitAndNotTheRounds()
    {
        // This product stands for the kit DwarvenMine, not for the round's kit. Success must go by
        // the product, so the hunt itself stays locked.
        Hunt.BuyGiftSuccess(PayMgr.Instance.GetProductIdByProductIdEnum(PayProductEnum.TreasureAllUnLockId_ThemeIzmaylovoMarket));
        Settle();
        Assert.Equal((true, false), (Player.IsAllLevelUnlockedInKit(Kit.DwarvenMine), Hunt.IsUnlockAll()));
    }

    /// <summary>Opens the door by a hammer, takes its model, and goes on where there is another floor.</summary>
    private void PassDoor()
    {
        // Both are read before the first touch, since the last one can change the floor and with
        // it the board. Needs the open tab and one hammer.
        var (door, leadsOn) = ($"Cell_{Hunt.Board.Door!.pos + 1}", Hunt.HasNextFloor);
        Click("HammerParentObj", door);
        Settle(2);
        Click(door);
        Settle(2);
        var won = Game.App.World.FindComponent<CollectionProgressPanel>()!;
        Assert.Equal(LevelNames.Of((PuzzleName)Hunt.Board.Door.rewardId), won.NameText.Text);
        Click("m_cancelBt");
        // The first touch used the hammer and the second took the model; only this third one goes
        // down. On the last floor it is left out.
        if (leadsOn) Click(door);
        Settle(4);
    }

    /// <summary>Opens cells, and removes what is in the way, until one of this kind is open.</summary>
    private int Reach(TreasureHuntGridType type)
    {
        // Each turn looks for the wanted cell before touching another, so one that is already open
        // costs nothing. The limit of 60 turns makes a search without success fail instead of
        // running forever.
        for (var turn = 0; turn < 60; turn++)
        {
            var cells = Hunt.Board.Cells;
            // Returns pos, which counts from 0; callers add 1 to get the name of the cell.
            if (cells.FirstOrDefault(cell => cell.type == type && cell.state == TreasureHuntGridStatus.OpenedNotFinish) is { } found)
                return found.pos;

            // Obstacles go first, and a new cell is opened only when none can be cleared. First
            // throws if there is nothing left to open either.
            var next = cells.FirstOrDefault(cell => TreasureHuntBoard.Allows(TreasureHuntUseType.Clear, cell))
                ?? cells.First(cell => TreasureHuntBoard.Allows(TreasureHuntUseType.Open, cell));
            Click($"Cell_{next.pos + 1}");
            Settle(1.5f);
        }

        throw new InvalidOperationException($"No {type} was found.");
    }
}
