/*
 * Carries one rule as plain public fields; a field that is never set stays 0, or an empty text
 * rather than null.
 */
namespace Brenvale.Protocol;

/// <summary>When interstitial ads may show.</summary>
public class InterstitialShowCfgData
{
    public int id;
    public int enable_strateg;
    public string mediaSource = "";
    public string campaign = "";
    public int adShowSeconds;
    public int isp_to_native_threshold_x;
    public int replace_ad_type;
    public int native_to_ispthreshold_y;
    public int rewarded_to_isp_threshold_z;
}
