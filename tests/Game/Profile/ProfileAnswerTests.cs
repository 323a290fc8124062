/*
 * Raises the signals that a server answer or a finished deletion would cause, and reads from the
 * panels what the player is then told. xUnit builds a new instance for each test case, so the
 * stage with its panels is fresh every time and goes with Dispose. A test that needs a panel shows
 * it through stage.Panels first, then raises the manager's event or calls the handler, and looks
 * the result up afterwards. No real server takes part in these steps.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Profile;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

/// <summary>Reports, gift codes and deletions, by what the server and the device answer.</summary>
public sealed class ProfileAnswerTests : IDisposable
{
    private readonly PanelStage stage = new();

    /// <summary>
    /// Looks the dialog up again at each read, so it gives the text of the moment; a dialog has to
    /// have been asked for before.
    /// </summary>
    private string Question => stage.Find<CommonDialog>(GameState.CommonDialog).BodyInfoText.Text;

    public void Dispose() => stage.Dispose();

    /// <param name="minutes">Since the last report; less than none after the clock was set back.</param>
    /// <param name="mustWait">Whether the next one has to wait.</param>
    [Theory]
    [InlineData(9, true)]
    [InlineData(10, false)]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void TenMinutesLieBetweenTwoReports(int minutes, bool mustWait)
    {
        // Writes the time of the last report directly instead of sending one. With -1 it lies a
        // minute ahead of now, and such a time must not block the player.
        UserDataManager.Instance.SetDataTime("lastReportPlayerTimeKey", TimeManager.Now.AddMinutes(-minutes), KeyStore.Account);
        PlayerReports.Ask("4", ReportType.ArenaRank);
        // Ten minutes exactly are enough: at 9 the dialog holds some other text, at 10 it holds
        // the question.
        Assert.Equal(!mustWait, Question == Texts.Get(TextId.ReportQuestion));
    }

    [Theory]
    [InlineData(ExchangeResCode.CODE_SAME_TYPE_USED, TextId.RedeemFailSameKind)]
    [InlineData(ExchangeResCode.CODE_USED, TextId.RedeemFailUsed)]
    [InlineData(ExchangeResCode.DATA_ERROR, TextId.RedeemFailData)]
    public void ARefusedCodeIsExplained(ExchangeResCode code, int reason)
    {
        stage.Panels.ShowUI(GameState.ExchangeDialog);
        ExchangeManager.Instance.ExchangeFailed.Raise(code);
        Assert.Equal(Texts.Get(reason), stage.Find<ExchangeDialog>(GameState.ExchangeDialog).FailText.Text);
    }

    /// <param name="type">1 for goods, 2 for a level; others are not known.</param>
    /// <param name="insteadId">The goods that an owner gets in its place: seven instead of goods, one instead of a level.</param>
    /// <param name="shown">What the reward's page counts.</param>
    [Theory]
    [InlineData(1, 0, "×30")]
    [InlineData(1, (int)GoodsType.Diamond, "×7")]
    [InlineData(2, (int)GoodsType.Diamond, "×1")]
    [InlineData(3, 0, null)]
    public void TheSettingsShowWhatACodeHasBrought(int type, int insteadId, string? shown)
    {
        stage.Panels.ShowUI(GameState.Setting);
        stage.App.Frames(2);
        // The number of replacement goods is 7 in each case. A level still shows "×1", so that
        // number must count for goods alone, while 30 shows when nothing is replaced.
        var reward = new CDKReward
        {
            rewardType = type,
            typeId = type == 2 ? (int)PuzzleName.Tamberlo : (int)GoodsType.Coin,
            typeValue = 30,
            typeIdToId = insteadId,
            typeIdToNum = 7,
        };
        PlayerDataManager.Instance.CodeExchanged.Raise(new() { data = new() { rewardList = [reward] } });
        stage.App.Run(3);
        var page = stage.Panels.GetObjByGameState(GameState.CommonRewardInfoPanel);
        // An unknown type must bring no page at all, not an empty one, so the page's absence is
        // checked before its texts are read.
        Assert.Equal(shown is not null, page != null);
        if (shown is not null) Assert.Contains(shown, page!.GetAllBelow<Text>().Select(text => text.Text));
    }

    [Fact]
    public void ADeletionCountsItsModelsAndEndsWithTheLast()
    {
        stage.Panels.ShowUI(GameState.DeleteResourcePanel);
        stage.App.Frames(2);
        // The first signal, 1 of 2, merely moves the count. The second reaches the total and has
        // to bring the closing dialog, which names 2 models.
        DeleteResourceManager.Instance.FileDeleted.Raise("Windmill", 1, 2);
        Assert.Equal("1/2", stage.Find<DeleteResourcePanel>(GameState.DeleteResourcePanel).FileCountText.Text);
        DeleteResourceManager.Instance.FileDeleted.Raise("LTB", 2, 2);
        Assert.Equal(Texts.Get(TextId.DeleteResult, 2), Question);
    }

    [Fact]
    public void WithoutModelsNothingIsDeleted()
    {
        stage.Panels.ShowUI(GameState.DeleteResourceScanPanel);
        stage.App.Frames(2);
        // Calls the button's handler itself. With nothing to delete, a toast must come up in place
        // of the deletion panel.
        stage.Find<DeleteResourceScanPanel>(GameState.DeleteResourceScanPanel).OnDeleteBtnCallBack();
        Assert.Equal((true, false), (IsOpen(GameState.ToastPrefab), IsOpen(GameState.DeleteResourcePanel)));
    }

    private bool IsOpen(GameState state) => stage.Panels.IsOpenPanel(state);
}
