using System.Runtime.CompilerServices;
using Brenvale.Engine;

namespace Brenvale.Game.Shell;

/// <summary>Runs the steps of the start-up; one that fails is logged and the others go on.</summary>
internal static class StartStep
{
    public static void Try(Action step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        try
        {
            step();
        }
        catch (Exception error) when (!App.Current.Log.ThrowsErrors)
        {
            Log.Error($"The start-up failed at {name}: {error}");
        }
    }
}
