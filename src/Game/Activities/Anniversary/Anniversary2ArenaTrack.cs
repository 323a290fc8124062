using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The arena's upright track: a row for every point, from the highest mark down to 0.</summary>
public sealed class Anniversary2ArenaTrack : Component
{
    private const float SecondsForPoint = 1;

    /// <summary>Hidden; every row is a copy of it.</summary>
    public Anniversary2ArenaTaskItem Row = null!;

    public ScrollView Rows = null!;

    private readonly Dictionary<int, Anniversary2ArenaTaskItem> points = [];

    public void Show(List<AnniverTask> marks, int reached)
    {
        var top = marks.Select(mark => mark.maxNum).DefaultIfEmpty().Max() + 1;
        Row.ShowCopies(Enumerable.Range(0, top + 1).Reverse(), (row, point) =>
        {
            points[point] = row;
            row.Owner.Name = $"Point{point}";
            row.Init(MarkAt(marks, point), isLit: point <= reached, isEnd: point == 0 || point == top);
        });
        var claimable = marks.Find(mark => mark.taskStatus == AnniverTaskStatus.CanExchange);
        CallLater(() => Rows.VerticalPosition = (float)(claimable?.maxNum ?? reached) / top, 0);
    }

    /// <summary>Lights the points that a battle has brought, one after another.</summary>
    public void LightUp(List<AnniverTask> marks, int before, int after)
    {
        for (var point = before + 1; point <= after; point++)
        {
            if (points.GetValueOrDefault(point).OrNone() is not { } row) continue;
            var mark = MarkAt(marks, point);
            Animate.Call((point - before) * SecondsForPoint, () => row.Init(mark, isLit: true, isGrowing: true), row);
        }
    }

    private static AnniverTask? MarkAt(List<AnniverTask> marks, int point) => marks.Find(mark => mark.maxNum == point);
}
