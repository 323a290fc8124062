using Brenvale.Engine;

namespace Brenvale.Game.Arena;

/// <summary>Announces the arena once: in my world, or as soon as the player unlocks the city that was missing.</summary>
public sealed partial class ArenaManager
{
    /// <summary>The city list celebrates an unlocked city for so long.</summary>
    private const float SecondsAfterCity = 2;

    /// <summary>The announcement is due: the arena is open, and the player has never been there.</summary>
    public bool IsCanShowOpenPanel() =>
        !HadShowArenaOpenPanel() && !IsArenaEntranceGuideFinish() && IsOpen() == ArenaOpenState.OPEN;

    /// <summary>Announces the arena if that is due.</summary>
    public bool TryShowOpenPanel()
    {
        if (!IsCanShowOpenPanel()) return false;

        Opened.Raise();
        Ui.ShowUI(GameState.ArenaOpenPanel, UIGroup.SECOND);
        return true;
    }

    public bool HadShowArenaOpenPanel() => ArenaKeys.Announced.IsSet;

    /// <summary>Every screen that opens the arena calls it.</summary>
    public void RecordOpenArenaPanelHadOpened() => ArenaKeys.Announced.IsSet = true;

    protected override void InitSingleton() =>
        PlayerDataManager.Instance.NextCityOpened.Add(() => Animate.Call(SecondsAfterCity, OnCityUnlocked));

    private void OnCityUnlocked()
    {
        if (IsOpen() is ArenaOpenState.REMOTE_NOTOPNE or ArenaOpenState.CLIENT_VERSION_ISTOOLOW) RequestBattleAreaState();
        else if (Ui.GetCurrentState() == GameState.MainUI || Ui.IsMyWorldOnTop()) TryShowOpenPanel();
    }
}
