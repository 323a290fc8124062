using Brenvale.Engine;
using Brenvale.Game.Tests.Records;

namespace Brenvale.Game.Tests.Pages;

/// <summary>Looks for pages that change although the player has only looked around there.</summary>
internal sealed class SamePageWalk(TestGame game, Action<GameState> open)
{
    private readonly PageHand hand = new(game, open);

    public List<string> Faults { get; } = [];

    private static UIManager Ui => UIManager.Instance;

    public void SkipWeek() => hand.SkipWeek();

    /// <param name="name">The name of the page; one panel may hold several.</param>
    /// <param name="panel">The panel.</param>
    public void Visit(string name, GameState panel)
    {
        if (!hand.TryOpen(panel)) return;
        var first = PageState.Of(panel);
        MoveLists(name, panel);

        // The objects of moved lists have changed their places.
        var hasTabs = new PageTabs(game, panel).TryVisit(() => MoveLists(name, panel));
        if (hasTabs && ListsOn(panel).Count == 0) Compare("after a look at its tabs");
        if (!hand.TryOpen(panel)) Faults.Add($"{name} does not open again.");
        else Compare("opened again");

        void Compare(string moment) =>
            Faults.AddRange(first.ChangesTo(name, PageState.Of(panel)).Select(change => $"{name} {moment}: {change.Change}"));
    }

    private static List<RecyclingList> ListsOn(GameState panel) =>
        Ui.GetObjByGameState(panel)!.GetAllBelow<RecyclingList>().FindAll(list => list.IsRunning);

    private void MoveLists(string name, GameState panel) =>
        Faults.AddRange(ListsOn(panel).SelectMany(list => new RowCheck(game, list).FindFaults(name)).Select(fault => $"{name}, {fault}"));
}
