using System.Collections;
using System.Globalization;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Shell;

/// <summary>Offers a newer version of the game when there is one.</summary>
public sealed partial class GameManager
{
    private const int KnownVersion = 201;
    private const string LastRefusal = "CurrentTodayFirstLoginTime";
    private bool isBundleUpdateDlg;
    private bool isUpdate;
    private string updateUrl = "";

    /// <summary>Raised when the newest version is known, or can't be.</summary>
    public Signal VersionChecked { get; } = new();

    /// <summary>The game can't be played without the update.</summary>
    public bool IsForceUpdate { get; private set; }

    /// <summary>The newest version, 0 until it is known.</summary>
    public int UpdateVersion { get; private set; }

    public bool GetIsForceUpdate() => IsForceUpdate;

    public bool GetNewUpdateState() => isUpdate;

    public int GetUpdateVersionValue() => UpdateVersion;

    public string GetUpdateVersionUrl() => updateUrl;

    /// <summary>Asks for the newest version where the platform wants that.</summary>
    public void HandleVersionUpdate()
    {
        if (!IsCheckUpdate() || !App.Current.Get<Device>().IsOnline) return;
        PopupWindowManager.Instance.Offer(GameState.UpdateVersionDlg, TryShowUpdate, false);
        StartRoutine(ReadVersion());
    }

    /// <summary>
    /// Shows the update dialog if it is due: once a run, and not again on a day on which the player refused an update that can wait.
    /// </summary>
    public bool TryShowUpdate()
    {
        if (!isBundleUpdateDlg || (!IsForceUpdate && IsRefusedToday())) return false;
        UIManager.Instance.ShowUI(GameState.UpdateVersionDlg);
        isBundleUpdateDlg = false;
        return true;
    }

    internal void ReadAnnouncement(string text)
    {
        try
        {
            var newest = Json.Read<VersionAnnouncement>(text);
            if (Uri.TryCreate(newest.updateUrl, UriKind.Absolute, out var address) && address.Scheme == Uri.UriSchemeHttps)
                updateUrl = newest.updateUrl!;
            (UpdateVersion, IsForceUpdate, isUpdate) = (newest.version, newest.forceupdate, newest.version > KnownVersion);
            isBundleUpdateDlg |= isUpdate;
        }
        catch (JsonException error)
        {
            Log.Warning("The newest version is unknown: " + error.Message);
        }
    }

    internal static bool IsCheckUpdate()
    {
        const string platform = "com.puzzle.brenvale.NativeCopyFile";
        var bridge = App.Current.Get<JavaBridge>();
        return bridge.Has(platform) && bridge.Find(platform).Call<bool>("isCheckUpdate");
    }

    /// <summary>An optional update is not offered again today.</summary>
    internal static void PostponeUpdate() => App.Current.Get<Settings>().Set(LastRefusal, $"{U2TimeUtils.GetTimeStamp()}");

    private static bool IsRefusedToday()
    {
        var text = App.Current.Get<Settings>().GetText(LastRefusal);
        return long.TryParse(text, CultureInfo.InvariantCulture, out var stamp) && U2TimeUtils.IsToday(stamp) == 0;
    }

    private IEnumerator ReadVersion()
    {
        var folder = CNChannelTools.Instance.getChannelName() == "tornel" ? "Config/tornel/" : "Config/";
        using var request = WebRequest.Get(HttpUrlConfig.CdnHost + folder + "versionConfig");
        yield return request.Send();
        if (!request.HasFailed) ReadAnnouncement(request.Text);
        VersionChecked.Raise();
    }
}
