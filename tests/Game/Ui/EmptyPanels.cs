using Brenvale.Engine;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Ui;

/// <summary>Empty panels for the states in <c>UnbuiltPanels.txt</c>. Any other missing template is a fault.</summary>
internal static class EmptyPanels
{
    private const string Mark = "UnbuiltPanel";

    public static IReadOnlySet<GameState> Unbuilt { get; } =
        File.ReadLines(Path.Combine(AppContext.BaseDirectory, "Ui", "UnbuiltPanels.txt")).Select(Enum.Parse<GameState>).ToHashSet();

    public static bool IsMissing(PanelInfo panel) => App.Current.Get<AssetStore>().Find(panel.Template + ".xml") is null;

    /// <summary>True while the state is open with an empty panel.</summary>
    public static bool IsShown(GameState state) => UIManager.Instance.GetObjByGameState(state)?.FindDeep(Mark) is not null;

    public static void Add()
    {
        var files = Unbuilt.Select(state => PanelTable.Of(state)!).Where(IsMissing).Select(panel => panel.Template + ".xml").Distinct();
        var template = System.Text.Encoding.UTF8.GetBytes($"""<panel fill="true"><panel id="{Mark}"/></panel>""");
        var bundle = new MemoryStream();
        BundleFile.Write(bundle, [.. files.Select(file => (file, template))]);
        Bundle.Open(bundle.ToArray(), "panels");
    }
}
