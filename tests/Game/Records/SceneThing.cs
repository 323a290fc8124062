using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Pets;

namespace Brenvale.Game.Tests.Records;

/// <summary>Something in space that moves as one: a mesh, a light, a camera, a sign, or a figure with all its limbs.</summary>
internal sealed class SceneThing(SceneObject owner, IReadOnlyList<Component> parts)
{
    private const float MostWay = 0.001f;

    /// <summary>What models are usually made of.</summary>
    private static readonly string[] plainMaterials = ["Backdrop", "Glass", "Glow", "Metal", "Paint"];

    public SceneObject Owner => owner;

    /// <summary>Whether it stands on a page, and not in the scene.</summary>
    public bool IsOnPage => IsBelowPage(owner);

    /// <summary>Whether there is more than light and a view.</summary>
    public bool HasModel => parts.Any(part => part is Renderer);

    /// <summary>Where it is in the scene or on its part of the page.</summary>
    public Matrix4x4 Place { get; } =
        Line(owner).Last().Parent is { } page && Matrix4x4.Invert(page.ToWorld, out var toPage) ? owner.ToWorld * toPage : owner.ToWorld;

    private Vector3 Scale => Matrix4x4.Decompose(Place, out var size, out _, out _) ? size : Vector3.One;

    /// <summary>The limbs of a figure belong together, and so do the parts of a sign.</summary>
    public static SceneObject OwnerOf(Component part) =>
        Line(part.Owner).FirstOrDefault(item => item.Get<Animator>() is not null || IsSign(item)) ?? part.Owner;

    public static bool IsBelowPage(SceneObject item) => Line(item).Last().Parent is not null;

    /// <summary>A copy has the name of its template; other objects often share theirs and are known by their parent.</summary>
    public static string NameOf(SceneObject item)
    {
        var (name, parent) = (OwnNameOf(item), item.Parent);
        return name != item.Name || parent is null || OwnNameOf(parent) == name ? name : $"{OwnNameOf(parent)}/{name}";
    }

    public static string Describe(Color colour) => $"{colour}"[1..7];

    /// <param name="earlier">Where it was a frame ago: what is on its way has no place worth telling.</param>
    public string Describe(Matrix4x4 earlier)
    {
        var place = Line(owner).Any(Swings) ? [] : Line(owner).Any(Wanders) ? [DescribeSize(Scale)] : DescribePlace(earlier);
        string[] words = [.. place, .. TurnsInSign().Distinct(), .. parts.SelectMany(Looks).Distinct()];
        return string.Join(": ", new[] { NameOf(owner), string.Join(", ", words.Where(word => word != "")) }.Where(text => text != ""));
    }

    /// <summary>The object and all above it, as far as they have no place in a canvas.</summary>
    private static IEnumerable<SceneObject> Line(SceneObject item)
    {
        yield return item;
        while (item.Parent is { Rect: null } parent) yield return item = parent;
    }

    private static bool IsSign(SceneObject item) => item.Get<Billboard>() is not null;

    private static bool Swings(SceneObject item) => item.Get<Tween>() is { Loops: < 0 };

    /// <summary>Moves by itself, but keeps its size.</summary>
    private static bool Wanders(SceneObject item) =>
        item.Components.Any(part => part is PetAIController or Flight { IsResting: false } or Time_clock);

    private static IEnumerable<string> Looks(Component part) => part is FlatRenderer
        ? [.. UsualLooks(part), .. ChangedLooks.Of(part.Owner, _ => "")]
        : UsualLooks(part);

    private static IEnumerable<string> UsualLooks(Component part) => part switch
    {
        Camera camera =>
        [
            camera.IsOrthographic ? $"{Round(camera.OrthographicSize)} high" : $"{camera.FieldOfView:0}°",
            camera.Clear == ClearMode.Color ? Tint(camera.Background.WithAlpha(1)) : $"{camera.Clear}",
        ],
        Light light => [$"{Describe(light.Color)} {Round(light.Intensity)}"],
        WorldText text => [text.Text, Tint(text.Color)],
        SpriteRenderer sign => [Path.GetFileNameWithoutExtension(sign.Sprite?.Name) ?? "", Tint(sign.Color)],
        SolidRenderer mesh =>
        [
            .. mesh.SharedMaterials.Select(material => material.Name).Except(plainMaterials),
            .. ColoursOf(mesh).Select(Tint),
        ],
        _ => [],
    };

    private static IEnumerable<Color> ColoursOf(SolidRenderer mesh) =>
        mesh.Values is { } values ? [values.Color] : mesh.SharedMaterials.Select(material => material.Color);

    private static string Tint(Color colour)
    {
        var opacity = colour.A < 1 ? colour.A.ToString("0%", CultureInfo.InvariantCulture) : "";
        return colour.WithAlpha(1) == Color.White ? opacity : $"{Describe(colour)} {opacity}".TrimEnd();
    }

    private static string OwnNameOf(SceneObject item) => PageView.NameOf(item.Name).Split('@')[0];

    private static string Round(float value) => (MathF.Round(value, 1) + 0).ToString(CultureInfo.InvariantCulture);

    private static string Round(Vector3 vector) => $"{Round(vector.X)} {Round(vector.Y)} {Round(vector.Z)}";

    private static string DescribeTurn(Quaternion rotation)
    {
        var (x, y, z) = (Degrees(Angles.Of(rotation).X), Degrees(Angles.Of(rotation).Y), Degrees(Angles.Of(rotation).Z));
        return (x, y, z) == (0, 0, 0) ? "" : (x, z) == (0, 0) ? $"turned {y}" : $"turned {x} {y} {z}";

        static int Degrees(float angle) => (int)MathF.Round(angle) % 360;
    }

    private static string DescribeSize(Vector3 size) => Round(size).Split(' ').Distinct().ToList() switch
    {
        ["1"] => "",
        [var same] => $"size {same}",
        _ => $"size {Round(size)}",
    };

    /// <summary>How all but the lights of a sign stand to the viewer, whom the sign itself always faces.</summary>
    private IEnumerable<string> TurnsInSign() => IsSign(owner)
        ? parts.Where(part => part is not Light).Select(part => DescribeTurn(Quaternion.Inverse(owner.Rotation) * part.Owner.Rotation))
        : [];

    private IEnumerable<string> DescribePlace(Matrix4x4 earlier)
    {
        var way = Place - earlier;
        var turn = IsSign(owner) ? 0 : MathF.Abs(way.M11) + MathF.Abs(way.M22) + MathF.Abs(way.M33);
        if (way.Translation.Length() + turn > MostWay) return ["moves"];

        Matrix4x4.Decompose(Place, out var size, out var rotation, out var point);
        var animation = owner.Get<Animator>()?.Current.Name;
        return
        [
            Round(point), IsSign(owner) ? "" : DescribeTurn(rotation), DescribeSize(size),
            string.IsNullOrEmpty(animation) ? "" : $"plays {animation}",
        ];
    }
}
