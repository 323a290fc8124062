/*
 * Sets up a game in which a Sky Tower round has started, and offers the steps that tower tests
 * share. A floor can be won in two ways: BuildFloor plays it through the panels and stops at the
 * result, while WinAndLeaveReward only sends the messages of a won floor. LeaveResult has to
 * follow BuildFloor before the tower can be used again. Dates are reached through SkipUntil, which
 * moves the clock a day at a time.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Tower;

/// <summary>A rich player who knows the towers, during a round of the Sky Tower.</summary>
public abstract class TowerTest : IDisposable
{
    protected TowerTest()
    {
        Towers.SetAutoFinishPropGuideVal(1);
        SkipUntil(() => Towers.GetActivityState() == ActivityOpenStateEnum.Started);
    }

    protected static TowerDataManager Towers => TowerDataManager.Instance;

    /// <summary>
    /// Initialisers run before the body of the constructor, so the game already exists when that
    /// body uses the singletons.
    /// </summary>
    protected TestGame Game { get; } = new(PlayerStage.Rich);

    protected Hand Hand => Game.Hand;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static int Owned(GoodsType goods) => PlayerDataManager.Instance.GetGoods(goods);

    protected void Enter(TowerAttributeValue tower)
    {
        UIManager.Instance.ShowUIWithInputData(GameState.TowerMainPanel, UIGroup.FIRST, tower);
        Game.App.RunUntilIdle();
    }

    protected void WinAndLeaveReward(int floor)
    {
        // Loads the tower first, because NextFloor must name the floor that follows the last one
        // won.
        Towers.LoadTower(Towers.Current);
        Game.App.RunUntilIdle();
        var level = LocalModelManager.Instance.LevelConfig_Level.GetBeanById(Towers.NextFloor!.levelId)!;
        // Reports all pieces of the level as super combos, which wins the floor.
        ReportFloor(floor, new() { upSuperCombo = level.PieceNum });
    }

    /// <summary>Reports a floor of the current tower without playing it.</summary>
    protected void ReportFloor(int floor, TowerReqChallengeLevelResult placements)
    {
        var team = CharacterDataManager.Instance.AllCharacterDatas.FindAll(character => character.IsUnlocked()).Take(3);
        Send(NetMessageId.TOWER_COST_TICKETS, new TowerStartRequest(Towers.Current, floor, 0, []));
        placements.towerTypeId = Towers.Current;
        placements.fightList = [.. team.Select(character => character.Id)];
        Send(NetMessageId.TOWER_CHALLENGE_LEVEL, placements);
    }

    /// <summary>Builds the next floor of the Sky Tower, up to its result.</summary>
    protected void BuildFloor()
    {
        Enter(TowerAttributeValue.Activity);
        Hand.Click("StartBtn");
        StartWithThree();
        new LevelHand(Game.App, Hand).FinishLevel();
    }

    protected void StartWithThree()
    {
        Game.App.RunUntilIdle();
        for (var card = 1; card <= 3; card++) Hand.Click($"Card{card}");
        Hand.Click("btnOKObj");
    }

    protected void TakeReward() => LeaveResult("CoinBtn");

    protected void LeaveResult(string button)
    {
        // Waits for CoinBtn whichever button is wanted, as a sign that the result is ready for
        // clicks.
        Game.App.RunUntil(() => Hand.Sight.CanTouch("CoinBtn"), seconds: 60);
        Game.App.Run(1);
        Hand.Click($"TowerResultPanel/{button}");
        if (button == "AdBtn") Hand.WatchVideo();
        Game.App.RunUntil(() => UIManager.Instance.IsOpenPanel(GameState.TowerMainPanel), seconds: 30);
        Game.App.RunUntilIdle();
        Game.App.Run(1);
    }

    /// <summary>The towers of the six properties take turns by the day.</summary>
    protected void SkipUntilOpen(TowerAttributeValue tower) =>
        SkipUntil(() => Towers.Towers!.attribTowerDataList.Exists(each => each.towerTypeId == tower && each.openState == 1));

    /// <summary>
    /// Checks before it skips, so a state that is due today moves no clock, and one due in three
    /// days skips three times. Days 0 to 6 are tried, then the test fails. The request sent after a
    /// skip is finished by RunUntilIdle in the next turn.
    /// </summary>
    private void SkipUntil(Func<bool> isDue)
    {
        for (var day = 0; day < 7; day++)
        {
            Towers.Load();
            Game.App.RunUntilIdle();
            if (isDue()) return;

            TimeManager.Skip(TimeSpan.FromDays(1));
            OverallActivityManager.Instance.RequestActivityOpenStateData(false);
        }

        Assert.Fail("There was no such day within a week.");
    }

    private void Send(int message, object request)
    {
        NetWorkManager.Instance.Send<object>(message, request, reply => Assert.True(reply.IsOk), SendOptions.Silent);
        // Waits for the reply, so that its assertion runs inside the calling test and the next
        // message finds the new state.
        Game.App.RunUntilIdle();
    }
}
