/*
 * Checks that a player whose ticket was spent elsewhere is told so and can still earn the reward
 * with a video. Scripts lead to the offer in different parts of the game, and a shared sequence
 * then tries the ticket, dismisses the refusal and watches the video. A second test does the same
 * for a request that gets no answer.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Tests.Records;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Ads;

/// <summary>The ad ticket for a reward was spent on another device.</summary>
public sealed class ShortAdTicketTests : IDisposable
{
    private readonly TestGame game = new(PlayerStage.Rich, _ => KitSettings.Channel = "cnArm");

    private static UIManager Ui => UIManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Each way must end with the offer open, because the shared steps go on with its ticket
    /// button.
    /// </summary>
    [Theory]
    [InlineData("click GachaEnter; click WishBtn0; click YesBtnObj; wait 1; click AdButton")]
    [InlineData("open SecondWorldTurnTablePanel; wait 1; click btnStart; wait 8; click adBtn")]
    [InlineData("click mainPageBtn; click secondWorldBtn; wait 2; click WhistlerWeatherStation; wait 1; click Card1; click btnOKObj; "
        + "until BattleUI; wait 4; finish; until SecondWorldResultPanel; wait 6; key Back; until AdCoinBtn; click AdCoinBtn")]
    [InlineData("open TowerSelectPanel; wait 1; open TowerCharacterChoicePanel; wait 1; click Card1; click Card2; click Card3; "
        + "click btnOKObj; until BattleUI; wait 3; try BtnText; wait 3; try myHighLightObj; try CloseBtn; finish; "
        + "until TowerResultPanel; wait 3; click AdBtn")]
    public void ThePlayerIsToldOnceAndMayStillChooseTheVideo(string way)
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.AdTicket, 1);
        game.Play($"{GameScripts.Greetings}; {way}; wait 1");
        // The ticket is spent only once the offer is open, so the charge is what discovers the
        // loss. It stays spent until the test ends, so the video's claim cannot lean on it.
        using var spent = new SpentGoods(game.App, [GoodsType.AdTicket]);
        game.Play("click AdPropsBtn; wait 1");
        var dialog = Ui.GetObjByGameState(GameState.CommonDialog)!;
        Assert.Contains(GoodItemsManager.Instance.TooFew(GoodsType.AdTicket), dialog.GetAllBelow<Text>().Select(text => text.Text));

        game.Play("click YesBtnObj; wait 1");
        Assert.False(Ui.IsOpenPanel(GameState.CommonDialog));
        var claims = 0;
        // Listening starts after the refusal. Only successful claims with costAds 0 count, and
        // exactly one shows that the video's reward was neither lost nor requested twice.
        NetWorkManager.OnReplied.Add((request, reply) =>
        {
            if (request is IAdTicketRequest { costAds: 0 } && reply.IsOk) claims++;
        });
        game.Play("click WatchAdBtn; wait 1");
        game.Hand.WatchVideo();
        game.Play("wait 2");
        Assert.Equal(1, claims);
    }

    [Fact]
    public void AfterARequestWithoutAnAnswerTheVideoCanStillBeChosen()
    {
        PlayerDataManager.Instance.AddGoods(GoodsType.AdTicket, 1);
        game.Play($"{GameScripts.Greetings}; option UnlockGarden; wait 1; open CivilizationTreePanel; wait 2; click VideoBtn; wait 1");
        // The line is restored at the end of this statement, before the video is chosen.
        using (new BadLine(game.App) { Fault = LineFault.NoServer }) game.Play("click AdPropsBtn; wait 3; click CancelBtnObj; wait 1");
        game.Play("click WatchAdBtn; wait 1");
        // The closed offer is the proof that the choice was taken; the video is not played to its
        // end.
        Assert.False(Ui.IsOpenPanel(GameState.AdPropsUsePanel));
    }
}
