namespace Brenvale.Game.Ads;

/// <summary>What the ad panels say when a request does not succeed.</summary>
internal static class AdDialogs
{
    public static void Tell(int text) =>
        RequestDialogs.Tell(Texts.Get(text));

    public static void TellCode(int code, Action? then = null) =>
        RequestDialogs.Tell(Texts.Failure(code), then);
}
