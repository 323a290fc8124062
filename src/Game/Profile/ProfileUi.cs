using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Profile;

/// <summary>The toasts and dialogs that the profile's screens share.</summary>
internal static class ProfileUi
{
    private const float ToastHeight = -300;

    public static UIManager Panels => UIManager.Instance;

    public static PlayerDataManager Me => PlayerDataManager.Instance;

    public static string MyId => UserDataManager.Instance.GetUserId();

    public static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    public static bool IsOnline => App.Current.Get<Device>().IsOnline;

    public static OtherPlayerWorldPanel? WorldCard =>
        Panels.GetObjByGameState(GameState.OtherPlayerWorldPanel)?.Get<OtherPlayerWorldPanel>();

    /// <summary>A player who has chosen no name reads "Player 7", not the bare id.</summary>
    public static string ShownName(string name, string userId) =>
        IsUnnamed(name, userId) ? Texts.Get(TextId.UnnamedPlayer, userId) : name;

    /// <summary>Until the player chooses a name, the stored one is the id.</summary>
    public static bool IsUnnamed(string name, string userId) => name == "" || name == userId;

    public static void Toast(int text) => Panels.ShowToast(Texts.Get(text), yPos: ToastHeight);

    public static void Tell(int text, Action? onRead = null) => Tell(Texts.Get(text), onRead);

    public static void Tell(string text, Action? onRead = null) =>
        RequestDialogs.Tell(text, onRead);

    /// <summary>Tells the player when there is no connection.</summary>
    public static bool RequireNetwork()
    {
        if (!IsOnline) Tell(TextId.NoNetwork);
        return IsOnline;
    }

    public static void CopyMyId()
    {
        Toast(TextId.ResultCopied);
        PellixNativeUtil.Instance.CopyToClipboard(MyId);
    }
}
