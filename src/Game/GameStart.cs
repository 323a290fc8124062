using Brenvale.Engine;
using Brenvale.Game.Framework;

namespace Brenvale.Game;

/// <summary>The one door through which a host, with a window or without, lets the game into an application.</summary>
public static class GameStart
{
    private const string FirstScene = "Start";

    /// <summary>Gives the engine what the game has for it, and opens the first scene with the next frame.</summary>
    public static void Open(App app)
    {
        app.Get<Translations>().Source = LanguageManager.Instance;
        app.Get<Scenes>().Load(FirstScene);
    }
}
