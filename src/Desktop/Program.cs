using Brenvale.Desktop;
using Brenvale.Engine;

var options = DesktopOptions.Read(args);
if (options.WantsHelp || options.Error is not null)
{
    Console.WriteLine(options.Error ?? DesktopOptions.Help);
    return options.Error is null ? 0 : 2;
}

using var app = new App(new AppOptions
{
    ContentFolder = options.Content ?? Folders.FindContent(),
    SourceFolder = Folders.FindSource(),
    ContentBuilder = Folders.FindContentBuilder(),
    // Taking a picture of a screen must not touch the player's game.
    DataFolder = options.Data ?? (options.Capture is null ? Folders.FindData() : null),
    Width = options.Width,
    Height = options.Height,
    Calendar = TimeProvider.System,
    Debug = options.IsDebug,
});
if (options.IsDebug) app.Get<ContentWatcher>();
app.Log.Written += line => Console.Error.WriteLine($"{line.Level}: {line.Text}");
return new DesktopRun(app, options).Run();
