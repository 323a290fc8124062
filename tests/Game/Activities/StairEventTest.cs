using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Tests.Activities;

/// <summary>Opens the events whose levels are the steps of a stair.</summary>
public abstract class StairEventTest : ActivityTest
{
    protected const PuzzleLevelEnterType Dinosaurs = PuzzleLevelEnterType.FASTFURIOUS;
    protected const PuzzleLevelEnterType Troy = PuzzleLevelEnterType.TROY;
    protected const PuzzleLevelEnterType ChangAn = PuzzleLevelEnterType.FLOURISHCHANGAN;
    protected const PuzzleLevelEnterType Christmas = PuzzleLevelEnterType.UPSTAIR;
    protected const PuzzleLevelEnterType WorldTour = PuzzleLevelEnterType.ClimbTowerAroundWorld;

    /// <summary>Stairs open on the player's second day, and the climb towers among them after some models.</summary>
    protected static void UnlockStairs()
    {
        Player.AfData.Day = 2;
        Player.FirstWorldLevelCompleteCount = 35;
    }

    /// <summary>Goes by the event's icon in the city list. The second day has just begun, so the board itself brings its keys.</summary>
    protected StairActivity Open(PuzzleLevelEnterType route)
    {
        var stairs = TimedActivities.Of(route)!;
        Run(stairs.OpenStateType);
        Player.AfData.Day = 2;
        ClickIcon(route);
        Click("StartBtn");
        Settle(1);
        return stairs;
    }

    protected void ClickIcon(PuzzleLevelEnterType route)
    {
        UIManager.Instance.HideAllUI();
        UIManager.Instance.ShowUI(GameState.MainUI);
        Settle(1);
        Game.App.World.FindComponents<StairEntrance>().First(entrance => entrance.Route == route).OnEnterClick();
        Settle(1);
    }

    protected void SetDiamonds(int count)
    {
        Player.AddGoods(GoodsType.Diamond, count);
        Settle();
        Player.CostGoods(GoodsType.Diamond, Player.GetGoods(GoodsType.Diamond) - count);
        Settle();
    }
}
