using System.Runtime.CompilerServices;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Store;

/// <summary>Shortcuts to the services that all of the store uses.</summary>
internal static class StoreServices
{
    public static UserDataManager UserData => UserDataManager.Instance;

    public static CNChannelTools Channel => CNChannelTools.Instance;

    public static UIManager Panels => UIManager.Instance;

    public static PlayerDataManager PlayerData => PlayerDataManager.Instance;

    public static LocalModelManager Tables => LocalModelManager.Instance;

    public static long NowMillis => TimeManager.Moment.ToUnixTimeMilliseconds();

    public static bool IsChinese => LanguageManager.Instance.IsChinese;

    public static void RefreshGiftEntrances() => HomeEntrances.Instance.GiftsChanged.Raise();

    public static void RefreshAllEntrances()
    {
        HomeEntrances.Instance.Changed.Raise();
        RefreshGiftEntrances();
    }

    /// <summary>Adds goods on this device only; the receipt of the running purchase takes them to the server.</summary>
    public static void AddLocally(GoodsType type, int count, int scene = 0) =>
        PlayerData.SetGoods(type, PlayerData.SafeAdd(PlayerData.GetGoods(type), count, PlayerData.GetMaxGoods(type)), scene);

    /// <summary>Opens a panel, on the second layer unless told otherwise.</summary>
    [ReturnsLive]
    public static SceneObject? TryShow(GameState state, UIGroup group = UIGroup.SECOND) =>
        Panels.ShowUI(state, group);

    public static void HideIfOpen(GameState state)
    {
        if (Panels.IsOpenPanel(state)) Panels.HideUI(state);
    }

    public static SceneObject? Alert(string text, Action? onClosed = null) =>
        Panels.ShowDialog(new(text) { OnYes = onClosed, IsInFront = true });

    public static void ReportError(string name, int type) =>
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_error_time, name, type, IdList.Number(UserData.GetUserId()));

    /// <summary>Runs a step whose failure must not stop the following ones.</summary>
    public static void Guard(Action step, [CallerArgumentExpression(nameof(step))] string name = "")
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Log.Error($"A purchase failed at {name}: {error}");
        }
    }
}
