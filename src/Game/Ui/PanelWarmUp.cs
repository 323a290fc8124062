using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Prepares panels after the start, so that even their first opening fits into a frame.</summary>
public static class PanelWarmUp
{
    /// <summary>The templates to make: <c>content/ui/warm-up.csv</c> lists large panels that players open often, with their rows.</summary>
    public static IEnumerable<string> Templates => EmbeddedTable.Rows("warm-up.csv").Select(static cells => cells[0]);

    public static void Start()
    {
        if (!App.Current.Get<AssetStore>().IsShown) return;

        App.Current.Get<TemplateWarmUp>().Start("prefab/UI", Templates);
        App.Current.Get<FontBook>().OpenAll();

        // The system's names of months and its signs for numbers are read when the first date is written.
        var culture = LanguageManager.Instance.Culture;
        App.Current.Get<BackgroundWork>().Run(() => _ = DateTime.UnixEpoch.ToString("d MMM yyyy", culture));

        // The first name asked for reads the table of all.
        LanguageManager.Instance.GetInfoByLevelNameID(1);
    }
}
