/*
 * Writes a screen template into a temporary content folder, then times two things: building its
 * objects through the template service, and copying a loaded template, running a frame and
 * destroying the copy. Start must write the file before it loads it by name, and End closes the
 * application before it deletes the folder.
 */
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;

namespace Brenvale.Benchmarks.Ui;

/// <summary>A screen of 200 objects: reading its template, and showing it again up to the end of its first frame (at most 2 ms).</summary>
[MemoryDiagnoser]
public class ScreenShowing
{
    /// <summary>
    /// The repeated box has four children, so 39 rounds make 195 elements; canvas, scroll and set
    /// bring them to 198.
    /// </summary>
    private const string Template = """
        <canvas>
          <scroll id="List" size="640 900">
            <set id="Content" spacing="10" padding="20"/>
            <repeat times="39">
              <box id="Row_{n}" height="120">
                <image id="Icon" at="left 10 0" size="100 100"/>
                <text id="Title" at="top left 130 -10" fontSize="32" text="Row {n}"/>
                <text id="Count" at="bottom left 130 10" text="{n} of 39"/>
                <button id="Buy" at="right -10 0" size="160 80" click="Stop"/>
              </box>
            </repeat>
          </scroll>
        </canvas>
        """;

    private readonly string content = Directory.CreateTempSubdirectory("brenvale-benchmark-").FullName;
    private App app = null!;
    private SceneObject template = null!;

    [GlobalSetup]
    public void Start()
    {
        Directory.CreateDirectory(Path.Combine(content, "prefab"));
        File.WriteAllText(Path.Combine(content, "prefab/list.xml"), Template);
        app = new App(new AppOptions { ContentFolder = content });
        template = Resources.Load<SceneObject>("prefab/list")!;
    }

    [Benchmark]
    public SceneObject Read() => app.Get<Templates>().Build("prefab/list")!;

    [Benchmark]
    public void ShowAndClose()
    {
        var screen = template.Copy();
        app.Frames();
        // The copy goes within the call, so screens do not pile up and make later frames dearer.
        screen.DestroyNow();
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        Directory.Delete(content, true);
    }
}
