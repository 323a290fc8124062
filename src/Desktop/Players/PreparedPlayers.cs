using Brenvale.Engine;
using Brenvale.Game;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Shell;
using Brenvale.Game.Ui;

namespace Brenvale.Desktop;

/// <summary>Makes saved games at a <see cref="PlayerStage"/> by running the game without a window against the real server.</summary>
public static class PreparedPlayers
{
    private const float Patience = 60;

    private static readonly IPlayerSetup[] Setups = FindSetups();

    /// <summary>True once the player is logged in and the first screen was asked for.</summary>
    public static bool HasLanded => GameManager.Instance is { Inited: true };

    /// <summary>True once the first screen is shown, too.</summary>
    public static bool IsReady(App app) =>
        HasLanded && !app.Get<Web>().IsBusy && !UIManager.Instance.IsOpenPanel(GameState.Loading);

    /// <summary>Writes the saved game into the empty data folder of these options; their clock tells when it was played.</summary>
    public static void Create(PlayerStage stage, AppOptions options)
    {
        if (stage == PlayerStage.New) return;

        var outer = App.CurrentOrNone;
        try
        {
            foreach (var (visit, daysAgo) in VisitsOf(stage))
            {
                using var app = new App(options with { StartTime = options.StartTime.AddDays(-daysAgo) });
                Play(app, visit);
            }
        }
        finally
        {
            outer?.MakeCurrent();
        }
    }

    /// <summary>Brings the new player who has logged in to a stage.</summary>
    public static void Advance(App app, PlayerStage stage)
    {
        foreach (var setup in Setups)
        {
            app.RunUntilIdle(Patience);
            setup.Advance(stage);
        }

        app.RunUntilIdle(Patience);
    }

    /// <summary>Opens a panel in the running game, with the data that its feature gives it.</summary>
    public static void Open(GameState state)
    {
        if (!Setups.Any(setup => setup.TryOpen(state))) UIManager.Instance.ShowUI(state);
    }

    /// <summary>A veteran has been at the other stages before, and has events and rewards left from last week.</summary>
    private static (PlayerStage Stage, int DaysAgo)[] VisitsOf(PlayerStage stage) => stage != PlayerStage.Veteran
        ? [(stage, 0)]
        : [(PlayerStage.FirstCity, 100), (PlayerStage.Rich, 30), (PlayerStage.Veteran, 7), (PlayerStage.Veteran, 0)];

    private static void Play(App app, PlayerStage stage)
    {
        app.Get<Lockstep>().IsOn = true;
        app.Get<LocalServer>().Start();
        app.Get<DesktopKits>().Consent = false;
        GameStart.Open(app);
        app.RunUntil(() => HasLanded, Patience);
        Advance(app, stage);
        var saving = KeepAccountUtils.SendChangesNow();
        app.RunUntil(() => saving.IsCompleted, Patience);
        if (app.Log.Lines.Where(line => line.Level == LogLevel.Error).Select(line => line.Text).FirstOrDefault() is { } error)
        {
            throw new InvalidOperationException($"The player {stage} cannot be prepared: {error}");
        }
    }

    private static IPlayerSetup[] FindSetups() =>
    [
        .. typeof(IPlayerSetup).Assembly.GetTypes()
            .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IPlayerSetup)))
            .Select(type => (IPlayerSetup)Activator.CreateInstance(type)!)
            .OrderBy(setup => setup.Order)
            .ThenBy(setup => setup.GetType().Name, StringComparer.Ordinal),
    ];
}
