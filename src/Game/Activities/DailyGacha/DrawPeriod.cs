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

/// <summary>The time of a featured or picked kit, in milliseconds since 1970.</summary>
public readonly record struct DrawPeriod(long StartTime, long EndTime)
{
    /// <summary>Local time.</summary>
    public DateTime StartDate => StartTime > 0 ? U2TimeUtils.ConvertLongToDateTime(StartTime) : default;

    public Deadline End => Deadline.AtTimestamp(EndTime);

    /// <summary>The first and the last day in UTC, as in "2024.03.01-2024.03.07".</summary>
    public string Days => EndTime > 0 ? FormattableString.Invariant($"{Utc(StartTime):yyyy.MM.dd}-{Utc(EndTime).AddDays(-1):yyyy.MM.dd}") : "";

    /// <summary>Takes those times that the server sent.</summary>
    public DrawPeriod With(long start, long end) => new(start > 0 ? start : StartTime, end > 0 ? end : EndTime);

    private static DateTime Utc(long time) => DateTime.UnixEpoch.AddMilliseconds(time);
}
