/*
 * Tests that an empty screen leads back to MyWorld, but not too early and not in a level. The base
 * class supplies the running game, the UI and the clicks. Two tests record the panels that open
 * through PanelOpening, because a MyWorld that appeared briefly would not show in the final state.
 */
using Brenvale.Engine;
using Brenvale.Game.Tests.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ui;

public sealed class ReturnHomeTests : HomeTest
{
    [Theory]
    [InlineData(GameState.StorePanel, "BackBtn")]
    [InlineData(GameState.MessageCenterPanel, "CloseBtn")]
    [InlineData(GameState.LimitedPurchasePopPanel, "CloseBtn")]
    [InlineData(GameState.DailyTaskPanel, "CloseBtn")]
    public void ClosingTheLastPanelLeadsHomeAlsoUnderAToast(GameState panel, string button)
    {
        Ui.HideAllUI();
        Ui.ShowUI(panel);
        Settle();
        Ui.ShowToast("Saved");

        // The path begins with the panel's own object, so a button of the same name elsewhere is
        // not pressed.
        Click($"{Ui.GetObjByGameState(panel)!.Name}/{button}");

        // The toast may still be open and is left out of the comparison.
        Assert.Equal(GameState.MyWorld, Ui.OpenStates.First(state => state != GameState.ToastPrefab));
    }

    [Theory]
    [InlineData(90, false)]
    [InlineData(600, true)]
    public void MyWorldWaitsForALateReplyThatMayOpenTheNextScreen(int latency, bool opens)
    {
        var shown = new List<GameState>();
        UIManager.PanelOpening.Add(shown.Add);
        Game.App.Get<Lockstep>().Latency = latency;

        Ui.HideAllUI();
        // The request is sent while the screen is empty, and its reply opens the store. With a
        // latency of 90 the store comes first; with 600 MyWorld has opened in the meantime.
        NetWorkManager.Instance.Send(
            NetMessageId.DAILY_SYN_GOODS_DATA, new { }, _ => Ui.ShowUI(GameState.StorePanel), SendOptions.Silent);

        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.StorePanel));
        Assert.Equal(opens, shown.Contains(GameState.MyWorld));
    }

    /// <summary>The wait for the next screen must begin anew each time, so this is tried several times.</summary>
    [Fact]
    public void MyWorldDoesNotComeInAShortPauseBetweenTwoScreens()
    {
        const int ShortPause = 12;
        var shown = new List<GameState>();
        UIManager.PanelOpening.Add(shown.Add);
        for (var turn = 0; turn < 3; turn++)
        {
            Ui.HideAllUI();
            Game.App.Frames(ShortPause);
            Ui.ShowUI(GameState.StorePanel);
            Game.App.Frames(2);
            Assert.DoesNotContain(GameState.MyWorld, shown);

            // This time the pause is left to run out, so MyWorld does open. The record is cleared
            // afterwards, or the next turn would find it there.
            Ui.HideAllUI();
            Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.MyWorld));
            Settle();
            shown.Clear();
        }
    }

    [Fact]
    public void AnEmptyScreenInALevelStaysEmpty()
    {
        GameApp.State.ActiveState(StateName.PuzzleLevelState);
        Ui.HideAllUI();

        Settle(2);

        // Nothing may be open at all, not even MyWorld.
        Assert.Empty(Ui.OpenStates);
    }
}
