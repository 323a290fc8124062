namespace Brenvale.Game.Kits;

/// <summary>
/// By which advertisement a player of the Chinese edition came, as far as it is decided. What is decided stays: a platform only gets
/// reports of players that are its own.
/// </summary>
internal static class UserChannel
{
    public const string KuaiShou = "android_ks";
    public const string KuaiShouChannel = "android_sk";
    public const string Sigmob = "android_sigmob";
    public const string SigmobChannel = "android_bs";
    private const string Official = "android_official";

    private const string Decided = "CnUserFromChannel";
    private const string RegisteredAtKuaiShou = "KuaiShouRegisterReport";
    private const string RegisteredAtSigmob = "SigmobRegisterReport";
    private const string FirstTryFailed = "NewUserFirstGetOaidError";
    private const string Undecided = "isNewUserCanReportThirdActive";

    public static bool IsRegisteredAtKuaiShou => Store.GetBoolean(RegisteredAtKuaiShou);

    public static bool IsRegisteredAtSigmob => Store.GetBoolean(RegisteredAtSigmob);

    /// <summary>The player is new, and not attributed yet.</summary>
    public static bool IsNew => PlayerDataManager.Instance.IsNewUserCanReportThirdActiveEvent();

    /// <summary>The device could not be recognised at first; the player stays eligible.</summary>
    public static bool HadOaidError => Store.GetBoolean(FirstTryFailed);

    private static UserDataManager Store => UserDataManager.Instance;

    private static string Name => Store.GetString(Decided);

    private static bool IsEligible => IsNew || HadOaidError;

    public static bool IsChannelCanBelongKs() => Name is "" or KuaiShou;

    public static bool IsCanReportActiveToKuaishou() => (IsRegisteredAtKuaiShou || IsEligible) && IsChannelCanBelongKs();

    public static bool IsCanReportChannelToKuaishou() => Name == KuaiShouChannel || (Name == "" && IsEligible);

    public static bool IsCanReportRegisterEvent() => !IsRegisteredAtKuaiShou && IsChannelCanBelongKs();

    public static bool IsChannelCanBelongSigmob() => Name is "" or Sigmob;

    public static bool IsCanReportSigmobRegisterEvent() => IsEligible && IsChannelCanBelongSigmob() && !IsRegisteredAtSigmob;

    public static bool IsCanReportLoginToSigmob() => (IsEligible || IsRegisteredAtSigmob) && IsChannelCanBelongSigmob();

    public static bool IsCanReportChannelToSigmob() => Name == SigmobChannel || (Name == "" && IsEligible);

    public static bool IsFromNormalCnChannel() => Name == Official;

    /// <summary>The platform that knows the player already: 2 or 3, and -1 for none.</summary>
    public static int GetBeforeRegisteredFromPlatformType() => IsRegisteredAtKuaiShou ? 2 : IsRegisteredAtSigmob ? 3 : -1;

    public static bool GetBeforeChannelIsCnType() => GetBeforeRegisteredFromPlatformType() < 1 && Name is "" or Official;

    /// <summary>Marks the player as organic unless a campaign is known; true when the player is organic.</summary>
    public static bool JudgeIsCnNormalChannel()
    {
        if (!GetBeforeChannelIsCnType()) return false;
        Decide(Official);
        Store.SetBoolean(FirstTryFailed, false);
        return true;
    }

    public static void Decide(string name)
    {
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_player, Store.GetUserId());
        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_channel2, name);
        Store.SetString(Decided, name);
    }

    public static void RegisterAtKuaiShou() => Register(RegisteredAtKuaiShou);

    public static void RegisterAtSigmob() => Register(RegisteredAtSigmob);

    /// <summary>A new player gets another chance with the next start.</summary>
    public static void NoteFailedTry()
    {
        if (IsNew) Store.SetBoolean(FirstTryFailed, true);
    }

    /// <summary>The player has been attributed.</summary>
    public static void EndSearch()
    {
        if (IsNew) Store.SetBoolean(Undecided, false, KeyStore.Device);
    }

    private static void Register(string platform)
    {
        Store.SetBoolean(platform, true);
        Store.SetBoolean(FirstTryFailed, false);
    }
}
