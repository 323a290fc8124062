/*
 * Plays scripted steps against a sample scene and records, step by step, what the recording device
 * was given that it was not given in the step before. Play drives it all: Do carries out the
 * commands of a step, one more frame runs, CheckTextures looks for outdated pixels, and Tell
 * writes the differences into the result. An "open" has to come before commands that look up
 * objects, since they search below the opened root.
 */
using System.Globalization;
using System.Numerics;
using Brenvale.Engine.Tests.Rendering;
using Brenvale.Tests.Records;

namespace Brenvale.Engine.Tests.Records;

/// <summary>
/// A scene of a few objects that somebody uses. It tells after each step what the graphics card gets and did not get before.
/// </summary>
internal sealed class DrawnScene : IDisposable
{
    private const float DragSeconds = 0.2f;
    private readonly App app = new(new AppOptions { ContentFolder = AppContext.BaseDirectory, Width = 360, Height = 640 });
    private readonly SketchDevice device = new();
    private readonly Hand hand;
    private readonly Dictionary<string, string> seen = [];
    /// <summary>
    /// Holds the parts of the last step only, so something that goes away for one step is told
    /// again when it returns.
    /// </summary>
    private HashSet<string> before = [];
    private SceneObject? root;

    public DrawnScene(string template)
    {
        app.Log.ThrowsErrors = true;
        hand = new Hand(app);
        Painter.Current.UseDevice(device);
        SampleScene.Prepare(app, template);
    }

    /// <summary>What came of the steps, by their names.</summary>
    public IReadOnlyDictionary<string, string> Play(IEnumerable<string> steps)
    {
        foreach (var step in steps)
        {
            // The first word of a step is only its label: "03 click Play; wait 0.5" runs two
            // commands. Without a space IndexOf gives -1, so the text is taken from 0 and "open"
            // alone works too.
            foreach (var command in step[(step.IndexOf(' ') + 1)..].Split("; ")) Do(command.Split(' '));
            app.Frames(1);
            CheckTextures(step);
            Tell(step);
        }

        Assert.DoesNotContain(app.Log.Lines, line => line.Level == LogLevel.Error);
        return seen;
    }

    public void Dispose() => app.Dispose();

    private void Do(string[] words)
    {
        switch (words[0])
        {
            case "open": Open(); break;
            // The cast cuts off a fraction of a frame.
            case "wait": app.Frames((int)(Number(words[1]) / AppSteps.Frame)); break;
            case "click": hand.Click(words[1]); break;
            case "press": hand.Press(words[1]); break;
            case "release": hand.Release(); break;
            case "drag": hand.Drag(words[1], new Vector2(Number(words[2]), Number(words[3])), DragSeconds); break;
            case "wheel": hand.Wheel(words[1], (int)Number(words[2])); break;
            // The split at spaces is undone here, but a text can't contain "; ", which would end
            // the command.
            case "type": hand.Type(string.Join(' ', words[1..])); break;
            case "keys": hand.Key([.. words[1..].Select(Enum.Parse<Key>)]); break;
            case "resize": app.Screen.Resize((int)Number(words[1]), (int)Number(words[2])); break;
            case "language": app.Get<FontBook>().Language = words[1]; break;
            case "set": Set(words[1].Split('.'), string.Join(' ', words[2..])); break;
            case "show" or "hide": root!.FindDeep(words[1])!.SetActive(words[0] == "show"); break;
            default: throw new ArgumentException($"There is no command {words[0]}.");
        }
    }

    /// <summary>Writes a value as templates do: "Sun.Light.Intensity" of a component, "Crate.LocalScale" of an object.</summary>
    private void Set(string[] path, string text)
    {
        // These three names win over an object of the same name in the scene.
        object target = path[0] switch
        {
            "Clock" => app.Clock,
            "Ambience" => Ambience.Current,
            "Quality" => Quality.Current,
            var name => root!.FindDeep(name)!,
        };
        // With three words the middle one is the type name of a component. Single throws if the
        // object has none or several of that type.
        if (path.Length > 2) target = ((SceneObject)target).Components.Single(component => component.GetType().Name == path[1]);
        var member = MemberTable.Find(target.GetType(), path[^1])!;
        if (member.Type == typeof(Sprite)) member.Set(target, Resources.Load<Sprite>(text));
        else if (app.Get<Engine.Templates>().Reader.TryRead(member.Type, text, out var value)) member.Set(target, value);
        else throw new ArgumentException($"{member.Name} can't be {text}.");
    }

    private void Open()
    {
        // What was drawn before stays known, so opening again tells only what differs from the
        // last step.
        root?.DestroyNow();
        root = SampleScene.Open();
    }

    /// <summary>Pixels that change without a mark never reach the graphics card.</summary>
    private void CheckTextures(string step)
    {
        var shown = app.World.FindComponents<Graphic>().Where(graphic => graphic.IsRunning)
            .SelectMany(graphic => graphic.CurrentMesh().Parts).Select(part => part.Texture).OfType<Texture>().Distinct();
        foreach (var texture in shown.Where(texture => texture.IsPremultiplied))
            Assert.True(device.Has(texture.Pixels), $"{step}: the graphics card has old pixels of {texture.Name}.");
    }

    private void Tell(string step)
    {
        HashSet<string> now = [];
        foreach (var (i, stroke) in device.Strokes.Index())
        {
            var head = StrokeText.HeadOf(stroke);
            var parts = StrokeText.PartsOf(stroke).ToList();
            // The head belongs to the key, so the same shape with another texture or clip counts
            // as new.
            now.UnionWith(parts.Select(part => head + part));
            parts.RemoveAll(part => before.Contains(head + part));
            if (parts.Count > 0) seen[RecordFile.Below(step, $"{i + 1:00} {head}")] = string.Join("; ", parts);
        }

        var clears = string.Join("; ", device.Clears.Select(StrokeText.Of));
        // The clears count as one more part, even when there are none: two calls with three
        // different parts give "4 parts in 2 calls".
        if (now.Add(clears) && !before.Contains(clears)) seen[RecordFile.Below(step, "clears")] = clears;
        seen[step] = $"{now.Count} parts in {device.Strokes.Count} calls";
        before = now;
    }

    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
