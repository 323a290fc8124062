using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Empty panels in place of those that are still to be made, so that their states can open.</summary>
internal static class EmptyPanels
{
    public static void Add()
    {
        var content = App.Current.Get<AssetStore>();
        var missing = PanelTable.All.Select(panel => panel.Template + ".xml").Distinct().Where(file => content.Find(file) is null);
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [.. missing.Select(file => (file, "<panel fill=\"true\"/>"u8.ToArray()))]);
        Bundle.Open(bundle.ToArray(), "panels");
    }
}
