using Brenvale.Engine;

namespace Brenvale.Game.Ads;

/// <summary>The bookkeeping for banners or native ads of <see cref="SDKBUAdsManager"/>. The utility is never asked to load them.</summary>
internal sealed class BuUnloadedKind(AdSlot slot)
{
    public AdSlot Slot => slot;

    /// <summary>An empty unit is logged and still adopted.</summary>
    public void Request(string unit)
    {
        if (unit == "") Log.Error($"SDKBUAdsManager Request{slot.Format} error: please input correct adUnitId");
        slot.Units = unit;
        slot.Report(AdAction.RequestCalled);
        slot.TryBeginLoad(isReady: false);
    }

    public void Show(AdContext context) => slot.Report(AdAction.NotReady, context);

    /// <summary>Follows a message of the utility, and gives the event for it.</summary>
    public AdEvent Follow(AdStep step, string message)
    {
        slot.Follow(step);
        return new AdEvent(slot.Format, step, slot.Units) { Message = message };
    }
}
