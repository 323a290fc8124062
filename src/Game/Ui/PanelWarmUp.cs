using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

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
        App.Current.Get<BackgroundWork>().Run(WireJson.PrepareRequests);
        App.Current.Get<BackgroundWork>().Run(SaveQueue.PrepareLines);

        // The runtime lists the members of an enumeration when it is first asked for one, and there are hundreds of goods.
        App.Current.Get<BackgroundWork>().Run(static () => _ = Enum.IsDefined(GoodsType.None));
        GameManager.Instance.OrNone()?.StartRoutine(ReadTables());
    }

    /// <summary>Reads the tables that nobody has used yet, one in a frame.</summary>
    private static IEnumerator ReadTables()
    {
        yield return null;
        LanguageManager.Instance.GetInfoByLevelNameID(1);
        yield return null;
        LanguageManager.Instance.GetInfoByLevelDesID(1);
        yield return null;
        EmblemTable.Of("");
        foreach (var table in typeof(LocalModelManager).GetProperties())
        {
            // Texts in languages that nobody reads would only take up memory.
            var isOfLanguage = table.Name.Contains("Split_", StringComparison.Ordinal);
            if (isOfLanguage || table.GetMethod is not { IsStatic: false } read) continue;
            yield return null;
            read.Invoke(LocalModelManager.Instance, null);
        }
    }
}
