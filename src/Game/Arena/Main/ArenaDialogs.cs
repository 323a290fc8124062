namespace Brenvale.Game.Arena;

/// <summary>The questions and messages of the arena's screens.</summary>
internal static class ArenaDialogs
{
    public static void Tell(int textId, int buttonId = TextId.DialogOk, Action? then = null) =>
        RequestDialogs.Tell(Texts.Get(textId), then, Texts.Get(buttonId));
}
