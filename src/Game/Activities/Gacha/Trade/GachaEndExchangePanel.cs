/*
 * Shows the tickets that are left and the coins they bring, then has GachaManager make the
 * exchange, handing it the closing of the panel as a callback.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>Offers coins for the tickets that are left once everything is won.</summary>
public sealed class GachaEndExchangePanel : Component
{
    public Text Description = null!;
    public Text TicketText = null!;
    public Text CoinText = null!;

    protected override void OnStart()
    {
        // Without a config a new, empty one is used, so the texts show its default numbers.
        var state = GachaManager.Instance.Config ?? new();
        (TicketText.Text, CoinText.Text) = (Texts.Times(state.bottleNum), Texts.Times(state.exChangeCoinNum));
        Description.Text = Texts.Get(TextId.TicketsIntoCoins, state.bottleNum, state.exChangeCoinNum);
    }

    private void OnClickReceiveBtn() => GachaManager.Instance.ExchangeTicketsForCoins(OnCloseBtnCallBack);

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.GachaEndExchangePanel);
}
