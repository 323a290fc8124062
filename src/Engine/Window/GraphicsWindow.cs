using System.Runtime.InteropServices;
using Raylib_cs;

namespace Brenvale.Engine;

/// <summary>Opens the process's window.</summary>
internal static unsafe class GraphicsWindow
{
    // No OpenGL, too old a version, no usable kind of pixels, or a failure of OpenGL on Windows. Other errors are harmless.
    private static readonly string[] fatalErrors = ["Error: 65542", "Error: 65543", "Error: 65545", "WGL: "];

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    private delegate void LogCallback(int level, nint text, nint arguments);

    /// <param name="tellFailure">
    /// Says that the system can't draw the window; then the process ends, with an error code. The library below would crash right after
    /// it has logged the reason.
    /// </param>
    public static void Open(int width, int height, string title, ConfigFlags flags, Action tellFailure)
    {
        LogCallback log = (_, text, arguments) =>
        {
            var line = Logging.GetLogMessage(text, arguments);
            Console.Error.WriteLine(line);
            if (Array.Exists(fatalErrors, error => line.Contains(error, StringComparison.Ordinal))) Fail(tellFailure);
        };
        Raylib.SetTraceLogCallback((delegate* unmanaged[Cdecl]<int, sbyte*, sbyte*, void>)Marshal.GetFunctionPointerForDelegate(log));
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(flags);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        GC.KeepAlive(log);
        if (!Raylib.IsWindowReady()) Fail(tellFailure);
    }

    private static void Fail(Action tellFailure)
    {
        tellFailure();
        Environment.Exit(1);
    }
}
