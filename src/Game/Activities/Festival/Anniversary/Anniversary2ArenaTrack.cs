using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The arena's upright track: a row for every point, from the highest mark down to 0.</summary>
public sealed class Anniversary2ArenaTrack : Component
{
    /// <summary>Hidden; every row is a copy of it.</summary>
    public Anniversary2ArenaTaskItem Row = null!;

    public ScrollView Rows = null!;

    public void Show(List<AnniverTask> marks, int points)
    {
        var top = marks.Select(mark => mark.maxNum).DefaultIfEmpty().Max() + 1;
        Row.ShowCopies(Enumerable.Range(0, top + 1).Reverse(), (row, point) =>
        {
            row.Owner.Name = $"Point{point}";
            row.Init(marks.Find(mark => mark.maxNum == point), isLit: point <= points, isEnd: point == 0 || point == top);
        });
        CallLater(() => Rows.VerticalPosition = (float)points / top, 0);
    }
}
