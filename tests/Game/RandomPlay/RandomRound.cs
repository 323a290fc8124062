using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Tests.RandomPlay;

/// <summary>One game of the random player. The seed decides everything, and consecutive seeds go through all stages and channels.</summary>
internal sealed class RandomRound(int seed)
{
    public const int Steps = 1000;

    // The rich player with more levels has every activity open, and prefers the draws.
    private static readonly (PlayerStage Stage, int Levels)[] players =
        [(PlayerStage.Rich, 45), (PlayerStage.New, 0), (PlayerStage.FirstCity, 0), (PlayerStage.Rich, 0), (PlayerStage.Rich, 45)];

    private static readonly string[] channels = ["hwglobal", "cnArm"];
    private static readonly string[] draws = ["Gacha", "Lottery", "OverallActiv", "MyWorldBtn"];

    public int StepsPlayed { get; private set; }

    private (PlayerStage Stage, int Levels) Player => players[seed % players.Length];

    private string Channel => channels[seed % channels.Length];

    private PlayStyle Style => new(HasMishaps: seed % 3 != 0, Player.Levels > 0 ? draws : null, IsHasty: seed % 7 > 1);

    /// <summary>Prints the outcome; false after a finding.</summary>
    public bool Play(int steps, Func<bool> isTimeUp)
    {
        var memory = new MemoryWatch();
        var finding = FindFault(steps, isTimeUp, memory) ?? memory.Finding;
        FailOnGameFaultsAttribute.Forget();
        var name = $"Seed {seed} ({Player.Stage}{(Player.Levels > 0 ? $" with {Player.Levels} levels" : "")}, {Channel})";
        Console.WriteLine($"{name}: {StepsPlayed} steps, {memory}{(finding is null ? "" : $"\nFINDING {finding}")}");
        return finding is null;
    }

    private void Prepare(App app)
    {
        KitSettings.Channel = Channel;

        // A hasty player needs replies that are still on their way, so such a round may play differently each time.
        app.Get<Lockstep>().IsOn = !Style.IsHasty;
    }

    private string? FindFault(int steps, Func<bool> isTimeUp, MemoryWatch memory)
    {
        try
        {
            using var game = new TestGame(Player.Stage, Prepare);
            Progression.FinishLevels(Player.Levels);
            var player = new RandomPlayer(game, seed, Style);
            for (; StepsPlayed < steps && !isTimeUp(); StepsPlayed += RandomPlayer.StepsBetweenCounts)
            {
                player.Play(RandomPlayer.StepsBetweenCounts);
                FailOnGameFaultsAttribute.Forget();
                memory.Measure();
            }

            return null;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            return $"{fault.Message}\n{fault.GetBaseException().StackTrace}";
        }
    }
}
