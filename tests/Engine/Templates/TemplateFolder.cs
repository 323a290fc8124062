namespace Brenvale.Engine.Tests.Templates;

/// <summary>An application with a few content files of a test's own.</summary>
public sealed class TemplateFolder : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("content-").FullName;

    /// <param name="source">The files from which this content is made, if they are watched.</param>
    public TemplateFolder(bool isDebug = false, TemplateFolder? source = null) =>
        App = new App(new AppOptions { ContentFolder = folder, SourceFolder = source?.folder, Debug = isDebug });

    public App App { get; }

    /// <summary>What the application found wrong with the files; these tests have no fonts.</summary>
    public string Problems => string.Join('\n', App.Log.Lines
        .Where(line => line.Level == LogLevel.Error && !line.Text.StartsWith("fonts/", StringComparison.Ordinal))
        .Select(line => line.Text));

    public TemplateFolder Add(string path, string text)
    {
        var file = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    public SceneObject Make(string template)
    {
        Add("prefab/Sample.xml", template);
        return Resources.Load<SceneObject>("prefab/Sample")!.Copy();
    }

    public void Dispose()
    {
        App.Dispose();
        Directory.Delete(folder, true);
    }
}
