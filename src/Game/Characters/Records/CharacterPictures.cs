namespace Brenvale.Game.Characters;

/// <summary>The names of a character's portraits. Each is a bundle that holds one sprite of the same name.</summary>
public static class CharacterPictures
{
    /// <summary>The figure from the knees up, 300 x 380.</summary>
    public static string Card(CharacterData data, CharacterForm form = CharacterForm.None) =>
        $"Charactor_{data.CharacterEnum}{Ending(data, form)}";

    public static string GrayCard(CharacterData data) => Card(data) + "_gray";

    /// <summary>The head, 160 x 160.</summary>
    public static string Header(CharacterData data, CharacterForm form = CharacterForm.None) =>
        $"Header_{data.CharacterEnum}{Ending(data, form)}";

    /// <summary>The bust for cards of levels and kits, 200 x 200.</summary>
    public static string Bust(CharacterData data, CharacterForm form = CharacterForm.None) =>
        $"{Card(data)}_level_kit{Ending(data, form)}";

    public static string GrayBust(CharacterData data) => Bust(data) + "_gray";

    /// <summary>The whole figure, 420 x 520.</summary>
    public static string FullBody(CharacterData data, CharacterForm form = CharacterForm.None) =>
        $"FullBody_{data.CharacterEnum}{(form == CharacterForm.Second ? Ending(data, form) : "")}";

    private static string Ending(CharacterData data, CharacterForm form) =>
        data.IsLevelCharacter && form != CharacterForm.None ? $"_{form}" : "";
}
