/*
 * Gives the result screen tests their common steps on top of LevelScreenTest: finish a level, come
 * back to it, open the reward page and wait for the way out. Finish plays Model for the first
 * time, while Reopen starts a level that is already finished and therefore expects the result
 * without building.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>A player who finishes a level and looks at its result.</summary>
public abstract class ResultScreenTest : LevelScreenTest
{
    protected const PuzzleName Model = PuzzleName.Christmas;

    protected static int Coins => Player.GetGoods(GoodsType.Coin);

    protected static int Owed => Play.Reward.Coins;

    protected void Finish()
    {
        Open(Model);
        FinishNow();
    }

    protected void FinishNow()
    {
        Panel.OnHandleAutoPuzzle();
        AwaitResult();
    }

    protected void Reopen(PuzzleName level = Model)
    {
        // A level that is still running has to be left before it can be started again.
        if (Play.IsEnterBattle) Leave();
        Play.StartPuzzle(level);
        AwaitResult();
    }

    /// <summary>Gives the coins that the player owns before the reward.</summary>
    protected int OpenRewardPage()
    {
        Finish();
        Hand.Click("ContinueBtn");
        Level.Wait(3);
        return Coins;
    }

    protected void AwaitExit()
    {
        RunUntilResultIs(open: false);
        Level.Wait(2);
        Assert.False(Play.IsEnterBattle);
    }

    protected void ClickWhenShown(string button)
    {
        App.RunUntil(() => Hand.Sight.CanTouch(button));
        Level.Wait(0.5f);
        Hand.Click(button);
    }

    protected void AwaitResult()
    {
        RunUntilResultIs(open: true);
        Level.Wait(2);
    }

    private void RunUntilResultIs(bool open) => App.RunUntil(() =>
    {
        // The condition itself moves the level on by 0.1 seconds at each check, so the panel's
        // animations and timers advance while it is polled.
        Level.Wait(0.1f);
        return UIManager.Instance.IsShown(GameState.puzzleResultPanel) == open;
    });
}
