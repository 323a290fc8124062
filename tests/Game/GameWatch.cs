using System.Collections.Concurrent;
using Brenvale.Engine;
using Brenvale.Game.Tests.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests;

/// <summary>Collects the errors in a game's log and the faults on its screen. Those that the test did not expect fail it.</summary>
public sealed class GameWatch : AppPart
{
    private static readonly string[] warningsOfMissingThings = ["There is no ", "has no method", "多语言id"];
    private static readonly string[] serverExceptions = [" failed: System.", " failed: Microsoft."];

    /// <summary>What the game leaves to the server: whether a gift waits, an event runs or a code is good, and some prices.</summary>
    private static readonly int[] usualRefusals =
    [
        CharactorCode.NothingToReturn, NetWorkErrorCode.SEVEN_TASK_NO_TIMES, NetWorkErrorCode.GACHA_ACTIVITY_END,
        NetWorkErrorCode.USER_RESOURCE_NOTENOUGH, NetWorkErrorCode.ARNEA_TOKEN_NOT_ENOUGHT, NetWorkErrorCode.ARNEA_UNLOCKNEEDPLAYERRANKD,
        NetWorkErrorCode.ADVENTURE_TOKEN_NOTENOUGH, NetWorkErrorCode.COMBOS_QIRIGIFT_ERROR, NetWorkErrorCode.CHAR_LOTTERY_NOT_ENOUGH,
        CharactorCode.LacksGoods, HomePassCode.TooFewCoins, InviteCode.UnknownCode, RedeemRefusal.Unknown, RedeemRefusal.Used,
    ];

    private readonly ConcurrentQueue<string> logged = [], refused = [];
    private readonly List<string> expected = [];
    private readonly DailyPopUps popUps = new();
    private ScreenInspector screen = null!;

    public IEnumerable<string> Faults => All.Where(fault => !expected.Exists(fault.Contains)).Distinct();

    /// <summary>What the game has asked for and the server has refused. Both hold the same rules, so players seldom meet that.</summary>
    public IEnumerable<string> Refusals => refused.Distinct();

    /// <summary>What has greeted the player more than once on a day.</summary>
    public IEnumerable<string> RepeatedPopUps => popUps.Repeated.Distinct();

    public void ForgetRefusals() => refused.Clear();

    private IEnumerable<string> All => logged.Concat(screen.Faults);

    /// <summary>Asserts that a fault with these words has occurred, and lets it pass.</summary>
    public void Expect(string words)
    {
        Assert.Contains(All, fault => fault.Contains(words));
        Allow(words);
    }

    /// <summary>Lets faults with these words pass, whether they occur or not.</summary>
    public void Allow(string words) => expected.Add(words);

    protected override void OnStart()
    {
        screen = App.Get<ScreenInspector>();
        App.Log.Written.Add(line =>
        {
            if (IsFault(line)) logged.Enqueue(line.Text);
            popUps.Note(line.Text);
        });
        UIManager.PanelOpened.Add(SeenPanels.Add);
        NetWorkManager.OnReplied.Add((request, reply) =>
        {
            if (reply.IsRefused && !usualRefusals.Contains(reply.Code))
                refused.Enqueue($"The server refuses {request?.GetType().Name ?? "a request"} with the code {reply.Code}.");
        });
        FailOnGameFaultsAttribute.Watch(this);
    }

    private static bool IsFault(LogLine line) => line.Level == LogLevel.Error
        || (line.Level == LogLevel.Warning && warningsOfMissingThings.Concat(serverExceptions).Any(line.Text.Contains));
}
