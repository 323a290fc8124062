using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The daily gacha's featured ("up") kit and character. Only the server opens and closes their time.</summary>
public sealed class FeaturedBanner
{
    private readonly List<DailyGacha_dailyGachaUpConfig> rows;

    internal FeaturedBanner()
    {
        var table = LocalModelManager.Instance.DailyGacha_dailyGachaUpConfig;
        rows = table.GetAllBeans().FindAll(row => row.Channel == Channel);
        CurUpId = rows.Select(row => row.Id).DefaultIfEmpty().Max();
        if (table.GetBeanById(1) is { } first) (KitId, CharId) = (first.KitID, first.CharactorId);
    }

    /// <summary>The newest table row of this release channel.</summary>
    public int CurUpId { get; }

    /// <summary>0 for none, like the character.</summary>
    public int KitId { get; private set; }

    public int CharId { get; private set; }

    public ActivityOpenStateEnum OpenState { get; private set; }

    public DrawPeriod Period { get; private set; }

    /// <summary>Seconds by which the anniversary extends the time, as of the last reply.</summary>
    public int ExtensionSeconds { get; private set; }

    public bool IsRunning => OpenState == ActivityOpenStateEnum.Started || ExtensionSeconds > 0;

    public long MillisecondsLeft => ExtensionSeconds > 0 ? ExtensionSeconds * 1000L : (long)Period.End.Left.TotalMilliseconds;

    private static int Channel => CNChannelTools.Instance.IsHuaWeiOverSeas() ? 2 : CNChannelTools.Instance.IsHardCodeChannel() ? 5 : 1;

    /// <summary>Whether a kit is or was featured on this release channel.</summary>
    public bool Features(Kit kit) => kit != Kit.None && rows.Exists(row => row.KitID == (int)kit);

    public bool IsOver(Kit kit)
    {
        var wasFeaturedBefore = rows.Exists(row => row.KitID == (int)kit && (row.Id < CurUpId || row.IsNewKit == 0));
        if (wasFeaturedBefore) return (int)kit != KitId || !IsRunning;
        return OpenState == ActivityOpenStateEnum.Ended && !IsRunning;
    }

    /// <summary>A negative value is one that the server left out.</summary>
    internal void Adopt(int kit, int character, int openState, long start, long end, int extensionSeconds)
    {
        if (kit >= 0) KitId = kit;
        if (character >= 0) CharId = character;
        if (openState >= 0) OpenState = (ActivityOpenStateEnum)openState;
        Period = Period.With(start, end);
        ExtensionSeconds = extensionSeconds;
    }
}
