/*
 * Prepares player tables and world for derived tests, and disposes of their stage afterwards.
 */
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Tests.Ui;

namespace Brenvale.Game.Tests.SecondWorld;

/// <summary>The cities, levels and panels of the second world without a server.</summary>
public abstract class SecondWorldTest : IDisposable
{
    protected SecondWorldTest()
    {
        PlayerDataManager.Instance.InitOrder();
        PlayerDataManager.Instance.BuildTables();
        World.Init();
    }

    protected static SecondWorldManager World => SecondWorldManager.Instance;

    protected static PuzzleName FirstLevel => (PuzzleName)World.FirstLevelIdOfFirstCity;

    /// <summary>
    /// Property initialisers run before the constructor body, so the stage already exists when the
    /// managers are set up there.
    /// </summary>
    protected PanelStage Stage { get; } = new();

    public void Dispose()
    {
        Stage.Dispose();
        GC.SuppressFinalize(this);
    }
}
