/*
 * Sends an ad's show, click and end to RangersAppLogUtils with its type and position, and does
 * nothing where IsDouyinChannel is false.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Reports an ad's outcome to the one release channel that requires it.</summary>
internal readonly record struct ChannelAdLog(string AdType, int Position)
{
    /// <summary>
    /// Asked anew on each call, so callers need not check the channel themselves.
    /// </summary>
    private static RangersAppLogUtils? Channel => CNChannelTools.Instance.IsDouyinChannel() ? RangersAppLogUtils.Instance : null;

    public void Shown() => Channel.OrNone()?.EventAdShow(AdType, AdType + "Type", $"{Position}", "");

    public void Clicked() => Channel.OrNone()?.EventAdButtonClick(AdType, AdType + "Type", $"{Position}", "");

    public void Ended(string result) => Channel.OrNone()?.EventAdShowEnd(AdType, AdType + "Type", $"{Position}", result, "");
}
