/*
 * Starts one long run, chosen by the first argument, and turns its result into an exit code: 0 for
 * success, 1 for failure and 2 for arguments that fit no pattern. The economy run gives 0 whenever
 * it returns.
 */
using System.Globalization;
using Brenvale.Game.Tests.Economy;
using Brenvale.Game.Tests.KillPlay;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Tests.Ui;

// The runs that are too long for a test; the scripts in tools/ start them.
switch (args)
{
    case ["random-play", var minutes, var seed, var worker, _]:
        // Workers get seeds 1001 apart, so seed 5 with worker 2 plays seed 2007. The last argument
        // must be present but is ignored.
        return new LongRandomPlay(Number(seed) + Number(worker) * 1001).Run(TimeSpan.FromMinutes(Number(minutes))) ? 0 : 1;
    case ["random-round", var seed]:
        return new RandomRound(Number(seed)).Play(RandomRound.Steps, () => false) ? 0 : 1;
    case ["kill-play", var kills, var scenes, var worker, var workers]:
        return new LongKillPlay(KillScenes.Matching(scenes), Number(kills), Number(worker), Number(workers)).Run() ? 0 : 1;
    case ["economy", var days, var player]:
        EconomyRun.Play(Number(player), Number(days));
        return 0;
    case ["dead-controls"]:
        return TappedControls.Report() ? 0 : 1;
    case ["unseen-panels"]:
        return SeenPanels.Report() ? 0 : 1;
    default:
        Console.WriteLine("Use ./test, tools/random-play, tools/kill-play or tools/economy.");
        return 2;
}

static int Number(string word) => int.Parse(word, CultureInfo.InvariantCulture);
