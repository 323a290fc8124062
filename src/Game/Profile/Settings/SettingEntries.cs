/*
 * Holds the rules of the settings rows by entry type: whether a row is shown, whether its switch
 * is on, and what a click does. SettingPanel asks IsShown for each row, and SettingFuncItem uses
 * IsOn and ActionOf. The answers depend on the release channel, on remote or stored settings and
 * on the managers' current state, so they are worked out anew at each call. The private methods
 * below carry out the longer actions and choose the legal pages.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Which settings a release channel shows, and what each one does.</summary>
internal static class SettingEntries
{
    private static CNChannelTools Channel => CNChannelTools.Instance;

    /// <summary>
    /// Without an account manager the comparison is with null and gives false, so the account
    /// counts as not bound.
    /// </summary>
    public static bool IsPhoneBound => KeepAccountSDKDataManagerNew.Instance?.LoginKeepAccountType == LoginKeepAccountType.phone;

    private static bool HasFeedbackChannel => Channel.IsTaptapChannel() || Channel.IsDouyinChannel();

    /// <summary>
    /// A type without a case stays hidden, even if ActionOf has an action for it, so a new entry
    /// needs a case here as well. On the TapTap and Douyin channels IsCheckUpdate decides between
    /// the two feedback entries: true shows the comment form, false the player group. The Oppo
    /// channel shows the group either way. The exchange code needs both a fitting channel and a
    /// configured value of 1.
    /// </summary>
    public static bool IsShown(SettingFuncType type) => type switch
    {
        SettingFuncType.UserId or SettingFuncType.Music or SettingFuncType.Sound or SettingFuncType.LevelTime
            or SettingFuncType.TermsOfServiceCN or SettingFuncType.PrivocyPolicyCN
            or SettingFuncType.VersionInfo or SettingFuncType.CnPersonalCollect or SettingFuncType.CnThirdSdkCollect => true,
        SettingFuncType.DeleteResource => !AssetBundleManager.Instance.IsInstalledWhole,
        SettingFuncType.RecoverBuy => Channel.IsHuaWei() || Channel.IsHuaWeiOverSeas(),
        SettingFuncType.CommentFeedback => HasFeedbackChannel && GameManager.IsCheckUpdate(),
        SettingFuncType.QQCommentFeedback => Channel.IsOppoChannel() || (HasFeedbackChannel && !GameManager.IsCheckUpdate()),
        SettingFuncType.BindAccount => Channel.IsPhoneLoginChannel(),
        SettingFuncType.ExchangeCode =>
            (Channel.IsTaptapChannel() || Channel.IsCnChannel()) && CommonConfigManager.Instance.GetIsShowExchangeCode() == 1,
        _ => false,
    };

    /// <summary>
    /// A missing manager reads as on, because null differs from false. Types other than music and
    /// sound get the level time switch, so the result has a meaning only for rows that have a
    /// switch.
    /// </summary>
    public static bool IsOn(SettingFuncType type) => type switch
    {
        SettingFuncType.Music => GameManager.Instance?.SoundManager.OrNone()?.SoundOn != false,
        SettingFuncType.Sound => GameManager.Instance?.SoundManager.OrNone()?.SoundEffectOn != false,
        _ => GameManager.Instance?.LevelTimeSwitch != false,
    };

    /// <summary>
    /// Null means that a click does nothing, as for the version row or for an account that is
    /// already bound to a phone. The switch actions read IsOn when they run, not when they are
    /// created, so each click flips the state of that moment. They do nothing while the game
    /// manager is missing.
    /// </summary>
    public static Action? ActionOf(SettingFuncType type) => type switch
    {
        SettingFuncType.UserId => CopyMyId,
        SettingFuncType.Music => () => GameManager.Instance?.SoundManager.OrNone()?.SetSoundStatus(!IsOn(type)),
        SettingFuncType.Sound => () => GameManager.Instance?.SoundManager.OrNone()?.SetSoundEffectStatus(!IsOn(type)),
        SettingFuncType.LevelTime => () => GameManager.Instance?.SetLevelTimeSwitch(!IsOn(type)),
        SettingFuncType.BindAccount when !IsPhoneBound => () => Panels.ShowUI(GameState.SMSLoginDialog),
        SettingFuncType.RecoverBuy => RestorePurchases,
        SettingFuncType.CommentFeedback => () => Panels.ShowUI(GameState.CommentFeedbackPanel),
        SettingFuncType.QQCommentFeedback => ShowPlayerGroup,
        SettingFuncType.DataSynchronization => () => KeepAccountSDKDataManagerNew.Instance?.DataSyncToServer(),
        SettingFuncType.TermsOfServiceCN => () => OpenLegalPage(LegalPages().Terms),
        SettingFuncType.PrivocyPolicyCN => () => OpenLegalPage(LegalPages().Privacy),
        SettingFuncType.SubsManager => ShowSubscriptions,
        SettingFuncType.DeleteResource => () => Panels.ShowUI(GameState.DeleteResourceDescPanel),
        SettingFuncType.GooglePrivacy => PellixGDPRUtils.Instance.ShowGooglePrivacyOptionDialog,
        SettingFuncType.ExchangeCode => () => Panels.ShowUI(GameState.ExchangeCodePanel),
        SettingFuncType.CnPersonalCollect => () => OpenDataList(HttpUrlConfig.CnPersonalCollectUrl, HttpUrlConfig.PersonalCollectUrl),
        SettingFuncType.CnThirdSdkCollect => () => OpenDataList(HttpUrlConfig.CnThirdSdkCollectUrl, HttpUrlConfig.ThirdSdkCollectUrl),
        _ => null,
    };

    private static void RestorePurchases()
    {
        Panels.ShowUI(GameState.Loading);
        PayMgr.Instance.RestoreCompletedTransactions(false);
    }

    /// <summary>
    /// The number is shown only if one is set and the channel is not a hard-code one; otherwise the
    /// general text about joining stands alone.
    /// </summary>
    private static void ShowPlayerGroup() => Tell(Channel.IsHardCodeChannel() || KitSettings.PlayerGroup == ""
        ? Texts.Get(TextId.SettingsJoinGroup)
        : Texts.Get(TextId.SettingsGroupNumber) + $"<color=#EB40F8>{KitSettings.PlayerGroup}</color>");

    private static void ShowSubscriptions() => Panels.ShowDialog(new(Texts.Get(TextId.SettingsSubscriptionHint))
    {
        YesText = Texts.Get(TextId.WelfareGo),
        OnYes = PayMgr.Instance.ViewSubscriptionsOnGPStore,
    });

    /// <summary>
    /// The page follows the language of the player, not the release channel as the legal pages do.
    /// </summary>
    private static void OpenDataList(string chinese, string english) =>
        PellixUtils.Instance.startWebView(StoreServices.IsChinese ? chinese : english);

    /// <summary>
    /// Huawei's overseas channel opens the page through OpenURL, the others in the web view.
    /// </summary>
    private static void OpenLegalPage(string url)
    {
        if (Channel.IsHuaWeiOverSeas()) HttpUrlConfig.OpenURL(url);
        else PellixUtils.Instance.startWebView(url);
    }

    /// <summary>
    /// The first matching channel decides, so the order matters wherever a channel could answer to
    /// more than one test. Terms and privacy policy are chosen as a pair to keep them from the same
    /// channel, and a channel without a match gets the general Chinese pages.
    /// </summary>
    private static (string Terms, string Privacy) LegalPages() =>
        Channel.IsHuaWeiOverSeas() ? (HttpUrlConfig.TermsOfServiceUrl, HttpUrlConfig.PrivacyPolicyUrl)
        : Channel.IsVandrelChannel() ? (HttpUrlConfig.TermsOfServiceCNVandrelUrl, HttpUrlConfig.PrivacyPolicyCNVandrelUrl)
        : Channel.IsHuaWei() ? (HttpUrlConfig.TermsOfServiceCNHuaweiUrl, HttpUrlConfig.PrivacyPolicyCNHuaweiUrl)
        : Channel.IsVivo() ? (HttpUrlConfig.TermsOfServiceCNVivoUrl, HttpUrlConfig.PrivacyPolicyCNVivoUrl)
        : Channel.IsOppoChannel() ? (HttpUrlConfig.TermsOfServiceCNOppoUrl, HttpUrlConfig.PrivacyPolicyCNOppoUrl)
        : Channel.IsXiaoMiChannel() ? (HttpUrlConfig.TermsOfServiceCNXiaomiUrl, HttpUrlConfig.PrivacyPolicyCNXiaomiUrl)
        : Channel.IsYyb() ? (HttpUrlConfig.TermsOfServiceCNYybUrl, HttpUrlConfig.PrivacyPolicyCNYybUrl)
        : Channel.IsHonor() ? (HttpUrlConfig.TermsOfServiceCNHonorUrl, HttpUrlConfig.PrivacyPolicyCNHonorUrl)
        : (HttpUrlConfig.TermsOfServiceCNUrl, HttpUrlConfig.PrivacyPolicyCNUrl);
}
