using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using static Brenvale.Game.Player.LoginLoad;

namespace Brenvale.Game.Player;

/// <summary>
/// Asks the server again for what a login would bring on a new day, in a game that stays open over midnight. What the device counts
/// itself starts afresh in its feature, and open screens use <see cref="NewDayReload"/>.
/// </summary>
internal static class NewDayLoad
{
    private const float SecondsBetweenLooks = 3;
    private const float SecondsToNextTry = 30;
    private static readonly AppLocal<bool> hasLostReply = new();

    public static void Run()
    {
        if (!PlayerDataManager.Instance.GetInitDataStatus() || TimeManager.Instance is not { } clock) return;

        clock.CancelCalls(Run);
        clock.CancelCalls(EndOnceAnswered);
        hasLostReply.Value = false;
        NetWorkManager.OnReplied.Remove(NoteLostReply);
        NetWorkManager.OnReplied.Add(NoteLostReply);
        AskServer();
        clock.CallLater(EndOnceAnswered, SecondsBetweenLooks, every: SecondsBetweenLooks);
    }

    private static void AskServer()
    {
        Try(() => OverallActivityManager.Instance.RequestActivityOpenStateData(false));
        Try(() => ArenaManager.Instance.RequestBattleAreaState());
        Try(() => DailyTaskManager.Instance.RequestLists());
        Try(() => SevenSignManager.Instance.LoadDataFromServer());
        Try(() => MessageCenterManager.Instance.RequestAgain());
        if (PetHomeManager.Instance.IsFunctionUnlock()) Try(() => PetHomeManager.Instance.LoadDataFromServer());

        // The last, because what the others pay changes the counts.
        Try(() => PlayerDataManager.Instance.TryRefreshGoodsDataFromServer());
    }

    private static void NoteLostReply(object? request, NetReply reply) => hasLostReply.Value |= !reply.IsOk && !reply.IsRefused;

    /// <summary>Without all answers, as when a laptop wakes before its network, the game would show the old day until midnight.</summary>
    private static void EndOnceAnswered()
    {
        if (NetWorkManager.Instance.IsWaiting || TimeManager.Instance is not { } clock) return;

        clock.CancelCalls(EndOnceAnswered);
        NetWorkManager.OnReplied.Remove(NoteLostReply);
        if (hasLostReply.Value) clock.CallLater(Run, SecondsToNextTry);
        else Greet();
    }

    /// <summary>Greets a player whose game stands on a main screen, once the answers are there, as a start would.</summary>
    private static void Greet()
    {
        HomeVisit.BeginDay();
        PopupWindowManager.Instance.GreetOn(UIManager.Instance.MainPage);
    }
}
