/*
 * Starts the game from the command line: reads the options, finds the folders, makes the App and
 * hands it to DesktopRun. Invalid options end with exit code 2, a missing display with 1, and
 * whatever Play throws goes to FailureReport and ends with 1 as well. Play runs the game only if
 * DataLock holds the data folder; otherwise SecondStart takes over with another App.
 */
using Brenvale.Desktop;
using Brenvale.Engine;

var options = DesktopOptions.Read(args);
if (options.WantsHelp || options.Error is not null)
{
    Console.WriteLine(options.Error ?? DesktopOptions.Help);
    return options.Error is null ? 0 : 2;
}

if (!options.IsHeadless && !WindowHost.CanOpen)
{
    Console.Error.WriteLine("Brenvale needs a display to open its window. With --headless it runs without one.");
    return 1;
}

try
{
    return Play();
}
catch (Exception problem)
{
    FailureReport.Show(problem, options);
    return 1;
}

int Play()
{
    var content = options.Content ?? Folders.FindContent();
    // Also true when no folder was found, as null doesn't exist either. With --show the run goes
    // on without content.
    if (!Directory.Exists(content) && options.Show is null) throw StartFailure.MissingContent;

    // Taking a picture of a screen must not touch the player's game.
    var data = options.Data ?? (options is { Capture: null, Player: null } ? Folders.FindData() : null);
    if (data is not null) Folders.CheckWritable(data);
    if (options is { IsHeadless: false, Player: null }) JitProfile.Start(data);
    // The braces matter: the first app is disposed before the second is made.
    using (var app = Make(content, data))
    {
        if (app.Get<DataLock>().IsHeld) return new DesktopRun(app, options).Run();
    }

    // Made without a data folder, since another game is using that one.
    using var second = Make(content, data: null);
    return SecondStart.Run(second, hasWindow: !options.IsHeadless && options.Capture is null);
}

App Make(string? content, string? data)
{
    var app = new App(new AppOptions
    {
        Name = "Brenvale",
        ContentFolder = content,
        SourceFolder = Folders.FindSource(),
        ContentBuilder = Folders.FindContentBuilder(),
        DataFolder = data,
        Width = options.Width,
        Height = options.Height,
        NotchHeight = options.Notch,
        // A script's game stands still while it waits for the next command, and so must its clock.
        Calendar = options.Script is null ? TimeProvider.System : null,
        StartTime = options.Seed is null ? DateTimeOffset.UtcNow : new AppOptions().StartTime,
        Seed = options.Seed,
        Debug = options.IsDebug,
    });
    // Needs both options: a seed in a window, or a headless run without a seed, leaves it off.
    app.Get<Lockstep>().IsOn = options is { IsHeadless: true, Seed: not null };
    app.Log.Written.Add(Print);
    return app;
}

void Print(LogLine line)
{
    if (line.Level != LogLevel.Info || options.IsDebug) Console.Error.WriteLine($"{line.Level}: {line.Text}");
}
