/*
 * Shows what the next model costs and offers one of three steps: exchange, buy the missing lucky
 * coins, or go and find other fragments. Model, the missing coins and the price are computed anew
 * from the manager at each use, so Refresh is enough after any change. An exchange unlocks the
 * model and opens its puzzle; bought coins go into the storage and the dialog is drawn again.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Trades fragments for the next model of the kit. Missing lucky coins can be bought for coins.</summary>
public sealed class FortuneExchangeDialog : Component
{
    private const int LuckyCoin = (int)FragmentType.Fortune_Cmn1_SilverCoin;
    private const int CoinScene = (int)ThinkingCoinsConsumeScene.Coins_FortuneExchangeScene;

    private readonly FortunePayment payment = new();

    public RewardPicture KitImage = null!;
    public Text KitNameText = null!;
    public Text InfoText = null!;
    public FortuneNeedItem Need = null!;
    public SceneObject ExchangeBtnObj = null!;
    public SceneObject BuyLayoutObj = null!;
    public Text CoinNumText = null!;
    public SceneObject GoBtn = null!;

    private static FortuneManager Tower => FortuneManager.Instance;

    /// <summary>
    /// Null when no model is left to unlock.
    /// </summary>
    private static FortuneModelData? Model => Tower.ModelHandler.Next;

    /// <summary>
    /// Needs a Model, which Refresh checks before it gets here. A surplus counts as 0: with 10
    /// needed, 7 owned gives 3 and 12 owned gives 0.
    /// </summary>
    private static int MissingCoins => Model!.FragList.Where(need => need.ItemId == LuckyCoin)
        .Sum(need => Math.Max(need.ItemCount - Tower.GetRewardStorage().GetValueOrDefault(LuckyCoin), 0));

    /// <summary>
    /// The cast drops the fraction: 3 missing coins at a rate of 2.5 would cost 7.
    /// </summary>
    private static int Price => (int)(FragmentManager.Instance.GetCoinBuyFragRate(LuckyCoin) * MissingCoins);

    protected override void OnStart()
    {
        Refresh();
        this.Listen(LanguageManager.LanguageChanged, Refresh);
    }

    private void Refresh()
    {
        // With no next model there is nothing to trade, so the dialog closes itself.
        if (Model is not { } model)
        {
            OnCloseClick();
            return;
        }

        var storage = Tower.GetRewardStorage();
        // Lucky coins are left out of the second test because they alone can be bought here. Any
        // other shortage hides the purchase, even if lucky coins are missing as well.
        var (isEnough, lacksFragments) = (model.IsAllFragsEnough,
            model.FragList.Any(need => need.ItemId != LuckyCoin && storage.GetValueOrDefault(need.ItemId) < need.ItemCount));
        KitImage.ShowLevel(model.Level, isGray: true);
        KitNameText.Text = LevelNames.Of(model.Level);
        Need.ShowCopies(model.FragList, (item, need) => item.Show(need, storage.GetValueOrDefault(need.ItemId)));
        ExchangeBtnObj.SetActive(isEnough);
        BuyLayoutObj.SetActive(!isEnough && !lacksFragments);
        GoBtn.SetActive(lacksFragments);
        InfoText.Text = lacksFragments ? Texts.Get(TextId.FortuneFindMore) : isEnough ? "" : CoinQuestion();
        CoinNumText.Text = Texts.Number(Price);
    }

    private static string CoinQuestion() =>
        Texts.Get(TextId.WorkshopPayFlowers, MissingCoins, Texts.Get(TextId.FortuneLuckyCoins), Price);

    private void OnExchangeClick()
    {
        // The model is read once, since Next may give another one after the unlock; report and
        // puzzle must use the one just unlocked. If the unlock is refused, the dialog stays as it
        // is.
        if (Model is not { } model || !Tower.ModelHandler.UnlockModel(model.Level)) return;

        Report(model);
        OnCloseClick();
        PuzzleManager.Instance.StartPuzzle(model.Level);
    }

    private static void Report(FortuneModelData model)
    {
        // Read after the unlock, so totalStr gives the counts that the storage holds at that
        // point, while rewardStr gives the cost. Both list id,count pairs split by a bar.
        var storage = Tower.GetRewardStorage();
        ThinkingMgr.Instance.Dispatch("event_lottery_material_change", new()
        {
            ["type"] = 1,
            ["state"] = (int)model.Level,
            ["number"] = 1,
            ["rewardStr"] = string.Join('|', model.FragList.Select(need => $"{need.ItemId},{need.ItemCount}")),
            ["totalStr"] = string.Join('|', model.FragList.Select(need => $"{need.ItemId},{storage.GetValueOrDefault(need.ItemId)}")),
        });
    }

    private void OnCoinClick()
    {
        // Fixed before the question, so the player receives the number of coins that the price was
        // worked out for, even if the storage changes meanwhile.
        var (coins, price) = (MissingCoins, Price);
        payment.AskForCoins(CoinQuestion(), price, FortunePictures.Of(LuckyCoin), CoinScene, () =>
        {
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_CoinExchange, price);
            Tower.AddStorage(LuckyCoin, coins);
            // The payment may finish after the dialog is gone. The coins are added all the same;
            // only the redraw is skipped.
            if (!IsDestroyed) Refresh();
        });
    }

    private void OnGoClick()
    {
        OnCloseClick();
        OverallActivityManager.Instance.OpenOverallActivityUI(OverallActivityType.Fortune);
    }

    private void OnCloseClick() => HomeUi.Close(GameState.FortuneExchangeDialog);
}
