using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>The ways between the daily gacha, the time-limited one and its pick screen.</summary>
public static class DailyGachaRoutes
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>Opens the screen on which a kit can be won now; false when there is none.</summary>
    public static bool GotoKit(int kitId)
    {
        var timed = DailyTimeGachaManager.Instance;
        if (DailyGachaManager.Instance.GetIsContainKit((Kit)kitId)) Ui.ShowUI(GameState.DailyGachaPanel);
        else if (timed.IsCurrentKitCanOpenInTimeUp((Kit)kitId)) Ui.ShowUI(timed.Screen);
        else return false;
        return true;
    }

    /// <summary>The time-limited gacha can give a character with another kit than its own.</summary>
    public static bool GotoCharacter(CharacterData character)
    {
        if (GotoKit(character.MannerData)) return true;

        var timed = DailyTimeGachaManager.Instance;
        return timed.IsCurrentCharacterCanOpenInTimeUp(character.Id) && Ui.ShowUI(timed.Screen) != null;
    }

    /// <summary>Leaves a screen of the time-limited gacha.</summary>
    internal static void BackToDaily(GameState leaving)
    {
        if (Ui.IsOpenPanel(GameState.DailyGachaPanel)) Ui.HideUI(leaving);
        else Ui.Replace(leaving, GameState.DailyGachaPanel);
    }
}
