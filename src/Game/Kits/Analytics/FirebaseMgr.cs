namespace Brenvale.Game.Kits;

/// <summary>The remote settings of a cloud platform. None is connected: every setting has the default that its caller passes.</summary>
public sealed class FirebaseMgr : KeptSingleton<FirebaseMgr>
{
    public const string sdkVersion = "1.0.0";

    /// <summary>The platform's library is there; milestones that belong to a start are reported only then.</summary>
    public bool isInitSuccess { get; private set; }

    /// <summary>Starts the platform's library. On a desktop it has no dependencies to fetch.</summary>
    public void InitFireBase()
    {
        isInitSuccess = true;
        KeepAccountSDKDataManagerNew.Instance?.FirebaseLogin();
    }

    public static string GetFirebaseString(string key, string defaultValue) => defaultValue;

    public static long GetFirebaseLong(string key, long defaultValue) => defaultValue;

    /// <param name="defaultCn">Was meant for the Chinese edition, which takes the same value.</param>
    public static bool GetFirebaseBoolean(string key, bool defaultValue, bool defaultCn = true) => defaultValue;

    public static double GetFirebaseDoubleValue(string key, double defaultValue) => defaultValue;
}
