using Brenvale.Engine;

namespace Brenvale.Game.Framework;

public static class LanguageExtensions
{
    /// <summary>Calls the handler after every change of the language, until the component is destroyed.</summary>
    public static Subscription ListenToLanguage(this Component listener, Action handler) =>
        listener.Listen(LanguageManager.refreshLanguage, handler);
}
