using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Network;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Ui;
using static Brenvale.Game.Player.LoginLoad;

namespace Brenvale.Game.Player;

/// <summary>
/// Asks the server again for what a login would bring on a new day, in a game that stays open over midnight. What the device counts
/// itself starts afresh in its feature, and open screens use <see cref="NewDayReload"/>.
/// </summary>
internal static class NewDayLoad
{
    private const float SecondsBeforeGreeting = 3;

    public static void Run()
    {
        if (!PlayerDataManager.Instance.GetInitDataStatus()) return;

        Try(() => OverallActivityManager.Instance.RequestActivityOpenStateData(false));
        Try(() => ArenaManager.Instance.RequestBattleAreaState(true));
        Try(() => DailyTaskManager.Instance.RequestLists());
        Try(() => SevenSignManager.Instance.LoadDataFromServer());
        Try(() => MessageCenterManager.Instance.RequestAgain());
        if (PetHomeManager.Instance.IsFunctionUnlock()) Try(() => PetHomeManager.Instance.LoadDataFromServer());

        // The last, because what the others pay changes the counts.
        Try(() => PlayerDataManager.Instance.TryRefreshGoodsDataFromServer());
        TimeManager.Instance?.CallLater(Greet, SecondsBeforeGreeting);
    }

    /// <summary>Greets a player whose game stands on a main screen, once the answers are there, as a start would.</summary>
    private static void Greet()
    {
        HomeVisit.BeginDay();
        PopupWindowManager.Instance.UIManager_OnGameStateChanged(UIManager.Instance.GetCurrentSelectMainPanel());
    }
}
