namespace Brenvale.Game.Tests;

/// <summary>What has greeted the player by itself today. Nothing may do so twice, without a restart in between.</summary>
internal sealed class DailyPopUps
{
    /// <summary>Guides, news and prizes, which say something else each time, and what comes back until the player has taken it.</summary>
    private static readonly GameState[] mayComeAgain =
    [
        GameState.GuidePriorityKeyPanel, GameState.UnforceGuidePriorityKeyPanel, GameState.AchievementAniPanel,
        GameState.AchievementAniPanel2, GameState.CommonRewardInfoPanel, GameState.RankListRewardPanel,
        GameState.RankListRewardPanelPuzzleModel, GameState.ShowSecondWorldGuideOnSecondWorldEmptPanel,
    ];

    private readonly HashSet<GameState> shown = [];
    private DateTime today;

    public List<string> Repeated { get; } = [];

    /// <param name="logged">A line of the game's log, which may tell of a pop-up.</param>
    public void Note(string logged)
    {
        if (!logged.StartsWith(PopupWindowManager.ShownNote, StringComparison.Ordinal)) return;
        if (today != TimeManager.Now.Date) shown.Clear();
        today = TimeManager.Now.Date;
        var popUp = Enum.Parse<GameState>(logged[PopupWindowManager.ShownNote.Length..]);
        if (!shown.Add(popUp) && !mayComeAgain.Contains(popUp)) Repeated.Add($"{popUp} greets the player again on the same day.");
    }
}
