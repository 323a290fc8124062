namespace Brenvale.Game.Kits;

/// <summary>Knows the release channel of this installation and what it allows.</summary>
[ObjectName("CNChannelToolsObj")]
public sealed partial class CNChannelTools : KitBridge<CNChannelTools>
{
    protected override string ClassName => "com.vizavodo.cnchannel.nativeutil.ChannelNativeUtility";

    /// <summary>Empty when the game is that of no particular channel.</summary>
    public string getChannelName() => Kit is null ? KitSettings.Channel : Kit.Call<string>("ChannelToolsGetChannelName", Activity) ?? "";

    /// <summary>The variant in which the game was built.</summary>
    public string getChannelFlavorName() =>
        LoadJavaClassHelper.LoadJavaClass(PlatformActivity.GameClass)?.Call<string>("ChannelToolsGetFlavor") ?? "";

    public bool IsHardCodeChannel() => getChannelName() is "huawei" or "oppo" or "vivo" or "xiaomi" or "yyb" or "hwglobal" or "honor";

    public bool IsHuaWeiOverSeas() => getChannelName() == "hwglobal";

    public bool IsHuaWei() => getChannelName() == "huawei";

    public bool IsHonor() => getChannelName() == "honor";

    public bool IsXiaoMiChannel() => getChannelName() == "xiaomi";

    public bool IsOppoChannel() => getChannelName() == "oppo";

    public bool IsVivo() => getChannelName() == "vivo";

    public bool IsYyb() => getChannelName() == "yyb";

    public bool IsTaptapChannel() => getChannelName() == "taptap";

    public bool IsDouyinChannel() => getChannelName() == "douyin";

    public bool IsVandrelChannel() => getChannelName() == "vandrel";

    public bool IsAntiAddictionChannel() => getChannelName() is "taptap" or "tornel" or "douyin";

    public bool IsPhoneLoginChannel() => IsAntiAddictionChannel();

    public bool IsDoServerConsumeApiChannel() =>
        getChannelName() is "cnArm" or "taptap" or "xiaomi" or "oppo" or "vivo" or "yyb" or "vandrel" or "tornel";

    public bool IsCnChannel() => getChannelName() switch
    {
        "cnArm" => true,
        "taptap" => getChannelFlavorName() == "cnArm",
        _ => false,
    };

    /// <summary>The player can pay to see no more ads.</summary>
    public bool isSupportRemoveAd() => Allows("ChannelToolsIsSupportRemoveAd");

    /// <summary>The screen has a notch.</summary>
    public bool IsHeteromorphismScreen() => Allows("ChannelToolsIsHeteromorphismScreen");

    public bool IsAdAvaiable() => Allows("ChannelToolsIsAdAvaiable");

    /// <summary>The channel asks by itself whether to quit.</summary>
    public bool IsSupportThirdSdkQuit() => Allows("ChannelToolsIsSupportThirdSdkQuit");

    public bool IsSupportShared() => Allows("ChannelToolsIsSupportShared");

    /// <summary>The channel has a game centre of its own.</summary>
    public bool IsShowThirdPartGameCenter() => Allows("ChannelToolsIsShowThirdPartGameCenter");

    public void ShowThirdPartGameCenter() => Kit?.Call("ChannelToolsShowThirdPartGameCenter", Activity);

    /// <summary>What the channel says under a key.</summary>
    public string GetDataConfig(string str) => Kit?.Call<string>("ChannelToolsGetDataConfig", Activity, str) ?? "";

    /// <summary>0 pays by WeChat Pay, 1 by Alipay.</summary>
    public void SetPayType(int payType) => Kit?.Call("setPayType", payType);

    /// <summary>Only one channel wants to know the time.</summary>
    public void SetCurServerTime(long time)
    {
        if (IsHuaWei()) Kit?.Call("setCurServerTime", time);
    }

    private bool Allows(string question) => Kit?.Call<bool>(question, Activity) == true;
}
