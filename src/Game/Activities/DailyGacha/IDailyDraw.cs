using Brenvale.Game.Activities.Draws;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily or the time-limited gacha, as their shared main screen sees them.</summary>
public interface IDailyDraw : IDrawActivity
{
    /// <summary>The server's last state; null before the first.</summary>
    DrawData? State { get; }

    /// <summary>The characters whose pieces it gives.</summary>
    List<int> CharsAll { get; }

    int MissingTickets(DrawType type);

    void Draw(DrawType type, bool costAds, Action<List<Prize>> onDrawn);

    void RequestState(Action? onOk = null, Action? onFailed = null, bool showLoading = true, bool offersRetry = true);

    void IDrawActivity.OnBought(GachaShopItemData offer) => DailyGachaReports.OfferBought(offer);

    void IDrawActivity.OnShopClosed() => RequestState(showLoading: false);
}
