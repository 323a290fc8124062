namespace Brenvale.Game.Characters;

/// <summary>The names of a character's portraits. Each is a bundle that holds one sprite of the same name.</summary>
public static class CharactorPictures
{
    /// <summary>The figure from the knees up, 300 x 380.</summary>
    public static string Card(CharactorData data, CharactorLevel form = CharactorLevel.None) =>
        $"Charactor_{data.characterEnum}{Ending(data, form)}";

    public static string GrayCard(CharactorData data) => Card(data) + "_gray";

    /// <summary>The head, 160 x 160.</summary>
    public static string Header(CharactorData data, CharactorLevel form = CharactorLevel.None) =>
        $"Header_{data.characterEnum}{Ending(data, form)}";

    /// <summary>The bust for cards of levels and kits, 200 x 200.</summary>
    public static string Bust(CharactorData data, CharactorLevel form = CharactorLevel.None) =>
        $"{Card(data)}_level_kit{Ending(data, form)}";

    public static string GrayBust(CharactorData data) => Bust(data) + "_gray";

    /// <summary>The whole figure, 420 x 520.</summary>
    public static string FullBody(CharactorData data, CharactorLevel form = CharactorLevel.None) =>
        $"FullBody_{data.characterEnum}{(form == CharactorLevel.Second ? Ending(data, form) : "")}";

    private static string Ending(CharactorData data, CharactorLevel form) =>
        data.isLevelCharactor && form != CharactorLevel.None ? $"_{form}" : "";
}
