using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.AdventureBoard;

/// <summary>Draws a floor of the adventure board as a railway, and drives the engine. Positions count along the way, from 0.</summary>
public sealed class AdventureDicePanel : Component
{
    private const float SecondsPerCell = 0.3f;
    private const float PauseBeforeMove = 0.2f;
    private const float RailOverlap = 6;

    /// <summary>Holds the cells, which are called DiceItem_1 and so on.</summary>
    public SceneObject DiceItemParent = null!;
    public Image Rail = null!;
    public AdventureEngine MoveItem = null!;

    private readonly List<AdventureDiceItem> way = [];

    public void InitUiInfo(IReadOnlyList<DiceItem> cells, int position, IReadOnlyCollection<int> spent)
    {
        foreach (var cell in DiceItemParent.Children) cell.SetActive(false);

        way.Clear();
        for (var i = 0; i < cells.Count; i++)
        {
            if (DiceItemParent.FindChild($"DiceItem_{cells[i].ItemIndex}")?.Get<AdventureDiceItem>() is not { } item) continue;

            item.Show(cells[i], i, isUsed: spent.Contains(i));
            way.Add(item);
        }

        Rail.ShowCopies(way.Zip(way.Skip(1)), LayRail);
        if (way.ElementAtOrDefault(position).OrNone() is { } stop)
            MoveItem.Stand(stop.Owner.LocalPosition, way[Math.Min(position + 1, way.Count - 1)].Owner.LocalPosition);
    }

    /// <summary>Drives to another cell; passed cells pay on the way on.</summary>
    public void PlayMove(int from, int to, Action onLanded)
    {
        var passed = Between(from, to);
        foreach (var cell in passed.Skip(1)) cell.Light(true);

        PopScores(from, to);
        Animate.Path(MoveItem.Owner, passed.ConvertAll(cell => cell.Owner.Position), passed.Count * SecondsPerCell)
            .Ease(Ease.Linear)
            .Delay(PauseBeforeMove)
            .OnDone(() =>
            {
                passed.ForEach(cell => cell.Light(false));
                onLanded();
            });
    }

    /// <summary>Shows what the cells after the first one pay; nothing on the way back.</summary>
    public void PopScores(int from, int to)
    {
        if (to < from) return;

        var passed = Between(from, to);
        for (var i = 1; i < passed.Count; i++) passed[i].PopScore(i * SecondsPerCell);
    }

    /// <summary>Lets the event of a cell float away; false when there was none left.</summary>
    public bool TakeEvent(int position) => way.ElementAtOrDefault(position).OrNone()?.TakeEvent() == true;

    private List<AdventureDiceItem> Between(int from, int to)
    {
        var cells = way.Skip(Math.Min(from, to)).Take(Math.Abs(to - from) + 1).ToList();
        if (to < from) cells.Reverse();
        return cells;
    }

    private static void LayRail(Image rail, (AdventureDiceItem First, AdventureDiceItem Second) ends)
    {
        var (first, second) = (ends.First.Owner.LocalPosition, ends.Second.Owner.LocalPosition);
        var way = second - first;
        rail.Owner.LocalPosition = (first + second) / 2;
        rail.Owner.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        rail.Owner.Rect!.Width = way.Length() + RailOverlap;
    }
}
