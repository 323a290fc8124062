using BenchmarkDotNet.Running;
using Brenvale.Benchmarks;

BenchmarkSwitcher.FromAssembly(typeof(GameMessage).Assembly).Run(args);
