using BenchmarkDotNet.Running;
using Brenvale.Benchmarks.Window;

// "window" measures what needs a window; everything else goes to the switcher.
if (args is ["window", ..]) return DrawingCost.Run(540, 960) ? 0 : 1;

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
return 0;
