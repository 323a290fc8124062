/*
 * Translates list positions into templates and contents for one tab. The ids are collected once at
 * construction, while the number of columns is read from the fitting card row whenever it is
 * needed, so Count, RowOf and Bind follow the same width.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Progress;

/// <summary>The rows of one tab: the tab bar, for the cities their progress, the rows of cards, and room at the end.</summary>
internal sealed class AchievementRows(AchievementPanel panel, AchievementType type) : IListRows
{
    private readonly List<int> ids = type == AchievementType.City ? Manager.Cities.ConvertAll(city => city.Id) : ShownSystemIds();
    private readonly int leadingRows = type == AchievementType.City ? 2 : 1;

    /// <summary>
    /// The division rounds up: 7 cities in 3 columns need (7 + 2) / 3 = 3 card rows, and with 2
    /// leading rows and the end row the count is 6.
    /// </summary>
    public int Count => leadingRows + (ids.Count + Columns - 1) / Columns + 1;

    private static AchievementDataManager Manager => AchievementDataManager.Instance;

    private SceneObject CardRow => panel.List.FittingRow(panel.CardRow, panel.WideCardRow);

    private int Columns => CardRow.Children.Count;

    /// <summary>0 for an achievement that is not listed.</summary>
    public int RowOf(int achieveId) => ids.IndexOf(achieveId) is >= 0 and var position ? leadingRows + position / Columns : 0;

    public SceneObject TemplateOf(int index) => index == 0 ? panel.TabRow
        : index < leadingRows ? panel.ProgressRow
        : index < Count - 1 ? CardRow
        : panel.EmptyRow;

    public void Bind(SceneObject row, int index)
    {
        row.Get<AchievementBtnLayoutItem>()?.InitData(type);
        row.Get<AchievementCollectProgressItem>()?.RefreshCollectProgress();
        // Row 3 with 2 leading rows and 3 columns skips 3 ids and takes the next 3. Rows of other
        // templates lack this component and are passed over.
        row.Get<AchievementItemProxy>()?.InitData([.. ids.Skip((index - leadingRows) * Columns).Take(Columns)], type);
    }

    private static List<int> ShownSystemIds() =>
    [
        .. Manager.Systems.Where(achievement => !achievement.IsBadge).Select(counter => counter.Id),
        .. Manager.Systems.Where(achievement => achievement.IsBadge).DistinctBy(badge => badge.GroupId)
            .Select(badge => Manager.ShownInGroup(badge).Id),
    ];
}
