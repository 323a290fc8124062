using BenchmarkDotNet.Attributes;
using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Benchmarks;

/// <summary>Screens read dozens of stored values when they open, and nobody waits for the disk when one changes.</summary>
public class StoredValues
{
    private readonly App app = new();
    private int coins;

    [GlobalSetup]
    public void Store()
    {
        app.MakeCurrent();
        for (var i = 0; i < 5000; i++) UserDataManager.Instance.SetInt($"key{i}", i);
    }

    [GlobalCleanup]
    public void End() => app.Dispose();

    [Benchmark]
    public string Read() => UserDataManager.Instance.GetString("key777");

    [Benchmark]
    public int ReadNumber() => UserDataManager.Instance.GetInt("key777");

    [Benchmark]
    public void Write() => UserDataManager.Instance.SetInt("key777", ++coins);
}
