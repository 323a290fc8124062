using System.Diagnostics;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>Plays round after round in this process until the time is up; a finding ends only its own round.</summary>
internal sealed class LongRandomPlay(int firstSeed)
{
    /// <summary>False after any finding.</summary>
    public bool Run(TimeSpan length)
    {
        var (clock, memory) = (Stopwatch.StartNew(), new MemoryWatch());
        var (rounds, steps, findings) = (0, 0, 0);
        for (; clock.Elapsed < length; rounds++)
        {
            var round = new RandomRound(firstSeed + rounds);
            if (!round.Play(RandomRound.Steps, () => clock.Elapsed >= length)) findings++;
            steps += round.StepsPlayed;
            memory.Measure();
        }

        if (memory.Finding is { } leak) Console.WriteLine($"FINDING Ended games are not freed. {leak}");
        Console.WriteLine($"{rounds} rounds, {steps} steps, {findings} findings in {clock.Elapsed.TotalMinutes:0.0} minutes; "
            + $"between rounds {memory}");
        return findings == 0 && memory.Finding is null;
    }
}
