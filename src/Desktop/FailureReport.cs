using Brenvale.Engine;

namespace Brenvale.Desktop;

/// <summary>Says why the game has ended, and what can be done about it.</summary>
internal static class FailureReport
{
    /// <summary>Waits until the player has read it. A script or a picture has no reader, only a log.</summary>
    public static void Show(Exception problem, DesktopOptions options)
    {
        var failure = StartFailure.Of(problem, options.Data ?? Folders.FindData());
        Console.Error.WriteLine($"Brenvale can't start: {failure.Message}\n{failure.InnerException}");
        if (options is { IsHeadless: false, Capture: null, Script: null })
            MessageWindow.Show("Brenvale", "Brenvale can't start", failure.Message);
    }
}
