using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Framework;
using Brenvale.Game.Tests.Ui;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ads;

public sealed class WatchVideoTests : IDisposable
{
    private readonly PanelStage stage = new();
    private readonly List<int> results = [];
    private readonly WatchVideoBtn button;

    public WatchVideoTests()
    {
        var page = Resources.Load<SceneObject>("prefab/Gallery/Buttons")!.Copy(stage.Panels.uiCanvasList[0].Owner);
        button = page.GetBelow<WatchVideoBtn>()!;
        (button.RewardType, button.VideoExtendParam, button.CallBack) = (WatchVideoRewardType.COIN_PUZZLE, 7, results.Add);
        stage.App.Run(0.5f);
    }

    private static int Relief => UserDataManager.Instance.GetInt(VideoRelief.CoinPuzzleKey, 0, true);

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, 1, 7)]
    [InlineData(false, 0, 0)]
    public void AVideoAnswersOnceAndOnlyAFailureClearsTheReliefRecord(bool pays, int result, int relief)
    {
        AdsMgr.Instance.VideoOutcome = pays;
        stage.Hand.Click("WatchBtn");
        Assert.Equal(7, Relief);

        stage.App.Run(2);
        Assert.Equal([result], results);
        Assert.Equal(relief, Relief);
        Assert.Empty(stage.Panels.UIStateList);
    }

    [Fact]
    public void WithoutAdsARetryPlaysTheBuiltInFilmWhichPaysAndRestartsTheClocks()
    {
        var states = new List<bool>();
        AdsMgr.Instance.WatchVideoShowState += states.Add;
        AdsMgr.Instance.VideoOutcome = null;
        stage.Hand.Click("WatchBtn");
        stage.App.Run(6);
        Assert.Equal(0, Relief);

        stage.Panels.GetObjByGameState(GameState.CommonDialog)!.Get<CommonDialog>()!.OnClickSureBtnCallBack();
        stage.App.Run(12);
        stage.Hand.Click("ClostBtnObj");
        Assert.Equal([1], results);
        Assert.Equal([false], states);
        Assert.Empty(stage.Panels.UIStateList);
    }

    [Fact]
    public void AButtonThatGoesAwayWhileItWaitsLiftsTheLoadingPanel()
    {
        AdsMgr.Instance.VideoOutcome = null;
        stage.Hand.Click("WatchBtn");
        Assert.True(stage.Panels.IsOpenPanel(GameState.Loading));

        button.Owner.SetActive(false);
        Assert.Empty(stage.Panels.UIStateList);
    }

    [Fact]
    public void TheSuccessOfAnotherKindPaysNothing()
    {
        stage.Hand.Click("WatchBtn");
        AdsMgr.Instance.EnterRewardType = WatchVideoRewardType.TIPS;
        stage.App.Run(2);
        Assert.Empty(results);
        Assert.Empty(stage.Panels.UIStateList);
    }
}
