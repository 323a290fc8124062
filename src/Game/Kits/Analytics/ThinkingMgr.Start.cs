using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>What is tracked at every start.</summary>
public sealed partial class ThinkingMgr
{
    private const string ChannelReported = "event_channel_flag";

    /// <summary>Tracks from now on: the player has agreed.</summary>
    public void Start()
    {
        if (IsEnable) return;
        Events.Open();
        var channel = CNChannelTools.Instance.IsHonor() ? "android_hard" : GetChannelStr();
        Events.Write("all events", $"channel={channel} device_type={(U2Utils.CheckCurrDeviceIsPad() ? 2 : 1)}");
        ReportChannelOnce(channel);
        new InstallCampaign(this).Check();
    }

    /// <summary>Sets the account id for analytics.</summary>
    public void Login(string userId)
    {
        if (!IsEnable) return;
        Log.Info("<color=green>[ThinkingMgr] Login ---->  </color>");
        Events.Write("player", "account_id=" + userId);
    }

    /// <summary>Each installation counts once.</summary>
    private void ReportChannelOnce(string channel)
    {
        var device = App.Current.Get<Settings>();
        if (device.GetInt(ChannelReported) != 0) return;
        Dispatch(nameof(ThinkingEventKey.event_channel), new Dictionary<string, object> { ["varStr"] = channel });
        device.Set(ChannelReported, 1);
    }
}
