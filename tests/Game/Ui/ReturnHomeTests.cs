using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Home;
using Brenvale.Game.Ui;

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

        Click($"{Ui.GetObjByGameState(panel)!.Name}/{button}");

        Assert.Equal(GameState.MyWorld, Ui.UIStateList.First(state => state != GameState.ToastPrefab));
    }

    [Fact]
    public void MyWorldDoesNotFlashWhileALateReplyOpensTheNextScreen()
    {
        var shown = new List<GameState>();
        UIManager.OnGameStateChanged += shown.Add;
        Game.App.Get<Lockstep>().Latency = 90;

        Ui.HideAllUI();
        OtherPlayerDataManager.Instance.JumpToMySelf();

        Game.App.RunUntil(() => Ui.IsOpenPanel(GameState.OtherPlayerWorldPanel));
        Assert.DoesNotContain(GameState.MyWorld, shown);
    }

    [Fact]
    public void AnEmptyScreenInALevelStaysEmpty()
    {
        GameApp.State.ActiveState(StateName.PuzzleLevelState);
        Ui.HideAllUI();

        Settle(2);

        Assert.Empty(Ui.UIStateList);
    }
}
