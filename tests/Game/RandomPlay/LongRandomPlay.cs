using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Plays round after round in this process until the time is up; a finding ends only its own round.</summary>
internal sealed class LongRandomPlay(int firstSeed)
{
    /// <summary>False after any finding.</summary>
    public bool Run(TimeSpan length)
    {
        var (clock, memory) = (Stopwatch.StartNew(), MemoryWatch.BetweenGames());
        var findings = 0;
        for (var seed = firstSeed; clock.Elapsed < length; seed++)
        {
            if (!PlayRound(seed, () => clock.Elapsed >= length)) findings++;
            TappedControls.Save();
            memory.Measure();
        }

        if (memory.Finding is { } leak) Console.WriteLine($"FINDING Ended games are not freed. {leak}");
        Console.WriteLine($"Worker ended after {clock.Elapsed.TotalMinutes:0.0} minutes, "
            + $"{Environment.CpuUsage.TotalTime.TotalMinutes:0.0} of them on the processor; between rounds {memory}");
        return findings == 0 && memory.Finding is null;
    }

    // A method of its own, because a temporary object in a loop may stay referenced, and with it the game that has ended.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static bool PlayRound(int seed, Func<bool> isTimeUp) => new RandomRound(seed).Play(RandomRound.Steps, isTimeUp);
}
