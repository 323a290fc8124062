/*
 * Turns themes into a flat list of rows for a recycling list. The constructor adds the rows in the
 * order of the themes, and they don't change afterwards. A row is either a kit with no levels, or
 * Kit.None with one or two levels; Bind relies on this to pick the component that the row's
 * template carries.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.TieIns;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Home;

/// <summary>The rows of a kit list: one for each kit and one for each two single levels.</summary>
internal sealed class KitListRows : IListRows
{
    private readonly List<Row> rows = [];
    private readonly SceneObject levelShelf = Resources.Load<SceneObject>(KitLevelList.ShelfTemplate)!;

    public KitListRows(IEnumerable<ThemeData> themes)
    {
        foreach (var theme in themes)
        {
            if (theme.ThemeType == ThemeType.Kit) AddKit((Kit)IdList.Number(theme.IdArray));
            else if (theme.ThemeType == ThemeType.Level) AddLevels(theme.IdArray);
        }
    }

    public int Count => rows.Count;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    /// <summary>-1 when the kit is not listed.</summary>
    public int IndexOf(Kit kit) => rows.FindIndex(row => row.Kit == kit && kit != Kit.None);

    /// <summary>
    /// Gives -1 when no row holds the level. Kit rows have an empty array and so never match.
    /// </summary>
    public int IndexOf(PuzzleName level) => rows.FindIndex(row => row.Levels.Contains(level));

    public SceneObject TemplateOf(int index) => rows[index].Template;

    public void Bind(SceneObject row, int index)
    {
        var (_, kit, levels) = rows[index];
        if (kit != Kit.None) row.Get<KitItem>()!.SetKitName(kit);
        else row.Get<LevelCardRow>()!.Show(levels, null, -1, City.None);
    }

    private static bool IsOffered(PuzzleName level) => Player.LevelDataDic.ContainsKey(level)
        && (level != PuzzleName.Tamberlo || (!CNChannelTools.Instance.IsHuaWeiOverSeas() && TamberloManager.Instance.IsShowPuzzle()));

    private void AddKit(Kit kit)
    {
        // Leaves out kits that have no record, are locked or upcoming, or already have a row.
        if (Player.GetKitDataById(kit) is not { IsUnlocked: true } || Player.IsKitUpcoming(kit) || IndexOf(kit) >= 0) return;
        rows.Add(new Row(KitItem.TemplateOf(ActivityKits.IsListedAsActivity(kit)), kit, []));
    }

    private void AddLevels(string ids)
    {
        // Repeats within one theme are dropped before the levels are paired, so they leave no gap.
        // If all are offered, "11_12_12_13" gives one row with 11 and 12 and a second with 13
        // alone.
        var levels = ids.Split('_').Select(id => (PuzzleName)IdList.Number(id)).Distinct().Where(IsOffered);
        rows.AddRange(levels.Chunk(2).Select(pair => new Row(levelShelf, Kit.None, pair)));
    }

    private sealed record Row(SceneObject Template, Kit Kit, PuzzleName[] Levels);
}
