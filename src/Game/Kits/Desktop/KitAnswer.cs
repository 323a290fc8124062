using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>Answers of the stand-ins. They come with the next frame, never inside the question, as they would from outside.</summary>
internal static class KitAnswer
{
    public static void Send(string receiver, string method, string text) =>
        App.Current.Get<MainThread>().Post(() => App.Current.World.Send(receiver, method, text));
}
