using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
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

    void RequestState(Action? onOk = null, Action? onFailed = null, bool showLoading = true);

    void IDrawActivity.OnBought(GachaShopItemData offer) => DailyGachaReports.OfferBought(offer);

    void IDrawActivity.OnShopClosed() => RequestState(showLoading: false);
}
