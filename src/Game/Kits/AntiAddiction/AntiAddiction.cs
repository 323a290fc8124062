using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The calls of the anti-addiction kit.</summary>
public static class AntiAddiction
{
    private const string ClassName = "com.antiaddiction.sdk.AntiAddictionKit";

    private static JavaObject? Kit => LoadJavaClassHelper.LoadJavaClass(ClassName);

    private static JavaObject? Activity => PlatformActivity.Current;

    public static void init(string serverUrl, string gameId, Action<int, string> onAntiAddictionResult) =>
        Kit?.Call("init", Activity, serverUrl, gameId, new AntiAddictionCallback(onAntiAddictionResult));

    public static void setDebug(bool debug) => Kit?.Call("setDebug", debug);

    public static void login(string deviceId, int deviceIdType) => Kit?.Call("login", deviceId, deviceIdType);

    public static void updateUserType(int userType) => Kit?.Call("updateUserType", userType);

    public static void logout() => Kit?.Call("logout");

    public static void LogoutAndClearData() => Kit?.Call("AntiAddictionLogoutAndClearData");

    /// <summary>An <see cref="AntiAddictionUserType"/>.</summary>
    public static int getUserType(string deviceId) => Kit?.Call<int>("getUserType", deviceId) ?? (int)AntiAddictionUserType.USER_TYPE_NONE;

    public static int getUserAge() => Kit?.Call<int>("getUserAge") ?? 0;

    /// <summary>Asks whether the player may pay this many fen.</summary>
    public static void checkPayLimit(int price) => Kit?.Call("checkPayLimit", price);

    public static void paySuccess(int price) => Kit?.Call("paySuccess", price);

    public static void checkChatLimit() => Kit?.Call("checkChatLimit");

    public static void openRealName() => Kit?.Call("openRealName");

    /// <summary>Asks whether the player may play at this hour.</summary>
    public static void restrictCheck() => Kit?.Call("restrictCheck", Activity);

    public static void onResume() => Kit?.Call("onResume", Activity);

    public static void onStop() => Kit?.Call("onStop", Activity);

    public static void setAllowEnterGameUserType(int userType) => Kit?.Call("setAllowEnterGameUserType", userType);

    /// <summary>Sets the kit's limits in place of its own.</summary>
    public static void commonConfig(CommonConfig config)
    {
        if (Kit?.Call<JavaObject>("getCommonConfig") is not { } kit) return;
        kit.Call("guestTime", config.guestTime);
        kit.Call("nightStrictStart", config.nightStrictStart);
        kit.Call("nightStrictEnd", config.nightStrictEnd);
        kit.Call("childCommonTime", config.childCommonTime);
        kit.Call("childHolidayTime", config.childHolidayTime);
        kit.Call("teenPayLimit", config.teenPayLimit);
        kit.Call("teenMonthPayLimit", config.teenMonthPayLimit);
        kit.Call("youngPayLimit", config.youngPayLimit);
        kit.Call("youngMonthPayLimit", config.youngMonthPayLimit);
    }

    /// <summary>Chooses which of its dialogs the kit shows.</summary>
    public static void fuctionConfig(AntiAddictionConfig config)
    {
        if (Kit?.Call<JavaObject>("getFunctionConfig") is not { } kit) return;
        kit.Call("useSdkRealName", config.useSdkRealName);
        kit.Call("useSdkPaymentLimit", config.useSdkPaymentLimit);
        kit.Call("useSdkOnlineTimeLimit", config.useSdkOnlineTimeLimit);
        kit.Call("showSwitchAccountButton", config.showSwitchAccountButton);
        kit.Call("autoShowTimeLimitDialog", config.autoShowTimeLimitDialog);
    }
}
