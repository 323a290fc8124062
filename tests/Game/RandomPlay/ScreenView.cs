using System.Numerics;
using System.Text.RegularExpressions;
using Brenvale.Engine;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>What a player sees at one moment, so that two moments can be compared.</summary>
internal sealed partial class ScreenView
{
    // Less comes from a button that is still giving way to the press.
    private const float LeastMovement = 8;

    // Parts of a unit that count as a movement of the scene's camera.
    private const float CameraSteps = 10;

    private readonly Dictionary<Component, (object? Look, Vector2 Place)> things = [];

    /// <summary>The open panels, and how many web pages the game has opened beside its window.</summary>
    private readonly string panels;

    public ScreenView(App app)
    {
        var pages = ((HeadlessDesktop)app.Get<Device>().Desktop).Opened.Count;
        panels = string.Join(' ', [.. UIManager.Instance.OpenStates, pages]);
        if (Camera.Main is { } camera) things[camera] = (Vector3.Round(camera.Owner.Position * CameraSteps), default);
        foreach (var item in app.Get<ScreenOrder>().Items)
        {
            if (item.Alpha > 0 && item.Source.IsRunning && item.Source is not (TouchArea or Graphic { Alpha: 0 }))
                things[item.Source] = (LookOf(item.Source), CornerOf(item.Source));
        }
    }

    /// <summary>A control's or picture's place in the hierarchy, the same for all items of a list.</summary>
    public static string NameOf(SceneObject item) => Numbers().Replace(Sight.PathOf(item), "#").Replace("(Clone)", "");

    public bool HasSamePanelsAs(ScreenView other) => panels == other.panels;

    /// <summary>The names of what has appeared, moved or changed its looks.</summary>
    public IEnumerable<string> ChangesSince(ScreenView before) =>
        things.Keys.Where(thing => !IsSame(thing, before)).Select(thing => NameOf(thing.Owner));

    /// <summary>The names of what has gone.</summary>
    public IEnumerable<string> LossesSince(ScreenView before) =>
        before.things.Keys.Except(things.Keys).Select(thing => thing.IsDestroyed ? thing.Name : NameOf(thing.Owner));

    /// <summary>Moves also when the thing turns or grows.</summary>
    private static Vector2 CornerOf(Component thing) => thing.Rect is { } rect ? rect.LocalToScreen(rect.Area.Min) : default;

    private bool IsSame(Component thing, ScreenView before) => things.TryGetValue(thing, out var now)
        && before.things.TryGetValue(thing, out var then)
        && Equals(now.Look, then.Look)
        && Vector2.Distance(now.Place, then.Place) < LeastMovement;

    private static object? LookOf(Component thing) => thing switch
    {
        Text text => (text.Text, text.Color.WithAlpha(1)),
        Image image => (image.Sprite, image.FillAmount, image.Color.WithAlpha(1)),
        RawImage image => image.Texture,
        _ => null,
    };

    [GeneratedRegex(@"\d+")]
    private static partial Regex Numbers();
}
