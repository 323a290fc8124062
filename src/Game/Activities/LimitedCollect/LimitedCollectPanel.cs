/*
 * Shows the waiting tokens, the kits and the exchange track, all from the state in
 * LimitedCollectManager. OnStart draws what the manager holds already and then asks the server;
 * OnState draws again when the answer is accepted. The token button opens a second panel, and an
 * accepted TokensAnswered leads to OnReceived, which redraws the tab, closes that panel and lets
 * the tokens fly to the track.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The limited collection's tab: the waiting tokens, the kits that earn them, and the exchange track.</summary>
public sealed class LimitedCollectPanel : Component
{
    private const float TokenFlightDelay = 0.5f;

    public Text TimeText = null!;
    public Text TokenDesText = null!;
    public SceneObject TokenRedPointImg = null!;
    public LimitedCollectKitList Kits = null!;
    public LimitedCollectExchange Exchange = null!;
    public SceneObject HelpBtn = null!;

    private static LimitedCollectManager Manager => LimitedCollectManager.Instance;

    public void OnReceiveTokenBtnClickCallback()
    {
        if (Manager.GetCollectScoreCanReceive() > 0) UIManager.Instance.ShowUI(GameState.LimitedCollectGetPointPanel, UIGroup.SECOND);
        else HomeUi.Toast(TextId.CollectNoTokens);
    }

    public void OnHelpBtnClick() => ShowHelp(isGuide: false);

    internal static void ShowHelp(bool isGuide)
    {
        var rules = Texts.Get(TextId.CollectRules, Texts.Date(Manager.FirstDay), Texts.Date(Manager.LastDay));
        UIManager.Instance.ShowUIWithInputData(
            GameState.ActivityHelpPanel, UIGroup.SECOND,
                new ActivityHelpData(TextId.CollectRules, true, GuideIdType.LimitedCollect, isGuide, rules));
    }

    protected override void OnStart()
    {
        Manager.NoteVisit();
        // Both listeners are in place before the request at the end of this method, so its answer
        // can't be missed.
        this.Listen(Manager.StateAnswered, OnState);
        this.Listen(Manager.TokensAnswered, OnReceived);
        Countdown.Show(TimeText, Manager.End ?? default);
        // Ends one of the reasons for the red point, that the tab was never opened.
        Manager.SetHadLimitedCollectActOpenStatus();
        // Fills the tab at once from the held state, so that it isn't blank while the request
        // runs.
        Show();
        Manager.RequestOnGlobalResData(true);
    }

    private void OnState(NetReply reply)
    {
        if (!ActivityDialogs.Accept(reply)) return;

        Show();
        // Starts only after an accepted answer and a redraw, so the guide meets a tab that shows
        // the server's state.
        new LimitedCollectGuide(this).TryStart();
    }

    private void OnReceived(NetReply reply)
    {
        // Needed twice: Accept gets it for its own handling of the reply, and the accepted path
        // below calls it directly.
        static void CloseList() => HomeUi.Close(GameState.LimitedCollectGetPointPanel);
        if (!ActivityDialogs.Accept(reply, CloseList)) return;

        Show();
        CloseList();
        // Waits half a second after the list is closed before the tokens set off.
        CallLater(FlyTokens, TokenFlightDelay);
    }

    private void Show()
    {
        var waiting = Manager.GetCollectScoreCanReceive();
        TokenDesText.Text = Texts.Get(TextId.CollectTokensWaiting, waiting);
        TokenRedPointImg.SetActive(waiting > 0);
        Kits.Show(Manager.GetActivityDatas());
        Exchange.InitUi();
    }

    private void FlyTokens() => UIManager.Instance.ShowAnimation(new UIManager.ShowAnimationData
    {
        CommonAnimationTypes = [UIManager.Instance.GetAnimationTypeByGoodsType(GoodsType.LimitedCollect_Token)],
        EndPos = [Exchange.TokenImage.WorldCentre],
    });
}
