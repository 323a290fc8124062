using System.Diagnostics.CodeAnalysis;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Records;

/// <summary>
/// Finds the buttons of a panel that are worth a press. Of equal ones these are the first two and the last in sight when it opens. All
/// along its lists it is also one for each look of a row, and more as long as each leads elsewhere.
/// </summary>
/// <param name="game">The game that is played.</param>
/// <param name="panel">The panel.</param>
/// <param name="parts">The buttons of shared parts, with the panel on which they are pressed.</param>
internal sealed class ButtonSearch(TestGame game, GameState panel, Dictionary<string, GameState> parts)
{
    private const int MostOfAKind = 12, MostWindows = 6, MostPresses = 2;

    private readonly HashSet<string> known = [];
    private readonly Dictionary<string, List<string>> outcomes = [];
    private readonly Queue<PageTarget> targets = [];

    /// <summary>Adds what has come in sight at the end of a way.</summary>
    public void LookAround(string[] way)
    {
        var presses = way.Count(step => ListStep.Parse(step) is null);
        if (presses == MostPresses) return;
        foreach (var target in FindButtons(way, isMoved: presses < way.Length).OrderBy(target => !target.IsSample)) targets.Enqueue(target);
        var last = way is [.., var step] ? ListStep.Parse(step) : null;
        var start = last is null ? way : way[..^1];
        foreach (var next in last is null ? FirstSteps() : StepsAfter(last)) targets.Enqueue(new([.. start, $"{next}"]));
    }

    public bool TryNext([NotNullWhen(true)] out PageTarget? target)
    {
        while (targets.TryDequeue(out target))
        {
            if (target.IsSample || !outcomes.TryGetValue(target.Kind, out var others)) return true;
            if (others.Count < MostOfAKind && others.Distinct().Count() == others.Count) return true;
        }

        return false;
    }

    public void Note(PageTarget target, PagePress press)
    {
        if (!outcomes.TryGetValue(target.Kind, out var others)) outcomes[target.Kind] = others = [];
        others.Add(press.Way);
    }

    private IEnumerable<ListStep> FirstSteps() => PageList.On(game, panel).Where(list => known.Add(list.Id))
        .SelectMany(list => new[] { 1, -1 }.Where(list.HasMore).Select(way => new ListStep(list.Name, way)));

    private ListStep[] StepsAfter(ListStep step)
    {
        var list = PageList.On(game, panel).FirstOrDefault(list => list.Name == step.List);
        if (list?.HasMore(step.Windows) != true || Math.Abs(step.Windows) == MostWindows) return [];
        return [step with { Windows = step.Windows + Math.Sign(step.Windows) }];
    }

    private IEnumerable<PageTarget> FindButtons(string[] way, bool isMoved)
    {
        foreach (var buttons in PageView.Of(game, panel).Buttons
            .Where(button => button.Get<ActivityTab>() is null && !IsKnownPart(button)).GroupBy(button => PageView.NameOf(button.Name)))
        {
            var count = buttons.Count();
            foreach (var (index, button) in buttons.Index())
            {
                var name = index == 0 ? buttons.Key : $"{buttons.Key} {index + 1}";
                var part = $"{PartAbove(button)?.GetType()}";
                var row = RowButton.Of(button);
                var kind = $"{part} {buttons.Key} {row?.Look}";
                var isSample = (index < 2 || index == count - 1) && (row is null || !isMoved);
                var isNewPlace = known.Add($"{kind} {row?.Place ?? name}");
                if (isSample ? known.Add($"{part} {name}") : isNewPlace) yield return new([.. way, name], kind, isSample);
            }
        }
    }

    /// <summary>
    /// The bars of the main screens and other shared parts do the same everywhere, so the first panel stands for all. What a tapped reward
    /// does is up to its panel.
    /// </summary>
    private bool IsKnownPart(SceneObject button)
    {
        for (var at = button; at is not null && at.Name != "UIManager"; at = at.Parent)
        {
            if (PartOf(at) is not { } part || part is PriceButtonLook) continue;
            if (part is ExplainedReward or RewardTrackStep || at == UIManager.Instance.GetObjByGameState(panel)) return false;
            var key = $"{part.GetType().Name} {button.Name}";
            if (parts.TryAdd(key, panel)) return false;
            return parts[key] != panel;
        }

        return false;
    }

    private static Component? PartAbove(SceneObject button)
    {
        var at = button;
        while (at is not null && PartOf(at) is null) at = at.Parent;
        return at is null ? null : PartOf(at);
    }

    /// <summary>The component of this game that an object has.</summary>
    private static Component? PartOf(SceneObject item) =>
        item.Components.FirstOrDefault(part => part.GetType().Assembly == typeof(UIManager).Assembly);
}
