using Brenvale.Desktop;
using Brenvale.Engine;

namespace Brenvale.Game.Tests;

/// <summary>Other rules for the local server than the installed ones.</summary>
internal static class ServerRules
{
    /// <summary>Starts the server again with a changed rule file.</summary>
    /// <param name="app">The game.</param>
    /// <param name="subject">The name of the file.</param>
    /// <param name="change">Gets the text of the installed file.</param>
    public static void Change(App app, string subject, Func<string, string> change)
    {
        var server = app.Get<LocalServer>();
        server.Stop();
        server.RuleFolder = Directory.CreateDirectory(Path.Combine(app.Files.Data, "rules")).FullName;
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Rules")))
        {
            var text = File.ReadAllText(file);
            if (Path.GetFileNameWithoutExtension(file) == subject) text = change(text);
            File.WriteAllText(Path.Combine(server.RuleFolder, Path.GetFileName(file)), text);
        }

        server.Start();
    }
}
