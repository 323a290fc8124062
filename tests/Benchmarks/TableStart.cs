/*
 * Starts a new application before each iteration, then reads either every public property of the
 * table manager or one level table, so that the two costs can be compared.
 */
using System.Runtime.CompilerServices;
using BenchmarkDotNet.Attributes;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Benchmarks;

/// <summary>A start pays for the tables that it asks for, not for all of them.</summary>
public class TableStart
{
    internal static readonly string Content = ContentFolder();
    private App app = null!;

    [IterationSetup]
    public void StartApplication() => app = new App(new AppOptions { ContentFolder = Content });

    [IterationCleanup]
    public void EndApplication() => app.Dispose();

    [Benchmark(Baseline = true)]
    public int EveryTable() =>
        typeof(LocalModelManager).GetProperties().Count(table => table.GetValue(LocalModelManager.Instance) is not null);

    [Benchmark]
    public object LevelsOnly() => LocalModelManager.Instance.LevelConfig_Level;

    /// <summary>
    /// The compiler passes this source file's path; the three steps up drop the file name,
    /// Benchmarks and tests, which leaves artifacts/content beside tests.
    /// </summary>
    private static string ContentFolder([CallerFilePath] string here = "") =>
        Path.GetFullPath(Path.Combine(here, "../../../artifacts/content"));
}
