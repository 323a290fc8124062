using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Answers every text that the game shows, in the player's language.</summary>
[Pending("localised text")]
public sealed class LanguageManager
{
    private static readonly AppLocal<LanguageManager> instance = new(() => new());

    public static LanguageManager Instance => instance.Value;

    public string GetInfoByID(int id) => "";
}
