using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>The dialogs, sounds and panel changes that the home screens have in common.</summary>
internal static class HomeUi
{
    public static bool IsPaymentEnabled => ThirdPartDataManager.Instance.IsEnablePayInCN();

    private static UIManager Ui => UIManager.Instance;

    /// <summary>A dialog with one button.</summary>
    public static void Tell(string text, string button = "") => RequestDialogs.Tell(text, button: button);

    public static void Ask(string text, Action yes, Action? no = null, string yesText = "", string noText = "", float height = 80) =>
        Ui.ShowDialog(new(text) { IsQuestion = true, YesText = yesText, NoText = noText, OnYes = yes, OnNo = no, BodyHeight = height });

    public static void Toast(int textId) => Ui.ShowToast(Texts.Get(textId));

    /// <summary>Closes those of the panels that are open.</summary>
    public static void Close(params ReadOnlySpan<GameState> states)
    {
        foreach (var state in states)
        {
            if (Ui.IsOpenPanel(state)) Ui.HideUI(state);
        }
    }

    /// <summary>Opens a panel and gives its component.</summary>
    public static T? Open<T>(GameState state, UIGroup group = UIGroup.FIRST)
        where T : Component => Ui.ShowUI(state, group).OrNone()?.Get<T>();

    /// <summary>The component of a panel, if that is open.</summary>
    public static T? Find<T>(GameState state)
        where T : Component => Ui.GetObjByGameState(state).OrNone()?.Get<T>();

    public static void PlaySound(string name, float volume = 1) =>
        GameManager.Instance.OrNone()?.SoundManager.OrNone()?.PlaySound(name, volume);
}
