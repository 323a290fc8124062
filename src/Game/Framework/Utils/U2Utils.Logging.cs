using System.Diagnostics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Debug logging. They reach the log in a debug run; a release build leaves out the very calls.</summary>
public static partial class U2Utils
{
    private const string DebugBuild = "DEBUG";

    private static bool IsDebugRun => App.CurrentOrNone is { Options.Debug: true };

    [Conditional(DebugBuild)]
    public static void DebugLog(params ReadOnlySpan<object?> values)
    {
        if (IsDebugRun) Log.Info(string.Join(' ', values));
    }

    [Conditional(DebugBuild)]
    public static void DebugWarning(params ReadOnlySpan<object?> values)
    {
        if (IsDebugRun) Log.Warning(string.Join(' ', values));
    }

    [Conditional(DebugBuild)]
    public static void DebugError(params ReadOnlySpan<object?> values)
    {
        if (IsDebugRun) Log.Error(string.Join(' ', values));
    }
}
