using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Finds out which advertisement brought a new player of the Chinese edition, and gives KuaiShou credit for its own.</summary>
[ObjectName("KuaiShouAnalyticsUtils")]
public sealed partial class KuaiShouAnalyticsUtils : KitBridge<KuaiShouAnalyticsUtils>
{
    private const string KnownImei = "ImeiSaveKey";

    /// <summary>Raised with the advertising id of the device.</summary>
    public Signal<string> OnOaidLoadedResultAction { get; } = new();

    /// <summary>Raised with the reason why the device has no advertising id.</summary>
    public Signal<string> OnOaidLoadFailedAction { get; } = new();

    /// <summary>The advertising id of the device; empty until it has arrived.</summary>
    public string Oaid { get; private set; } = "";

    /// <summary>The advertising id names the device, unlike one of zeros, which stands for none.</summary>
    public bool HadGetOaid => IsOaidOk();

    protected override string ClassName => "com.vizavodo.cnchannel.channel.analytics.KuaiShouAnalyticsWrapper";

    public bool IsOaidOk() => Oaid.Any(sign => sign is not ('_' or '0'));

    /// <summary>Starts the kit and asks for the advertising id; where that takes a permission, the player is asked first.</summary>
    public void InitAndGetOaid()
    {
        SDKManager.OnAndroidReadPhoneStatePermissionCallBack.Remove(OnAndroidReadPhoneStatePermissionCallBack);
        SDKManager.OnAndroidReadPhoneStatePermissionCallBack.Add(OnAndroidReadPhoneStatePermissionCallBack);
        Init();
        if (IsShouldRequestReadPhoneState()) SDKManager.CheckAndRequestReadPhoneStatePermission();
        else GetOaid();
    }

    public void Init() => Kit?.Call("Init", Activity, false);

    /// <summary>The answer comes later, by <see cref="OnOaidLoadedResult"/> or <see cref="OnOaidLoadedError"/>.</summary>
    public void GetOaid() => Kit?.Call("GetOaid", Activity);

    public string GetIMEI()
    {
        var known = UserDataManager.Instance.GetString(KnownImei, "", KeyStore.Device);
        if (known != "") return known;

        var imei = Kit?.Call<string>("GetIMEI", Activity) ?? "";
        if (imei != "") UserDataManager.Instance.SetString(KnownImei, imei, KeyStore.Device);
        return imei;
    }

    public bool IsShouldRequestReadPhoneState() => GetIMEI() == "" && Kit?.Call<bool>("IsShouldRequestReadPhoneState") == true;

    public bool IsNeedRequestPermission() =>
        Kit is not null && (Kit.Call<bool>("IsNeedRequestPermission") || Kit.Call<bool>("IsShouldRequestReadPhoneState"));

    public string GetMacAddress() => Kit?.Call<string>("GetAndroidMac", Activity) ?? "";

    public void JudgeOaidIsOk()
    {
        if (!IsOaidOk()) UserChannel.NoteFailedTry();
    }

    public bool JudgeIsCnNormalChannel() => UserChannel.JudgeIsCnNormalChannel();

    /// <summary>Called by the kit, as the methods below.</summary>
    public void OnOaidLoadedResult(string oaid)
    {
        Oaid = oaid;
        OnOaidLoadedResultAction.Raise(oaid);
    }

    public void OnOaidLoadedError(string errorMsg)
    {
        UserChannel.NoteFailedTry();
        OnOaidLoadFailedAction.Raise(errorMsg);
    }

    public void onOaidPermissionsResult(string result) => Kit?.Call("onOaidPermissionsResult", result == "1");

    /// <summary>Goes on whatever the player answered.</summary>
    public void OnAndroidReadPhoneStatePermissionCallBack(PermissionsState state)
    {
        GetIMEI();
        GetOaid();
    }
}
