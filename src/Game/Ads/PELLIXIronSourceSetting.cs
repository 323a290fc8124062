namespace Brenvale.Game.Ads;

/// <summary>Switches for work on ads; all are off in a release.</summary>
public static class PELLIXIronSourceSetting
{
    /// <summary>The start of the kits writes to the log.</summary>
    public static bool OPEN_DEBUG_LOG => false;

    /// <summary>A test screen starts the ads, not the game.</summary>
    public static bool OPEN_AD_TEST_VIEW => false;

    public static bool AD_AUTO_TEST_HELPER_OPEN => false;
}
