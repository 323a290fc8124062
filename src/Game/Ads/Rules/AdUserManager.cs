/*
 * Keeps the player's ad type in memory and in storage, and tests the server's rules for ads
 * against it. Init loads the type; install attribution, purchases and completed levels then change
 * it through Become, which stores and reports it. IsShowInterstitialAd and GetIsShowAdBanner both
 * start from RuleInForce, so they answer false for a player who is not IAA and for a rule that is
 * closed or has not arrived through UpdateDataFromServer.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Knows the player's <see cref="AdUserType"/> and the server's rules for ads, and says whether an ad is due.</summary>
public sealed class AdUserManager : InnerSingleton<AdUserManager>
{
    private const int LevelsThatEndIaa = 50;
    private const int AlwaysCondition = -1;
    private const int LevelsCondition = 1;
    private const int SecondsCondition = 2;

    private readonly Dictionary<IaaConfigType, IaaConfigData> rules = [];
    private readonly HashSet<int> reportedContradictions = [];
    private AdUserType userType = AdUserType.Normal;

    /// <summary>Raised whenever <see cref="SetAdUserType()"/> runs, also when the type stays the same.</summary>
    public Signal TypeChanged { get; } = new();

    public Signal RulesLoaded { get; } = new();

    /// <summary>Why the type changed, as the analytics number it.</summary>
    private enum Cause { AdCampaign = 2, Purchase = 3, OtherCampaign = 4, Organic = 5, ManyLevels = 6 }

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    private static ThinkingMgr Analytics => ThinkingMgr.Instance;

    public void Init()
    {
        // Known puts a recorded payment above the stored type, and the next call writes the result
        // back, so a paying player is stored as IAP from here on.
        userType = AdUserRule.Known;
        SetAdUserType();
    }

    public AdUserType GetAdUserType() => userType;

    /// <summary>Stores the current type.</summary>
    public void SetAdUserType()
    {
        AdUserRule.Stored = userType;
        TypeChanged.Raise();
    }

    /// <summary>Changes the type for this run only.</summary>
    public void SetAdUserType(AdUserType adUserType)
    {
        userType = adUserType;
        TypeChanged.Raise();
    }

    public void UpdateDataFromServer(List<IaaConfigConfig>? cfgData)
    {
        // Merges by id: a repeated id takes the later entry, and a rule that the new list lacks
        // stays in force. A null list changes nothing but still raises RulesLoaded.
        foreach (var config in cfgData ?? []) rules[(IaaConfigType)config.id] = new IaaConfigData(config);
        RulesLoaded.Raise();
    }

    /// <param name="adChannel">Pieces of the names of the campaigns whose players see ads, joined by a vertical bar.</param>
    public void CheckConversionData(string adChannel)
    {
        // Stored ahead of the early returns, so the campaign pieces are kept even when no
        // attribution has arrived yet.
        UserDataManager.Instance.SetString(AdUserRule.AdCampaignsKey, adChannel, KeyStore.Device);
        var text = UserDataManager.Instance.GetString(AdUserRule.ConversionKey, "", KeyStore.Device);
        if (text == "") return;
        if (Json.ReadMap(text) is not { } conversion)
        {
            Log.Warning("The install attribution is unreadable.");
            return;
        }

        if (Field("af_adset") is { Length: > 0 } adSet)
            Analytics.DispatchUserProperties(ThinkingPropertyKey.asset_adset, adSet.ToLowerInvariant());
        // A campaign field decides even when it is empty; the organic status counts just when that
        // field is missing or null.
        if (Field("campaign") is { } campaign) TakeCampaign(campaign, adChannel);
        else if (Field("af_status")?.Contains("Organic", StringComparison.Ordinal) == true) TakeOrganic();

        string? Field(string key) => conversion.GetValueOrDefault(key) is { } value ? UserDataManager.ToText(value) : null;
    }

    public void ChangeIaaToNotIaa()
    {
        if (userType == AdUserType.IAA && Player.GetLevelCompleteCount() >= LevelsThatEndIaa) Become(AdUserType.NotIAA, Cause.ManyLevels);
    }

    /// <summary>After every purchase, whatever the type was.</summary>
    public void ChangeIaaToIap()
    {
        Become(AdUserType.IAP, Cause.Purchase);
        TypeChanged.Raise();
    }

    /// <summary>Reports attribution that contradicts the player's type, once a run for each pair of types.</summary>
    public void ReportAdUserErrorVar(AdUserType curUserType, AdUserType targetUserType)
    {
        // Packs both types into one number: NotIAA (4) against IAA (2) gives 40002. The set
        // refuses a number it already holds, which limits the report to once a run.
        var code = (int)curUserType * 10000 + (int)targetUserType;
        if (reportedContradictions.Add(code)) Analytics.Dispatch(ThinkingEventKey.event_aduser, -1, code);
    }

    public IaaConfigData? GetIaaConfigByType(IaaConfigType configType) => rules.GetValueOrDefault(configType);

    public bool GetShowInterstitialAdIsOpen(IaaConfigType configType) => GetIaaConfigByType(configType) is { IsOpen: not 0 };

    public bool IsShowInterstitialAd(IaaConfigType configType, PuzzleName puzzleLevel)
    {
        if (RuleInForce(configType) is not { } rule) return false;
        // Without data for the level, an open rule is enough and its conditions go untested.
        if (Player.GetLevelDataById(puzzleLevel) is not { PlayMode: var mode }) return true;
        var ads = AdsMgr.Instance;
        // EnterPuzzle is limited to free levels and SwitchLabel to ordinary modes outside
        // activities, while CompletePuzzle accepts any mode and measures its seconds by
        // GetInterstitialTime alone.
        return configType switch
        {
            IaaConfigType.EnterPuzzle => mode == PlayMode.PlayMode_Free && IsMet(rule, ads.GetInterstitialAndVideoTime()),
            IaaConfigType.SwitchLabel => IsOrdinary(mode) && !IsHideAd() && IsMet(rule, ads.GetInterstitialAndVideoTime()),
            IaaConfigType.CompletePuzzle => IsMet(rule, ads.GetInterstitialTime()),
            _ => true,
        };
    }

    public bool GetIsShowAdBanner(IaaConfigType cfgType)
    {
        if (RuleInForce(cfgType) is not { } rule || (cfgType == IaaConfigType.BannerPuzzle && IsHideAd())) return false;
        // The first "always" or "levels" condition decides alone; seconds conditions are passed
        // over. The level count must exceed the value: with 5, the banner starts at 6 completed
        // levels. A missing value reads as 0, so one completed level will do.
        var first = rule.ConditionType.FindIndex(kind => kind is AlwaysCondition or LevelsCondition);
        if (first < 0) return false;
        return rule.ConditionType[first] == AlwaysCondition || Player.GetLevelCompleteCount() > rule.ConditionVal.ElementAtOrDefault(first);
    }

    public bool CanRequestAdBanner() => false;

    /// <summary>The running level belongs to an activity, where no ads interrupt.</summary>
    public bool IsHideAd() => !PuzzleManager.Instance.Kind.AllowsAds;

    private static bool IsOrdinary(PlayMode mode) =>
        mode is PlayMode.PlayMode_Free or PlayMode.PlayMode_Ad or PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond;

    /// <summary>
    /// All pairs must hold: types 1 and 2 with values 10 and 60 ask for 10 completed levels and 60
    /// seconds. Zip stops at the shorter list, so a type without a value is ignored, and a rule
    /// with no pairs is met.
    /// </summary>
    private static bool IsMet(IaaConfigData rule, int seconds) => rule.ConditionType.Zip(rule.ConditionVal).All(pair => pair.First switch
    {
        LevelsCondition => Player.GetLevelCompleteCount() >= pair.Second,
        SecondsCondition => seconds >= pair.Second,
        _ => true,
    });

    /// <summary>
    /// The open check has already found the rule, so the lookup by index cannot miss.
    /// </summary>
    private IaaConfigData? RuleInForce(IaaConfigType type) =>
        userType == AdUserType.IAA && GetShowInterstitialAdIsOpen(type) ? rules[type] : null;

    private void TakeCampaign(string campaign, string adChannel)
    {
        Analytics.DispatchUserProperties(ThinkingPropertyKey.asset_ad_campaign, campaign);
        if (campaign == "") return;
        // Splitting an empty string would yield one empty piece, which every campaign name
        // contains, and all campaigns would then count as ad campaigns. Hence the empty list.
        userType = AdUserRule.ForCampaign(campaign, adChannel == "" ? [] : adChannel.Split('|'));
        if (userType == AdUserRule.Stored) return;
        // An IAP result has no cause here, so Become updates the user property without sending the
        // event.
        Become(userType, userType switch { AdUserType.IAA => Cause.AdCampaign, AdUserType.NotIAA => Cause.OtherCampaign, _ => null });
    }

    private void TakeOrganic()
    {
        userType = AdUserRule.ForOrganic();
        if (userType == AdUserRule.Stored) return;
        Become(userType, Cause.Organic);
        TypeChanged.Raise();
    }

    /// <summary>
    /// Sets memory and storage together so that they cannot drift apart. Raising TypeChanged is
    /// left to the caller.
    /// </summary>
    private void Become(AdUserType type, Cause? cause)
    {
        AdUserRule.Stored = userType = type;
        if (cause is not null) Analytics.Dispatch(ThinkingEventKey.event_aduser, (int)type, (int)cause);
        Analytics.DispatchUserProperties(ThinkingPropertyKey.asset_ad_user, (int)type);
    }
}
