namespace Brenvale.Game.Activities.Hub;

/// <summary>The way out of events that have a screen of their own.</summary>
internal static class EventScreen
{
    /// <summary>Goes back to the screen before, with the music of home. A main screen may greet the player again.</summary>
    public static void Leave(GameState screen)
    {
        PlayerWorldManager.Instance.PlayMainSound();
        UIManager.Instance.Back(screen);
        PopupWindowManager.Instance.GreetOn(UIManager.Instance.CurrentScreen);
    }
}
