/*
 * Maps a game state to an action that opens its panel with ready-made texts or data, then runs
 * that action. All panels but the video open through the one UIManager; the video goes through
 * CGVideoManager. The result tells the caller whether the state belongs to this setup.
 */
namespace Brenvale.Game.Ui;

/// <summary>Opens the dialogs that the whole game shares, each with texts that the game shows in it.</summary>
public sealed class SharedPanelsPlayerSetup : IPlayerSetup
{
    /// <summary>
    /// Travels as a boxed object to the panel's Init, so the compiler would not notice a change of
    /// its type.
    /// </summary>
    private const int ServerError = 500;

    private static UIManager Panels => UIManager.Instance;

    private static string Question => Texts.Get(TextId.StoreExchangeQuestion, 10, 2000);

    public bool TryOpen(GameState state)
    {
        // Only picks a delegate: nothing opens and no text is looked up until the Invoke below,
        // and any other state gives null.
        Action? open = state switch
        {
            GameState.CommonDialog => () =>
                Panels.ShowDialog(new(Texts.Get(TextId.QuitQuestion)) { IsQuestion = true }),
            GameState.CommonConfirmDialog => () => Panels.ShowCommonConfirmDialog(new() { InfoID = TextId.ActivityEnded }),
            GameState.CommonTwoConfirmDialog => () => Panels.ShowCommonTwoConfirmDialog(Question, Texts.Get(TextId.LotteryDontAskAgain)),
            GameState.CommonProgressDialog => () => Panels.ShowCommonProgressDialog(Question, "10 / 50"),
            GameState.ToastPrefab => () => Panels.ShowToast(Texts.Get(TextId.NotEnough)),
            GameState.CGVideoPanel => () => CGVideoManager.Instance.PlayCGVideo(CGVideoType.Gacha),
            GameState.NetErrorDialog => () => Panels.ShowUIWithInputData(state, UIGroup.SECOND, ServerError),
            GameState.TheRulePanel => () => Panels.Show<TheRulePanel>(state, UIGroup.SECOND)
                ?.Init(Texts.Get(TextId.HowToPlay), Texts.Get(TextId.TimedDrawHelp), true, true),
            GameState.CommonPropsBuyPanel or GameState.battlePropsBuyPanel => () => Panels.ShowUIWithInputData(
                state, UIGroup.SECOND, new CommonBuyGoodsData((int)GoodsType.Hammer, (int)GoodsType.Diamond, 30)),
            GameState.CommonBuyPanel => () => Panels.ShowCommonBuy(new CommonBuyData
            {
                BuyItem = PayProductEnum.RemoveAd_Id,
                Title = Texts.Get(TextId.RemoveAdsTitle),
                Desc = Texts.Get(TextId.RemoveAdsDescription),
            }),
            _ => null,
        };
        open?.Invoke();
        // True means that the state is known here, not that a panel came up: ShowDialog may give
        // null, and the answer is still true.
        return open is not null;
    }
}
