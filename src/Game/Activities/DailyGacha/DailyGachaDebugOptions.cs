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

/// <summary>The debug tab of the daily and the time-limited gacha.</summary>
public sealed class DailyGachaDebugOptions : IDebugOptions
{
    public void AddDailyGachaTickets() => PlayerDataManager.Instance.AddGoods(GoodsType.DailyGacha_Ticket, 100);

    public void AddTimeTicket() => PlayerDataManager.Instance.AddGoods(GoodsType.DailyGachaTimeTicket, 1);

    /// <summary>The poster greets the player on the next home screen.</summary>
    public void ResetDailyGachaPoster() => new DailyFlag(DailyGachaManager.PosterKey).SetUntil(TimeManager.Now.AddDays(-1));
}
