using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Tests.Journey;

namespace Brenvale.Game.Tests.Records;

/// <summary>What the pictures show that the game takes of its models and its screen.</summary>
internal sealed class PhotoView
{
    private const int MostThings = 12;

    private readonly SortedDictionary<string, (Camera Camera, string Text)> photos = new(StringComparer.Ordinal);
    private readonly Dictionary<Camera, string> live = [];
    private readonly string folder;
    private readonly HashSet<string> saved;

    public PhotoView(App app)
    {
        folder = app.Get<Device>().Desktop.PicturesFolder;
        saved = [.. SavedFiles()];

        // A camera tells only what its layers show.
        foreach (var layer in new[] { Layers.Default, Layers.Ui })
        {
            var watcher = new SceneObject($"{nameof(PhotoWatcher)} {layer}") { IsKept = true, Layer = layer };
            watcher.Add<PhotoWatcher>().Taken = Note;
        }
    }

    /// <summary>
    /// The last picture of each camera since the last call, and the sizes of those that the player has got as files. Of a camera that
    /// draws all the time, only a picture that differs.
    /// </summary>
    public List<string> Update()
    {
        var taken = photos.Values.Where(photo => live.GetValueOrDefault(photo.Camera) != photo.Text).Select(photo => photo.Text).ToList();
        live.Clear();
        foreach (var (camera, text) in photos.Values)
        {
            if (camera.OrNone()?.Target != null) live[camera] = text;
        }

        photos.Clear();
        taken.AddRange(SavedFiles().Where(saved.Add).Select(PictureFile.TryRead)
            .Select(picture => picture is null ? "saves no picture" : $"saves {picture.Width} x {picture.Height}"));
        return taken;
    }

    private static string Describe(Camera camera)
    {
        var view = new SceneThing(camera.Owner, [camera]);
        var content = camera.SeesScene ? ThingsSeenBy(camera) : PageView.ContentOf(Traveller.Front);
        return $"{view.Describe(view.Place)}, {camera.PixelWidth:0} x {camera.PixelHeight:0}, shows {content}";
    }

    private static string ThingsSeenBy(Camera camera)
    {
        var things = App.Current.World.FindComponents<Renderer>()
            .Where(part => part.IsRunning && (camera.Mask >> part.Owner.Layer & 1) != 0 && !SceneThing.IsBelowPage(part.Owner))
            .Where(part => IsInView(camera.WorldToViewport(CentreOf(part))))
            .Select(part => SceneThing.NameOf(SceneThing.OwnerOf(part))).Distinct();
        return ShortList.Join([.. things], MostThings);
    }

    /// <summary>Of an effect, where it starts: how far its particles have flown is drawn.</summary>
    private static Vector3 CentreOf(Renderer part) => part is ParticleEffect ? part.Owner.Position : part.Bounds.Centre;

    private static bool IsInView(Vector3 point) => point is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };

    private IEnumerable<string> SavedFiles() => !Directory.Exists(folder) ? []
        : Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);

    private void Note(Camera camera) => photos[camera.Name] = (camera, Describe(camera));
}
