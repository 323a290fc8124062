using Brenvale.Engine;

namespace Brenvale.Game.Tests.Pages;

/// <summary>The tabs of an open panel.</summary>
internal sealed class PageTabs(TestGame game, GameState panel)
{
    private const float Answering = 0.8f;

    private static UIManager Ui => UIManager.Instance;

    private List<IGrouping<SceneObject?, Toggle>> Rows =>
    [
        .. Ui.GetObjByGameState(panel)!.GetAllBelow<Toggle>().Where(tab => tab is { IsRunning: true, Group: not null })
            .GroupBy(tab => tab.Owner.Parent).Where(tabs => tabs.Count() > 1 && tabs.Any(tab => tab.IsOn)),
    ];

    /// <summary>The places of the chosen tabs in their rows.</summary>
    public List<int> Chosen => [.. Rows.Select(tabs => tabs.ToList().FindIndex(tab => tab.IsOn))];

    /// <summary>Looks at all tabs and returns to the first; false when there are none, or they lead elsewhere.</summary>
    /// <param name="look">Runs on each of them.</param>
    public bool TryVisit(Action? look = null)
    {
        var hasTabs = false;
        foreach (var tabs in Rows)
        {
            var chosen = tabs.First(tab => tab.IsOn);
            foreach (var tab in tabs.Where(tab => tab != chosen).Append(chosen))
            {
                if (!TryClick(tab)) continue;
                hasTabs = true;
                if (Ui.GetCurrentStateWithoutNotices() != panel) return false;
                look?.Invoke();
            }
        }

        return hasTabs;
    }

    /// <summary>Chooses the tabs at these places.</summary>
    public void Choose(List<int> places)
    {
        foreach (var (tabs, place) in Rows.Zip(places))
        {
            if (tabs.ElementAtOrDefault(place) is { IsOn: false } tab) TryClick(tab);
        }
    }

    private bool TryClick(Toggle tab)
    {
        if (tab.IsDestroyed || !game.Hand.Sight.CanTouch(tab.Owner)) return false;
        game.Hand.Click(tab.Owner);
        game.Settle(Answering);
        return true;
    }
}
