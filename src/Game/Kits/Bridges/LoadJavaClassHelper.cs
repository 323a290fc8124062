using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>The classes of the native kit by their names on the platform.</summary>
public static class LoadJavaClassHelper
{
    /// <summary>The table of reports about ads.</summary>
    public const string AndroidReportTableName = "pellix_ads";

    internal const string Utility = "com.pellix.base.util.NativeUtility";
    internal const string BitmapUtility = "com.pellix.base.util.BitmapUtility";
    internal const string Commons = "com.pellix.base.util.Commons";
    internal const string ApkDownloadManager = "com.pellix.base.util.ApkDownload.ApkDownloadManager";
    internal const string ReportUtils = "com.pellix.internalpush.PellixReportUtils";
    internal const string AdUtils = "com.pellix.ad.AdUtils";
    internal const string AdTestView = "com.pellix.PellixTestUtil";

    /// <summary>A class, or null with a warning when this platform has none of that name.</summary>
    public static JavaObject? LoadJavaClass(string name)
    {
        var bridge = App.Current.Get<JavaBridge>();
        if (bridge.Has(name)) return bridge.Find(name);
        Log.Warning("class not found " + name);
        return null;
    }

    public static JavaObject? getReportUtilsClass() => LoadJavaClass(ReportUtils);

    public static JavaObject? getAdUtilsClass() => LoadJavaClass(AdUtils);

    public static JavaObject? getAdTestViewClass() => LoadJavaClass(AdTestView);
}
