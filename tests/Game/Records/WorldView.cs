using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Activities.Jigsaw;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player meets beside the panels: events, and what stands on the island, in the house or on a jigsaw's board.</summary>
internal sealed class WorldView
{
    private const float ViewStep = 10;

    /// <summary>Parts of a build place that stand there before the player builds.</summary>
    private static readonly string[] partsOfPlaces = ["Flag", "Plot", "Blocker"];

    private readonly Dictionary<string, List<string>> known = [];
    private string view = "";

    /// <summary>What has changed since the last call. What is out of sight meanwhile counts as unchanged.</summary>
    public List<string> Update()
    {
        List<string> changes = [.. Compare("events", Events())];
        if (App.Current.World.FindComponent<JigsawBoardView>() is { } board) changes.AddRange(Compare("jigsaw", Pieces(board)));
        if (Stage() is { } slots) changes.AddRange(Compare("stage", Models(slots)));
        if (PlacingScene.Current is not { } scene) return changes;
        changes.AddRange(Compare(scene.GetType().Name, [.. Pieces(scene), .. Buildings(scene)]));
        if (!UIManager.Instance.IsShown(GameState.MyWorld) && ViewOf(scene) != view) changes.Add(view = ViewOf(scene));
        return changes;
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

    private static IEnumerable<string> Pieces(PlacingScene scene) => scene.Pieces.Select(piece =>
    {
        var (place, mark) = (piece.Current, piece.Owner.FindChild("Plane")?.IsActive == true ? ", marked" : "");
        var where = string.Create(CultureInfo.InvariantCulture, $"{place.Position.X:0} {place.Position.Z:0}, turned {place.Angle:0}");
        var size = place.Scale is 1 ? "" : string.Create(CultureInfo.InvariantCulture, $", size {place.Scale:0.0}");
        return $"{piece.Name.Split('@')[0]} at {where}{size}{mark}";
    });

    /// <summary>The places on which a character or a pet is shown.</summary>
    private static List<SceneObject>? Stage() => App.Current.World.FindComponent<CharacterShowSceneController>()?.CharacterSlots
        ?? App.Current.World.FindComponent<PetShowSceneController>()?.PetSlots;

    private static IEnumerable<string> Models(IEnumerable<SceneObject> slots) =>
        from slot in slots
        from model in slot.Children.Where(model => model.IsActive)
        select string.Create(CultureInfo.InvariantCulture, $"{PageView.NameOf(model.Name)} on the stage, turned {slot.LocalAngles.Y:0}");

    /// <summary>Roughly, since the camera glides.</summary>
    private static string ViewOf(PlacingScene scene)
    {
        var camera = scene.ViewCamera.Owner;
        return $"seen from {Describe(camera.Position / ViewStep)} towards {Describe(camera.Forward * ViewStep)}";

        static string Describe(Vector3 point) => $"{MathF.Round(point.X) + 0} {MathF.Round(point.Y) + 0} {MathF.Round(point.Z) + 0}";
    }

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
