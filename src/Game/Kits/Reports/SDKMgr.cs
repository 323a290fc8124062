namespace Brenvale.Game.Kits;

/// <summary>Hands reports to the maker's kit.</summary>
public sealed class SDKMgr : InnerSingleton<SDKMgr>
{
    public void ReportData(string tableName, string data) => PellixUtils.Instance.ReportData(tableName, data);
}
