using Brenvale.Engine;

namespace Brenvale.Game.Tests.Records;

/// <summary>What a player sees in space, in the scene and on pages: models, signs and effects, lights, the sky, and from where.</summary>
internal sealed class SceneView
{
    private const string Pages = "pages", Separator = "; ", Nothing = "nothing is seen";

    private readonly Dictionary<string, List<string>> known = [];
    private string shown = Nothing;

    /// <summary>What has changed in the open scene and on pages since each was last seen.</summary>
    public IEnumerable<(string Place, string Changes)> Update(App app)
    {
        var before = Things().ToDictionary(thing => thing.Owner, thing => thing.Place);
        app.Frames();
        var things = Things().ToLookup(thing => thing.IsOnPage);
        var scene = things[false].Any(thing => thing.HasModel) ? app.Get<Scenes>().Active : Nothing;
        List<string> changes = scene == shown ? [] : [scene];
        shown = scene;
        if (scene != Nothing) changes.AddRange([.. Compare(scene, things[false].Select(Describe)), .. Compare("sky", [Sky()])]);
        (string Place, IEnumerable<string> Changes)[] places =
            [("3D scene", changes), ("3D on pages", Compare(Pages, things[true].Select(Describe)))];
        return [.. places.Where(place => place.Changes.Any()).Select(place => (place.Place, string.Join(Separator, place.Changes)))];

        string Describe(SceneThing thing) => thing.Describe(before.GetValueOrDefault(thing.Owner, thing.Place));
    }

    /// <summary>What stands on pages, and what the layers of a camera show.</summary>
    private static IEnumerable<SceneThing> Things()
    {
        var parts = App.Current.World.FindComponents<Component>().Where(part => part.IsRunning).ToList();
        var layers = parts.OfType<Camera>().Where(camera => camera.SeesScene).Aggregate(0, (layers, camera) => layers | camera.Mask);
        return parts.Where(IsSeen).GroupBy(SceneThing.OwnerOf, (owner, parts) => new SceneThing(owner, [.. parts]));

        bool IsSeen(Component part) => part switch
        {
            Camera camera => camera.SeesScene,

            // When the last sparks of a burst go out is drawn.
            ParticleEffect { IsLooping: true, IsPlaying: false } => false,
            Renderer => (layers >> part.Owner.Layer & 1) != 0 || SceneThing.IsBelowPage(part.Owner),
            _ => part is Light,
        };
    }

    private static string Sky()
    {
        var sky = Ambience.Current;
        Color[] colours = [sky.BackgroundTop, sky.BackgroundHorizon, sky.BackgroundTable, sky.Sky, sky.Equator, sky.Ground];
        return $"Sky: {string.Join(' ', colours.Select(SceneThing.Describe))}";
    }

    private static string NameOf(string thing) => thing.Split(':')[0];

    private List<string> Compare(string place, IEnumerable<string> things)
    {
        var now = things.GroupBy(thing => thing, (thing, same) => same.Count() is > 1 and var count ? $"{thing} ×{count}" : thing).ToList();
        var then = known.GetValueOrDefault(place, []);
        known[place] = now;
        return [.. now.Except(then), .. then.Select(NameOf).Except(now.Select(NameOf)).Select(name => $"no more {name}")];
    }
}
