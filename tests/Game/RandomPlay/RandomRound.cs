using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>One game of the random player. The seed decides everything, and consecutive seeds go through all stages and channels.</summary>
internal sealed class RandomRound(int seed)
{
    public const int Steps = 1000;

    private const int StepsBetweenMemorySamples = 100;
    private static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(10);

    private const int DaysOfCalendar = 56;

    // The rich player with more levels and the veteran have every activity open, and an interest of their own.
    private static readonly (PlayerStage Stage, int Levels)[] players =
        [(PlayerStage.Veteran, 0), (PlayerStage.New, 0), (PlayerStage.Rich, 45), (PlayerStage.FirstCity, 0), (PlayerStage.Veteran, 0)];

    private static readonly string[] channels = ["hwglobal", "cnArm"];

    private RandomPlayer? player;

    private int StepsPlayed => player?.StepCount ?? 0;

    private (PlayerStage Stage, int Levels) Player => players[seed % players.Length];

    private string Channel => channels[seed % channels.Length];

    private bool HasEverything => Player.Stage is PlayerStage.Rich or PlayerStage.Veteran;

    private Interest? Interest =>
        HasEverything ? Interest.All[(seed / players.Length + seed % players.Length) % Interest.All.Count] : null;

    private PlayStyle Style => new(HasMishaps: seed % 3 != 0, Interest, IsHasty: seed % 7 > 1);

    private string Name => string.Join(
        ", ", $"{Player.Stage}{(Player.Levels > 0 ? $" with {Player.Levels} levels" : "")}", Channel, Interest?.Name ?? "everything");

    /// <summary>Prints the outcome; false after a finding.</summary>
    public bool Play(int steps, Func<bool> isTimeUp)
    {
        var memory = new MemoryWatch();
        var finding = FindFault(steps, isTimeUp, memory) ?? memory.Finding;
        FailOnGameFaultsAttribute.Forget();
        player?.RecordTaps();
        Console.WriteLine($"Seed {seed} ({Name}): {StepsPlayed} steps, {player?.RestartCount ?? 0} restarts, {memory}");
        if (finding is not null) Console.WriteLine($"FINDING {finding}");
        return finding is null;
    }

    /// <summary>Chooses the name that the arena asks for, and goes on to a day on which the favourite activity runs.</summary>
    private void Settle(TestGame game)
    {
        PlayerDataManager.Instance.SetPlayerName("Ada");
        TimeManager.Skip(TimeSpan.FromDays(seed % DaysOfCalendar));
        for (var day = 0; day < DaysOfCalendar; day++)
        {
            OverallActivityManager.Instance.RequestActivityOpenStateData(false);
            game.App.RunUntilIdle();
            if (Interest?.IsAvailable != false) return;
            TimeManager.Skip(TimeSpan.FromDays(1));
        }
    }

    /// <summary>A game that hangs can't be ended, so its process ends with it.</summary>
    private void ReportHang()
    {
        Console.WriteLine($"FINDING {player?.Describe("The game hangs.") ?? $"Seed {seed}: The start hangs."}");
        Environment.Exit(1);
    }

    private string? FindFault(int steps, Func<bool> isTimeUp, MemoryWatch memory)
    {
        using var watchdog = new Timer(_ => ReportHang(), null, longestSilence, Timeout.InfiniteTimeSpan);
        try
        {
            using var game = new TestGame(Player.Stage, _ => KitSettings.Channel = Channel);
            Progression.FinishLevels(Player.Levels);
            if (HasEverything) Settle(game);
            player = new RandomPlayer(game, seed, Style);
            while (StepsPlayed < steps && !isTimeUp())
            {
                player.Play(RandomPlayer.StepsBetweenCounts);
                FailOnGameFaultsAttribute.Forget();
                watchdog.Change(longestSilence, Timeout.InfiniteTimeSpan);
                if (StepsPlayed % StepsBetweenMemorySamples == 0) memory.Measure();
            }

            return null;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            var message = player is null ? $"Seed {seed}, at the start: {fault.Message}" : fault.Message;
            return $"{message}\n{fault.GetBaseException().StackTrace}";
        }
    }
}
