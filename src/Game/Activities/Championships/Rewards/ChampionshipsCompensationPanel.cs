/*
 * The coin text is set once at the start, and the receive button closes the panel and then flies a
 * coin to the activity strip.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>Tells that spare materials have become coins, and lets them fly to the strip.</summary>
public sealed class ChampionshipsCompensationPanel : Component
{
    public Text CoinText = null!;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Shows at least 1, even when the manager has no data or goldNum is 0.
    /// </summary>
    protected override void OnStart() => CoinText.Text =
        Texts.Get(TextId.GetCoins, Math.Max(ChampionshipsManager.Instance.Data?.goldNum ?? 0, 1));

    private void OnClickReceiveBtn()
    {
        HomeUi.Close(GameState.ChampionshipsCompensationPanel);
        // Without an open strip there is no target, and the panel just closes.
        var strip = HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?.Owner.GetBelow<ChampionshipsActivityTopInfo>();
        if (strip.OrNone() is { } target)
            Ui.ShowAnimation([Ui.GetAnimationTypeByGoodsType(GoodsType.Coin)], [target.Coins.Position], UIGroup.SECOND);
    }
}
