using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Ads;

/// <summary>Knows by which rules for ads the player is treated.</summary>
public sealed class AdUserManager : InnerSingleton<AdUserManager>
{
    [Pending("ads")]
    public IaaConfigData? GetIaaConfigData(IaaConfigType type) => null;

    /// <summary>Raised whenever the rules are set, also when they stay the same.</summary>
    [Pending("ads")]
    public Action? ChangeToIAPAction;

    [Pending("ads")]
    public bool GetIsShowAdBanner(IaaConfigType cfgType) => false;

    [Pending("ads")]
    public bool IsShowInterstitialAd(IaaConfigType type, PuzzleName level) => false;

    [Pending("ads")]
    public AdUserType GetAdUserType() => AdUserType.Normal;

    /// <summary>Reports a player who seems to have changed sides, once a run for each pair of sides.</summary>
    [Pending("ads")]
    public void ReportAdUserErrorVar(AdUserType curUserType, AdUserType targetUserType)
    {
    }

    [Pending("ads")]
    public void Init()
    {
    }

    [Pending("ads")]
    public IaaConfigData? GetIaaConfigByType(IaaConfigType type) => null;

    [Pending("ads")]
    public void UpdateDataFromServer(List<IaaConfigConfig> rules)
    {
    }

    [Pending("ads")]
    public void CheckConversionData(string setting)
    {
    }

    [Pending("ads")]
    public void ChangeIaaToNotIaa()
    {
    }

    [Pending("ads")]
    public bool GetShowInterstitialAdIsOpen(IaaConfigType type) => false;
}
