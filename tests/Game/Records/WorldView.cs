using System.Globalization;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Home;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player meets beside the panels: events, entrances, what was built on the island, and a jigsaw's board.</summary>
internal sealed class WorldView
{
    /// <summary>Parts of a build place that stand there before the player builds.</summary>
    private static readonly string[] partsOfPlaces = ["Flag", "Plot", "Blocker"];

    private readonly Dictionary<string, List<string>> known = [];

    /// <summary>What has changed since the last call. What is out of sight meanwhile counts as unchanged.</summary>
    public List<string> Update()
    {
        List<string> changes = [.. Compare("events", Events())];
        if (App.Current.World.FindComponent<JigsawBoardView>() is { } board) changes.AddRange(Compare("jigsaw", Pieces(board)));
        if (PlacingScene.Current is { } scene) changes.AddRange(Compare(scene.GetType().Name, Buildings(scene)));
        return changes;
    }

    /// <summary>Which entrances have come, gone, or got or lost a dot since the last call; none where another screen covers them.</summary>
    /// <param name="column">Those of a screen.</param>
    /// <param name="used">Those that the player has clicked. Outside my world, only these count.</param>
    public IEnumerable<string> Update(EntranceColumn column, IReadOnlySet<string> used)
    {
        var entrances = column.Owner.GetAllBelow<ActivityEnterBase>().ConvertAll(entrance => entrance.Owner)
            .FindAll(entrance => column is FunctionEnterPanel || used.Contains(entrance.Name));
        return entrances.Count == 0 ? [] : Compare($"{column.GetType()}", entrances.SelectMany(SignsOf).Order(StringComparer.Ordinal));
    }

    private IEnumerable<string> Compare(string group, IEnumerable<string> things)
    {
        var (before, now) = (known.GetValueOrDefault(group, []), things.Distinct().ToList());
        known[group] = now;
        return [.. now.Except(before), .. before.Except(now).Select(thing => $"no more {thing}")];
    }

    private static IEnumerable<string> Events()
    {
        foreach (var activity in OverallActivityManager.Instance.ActivitiesInOrder().Where(activity => activity.IsOverAllActivated()))
        {
            yield return $"event {activity.Kind}";
            if (activity.WantsAttention) yield return $"dot on event {activity.Kind}";
        }
    }

    private static IEnumerable<string> SignsOf(SceneObject entrance) =>
        entrance.GetAllBelow<RedDot>() is [] ? [entrance.Name] : [entrance.Name, $"dot on {entrance.Name}"];

    private static IEnumerable<string> Pieces(JigsawBoardView board) => board.Owner.GetAllBelow<JigsawPuzzleItem>().Select(
        piece => string.Create(
            CultureInfo.InvariantCulture,
            $"{piece.Name} at {piece.Piece.Centre.X:0} {piece.Piece.Centre.Y:0}, {piece.Piece.JigsawDirection}"));

    private static IEnumerable<string> Buildings(PlacingScene scene) =>
    [
        .. scene.Owner.GetAllBelow<BuildPlace>().SelectMany(place => NamesOn(place.Owner, place.Number)),
        .. scene.Owner.GetAllBelow<PetPlace>().SelectMany(place => NamesOn(place.Walker, place.Number)),
    ];

    private static IEnumerable<string> NamesOn(SceneObject place, int number) => place.Children
        .Where(thing => thing.IsActive && !partsOfPlaces.Contains(thing.Name))
        .Select(thing => $"{PageView.NameOf(thing.Name)} on place {number}");
}
