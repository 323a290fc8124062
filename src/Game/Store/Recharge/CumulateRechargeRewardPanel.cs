/*
 * Offers two ways on from a claimed level: taking the reward leads to the panel with the kit's
 * progress, while playing it hides the gift screens and starts the puzzle. Init has to run first,
 * since it stores the level to play.
 */
using Brenvale.Game.Puzzle;
using static Brenvale.Game.Store.StoreServices;

namespace Brenvale.Game.Store;

/// <summary>Announces the level of a claimed tier.</summary>
public sealed class CumulateRechargeRewardPanel : LevelRewardPanel
{
    private PuzzleName level;

    /// <summary>
    /// Null or data of another type gives None, with which the play button does nothing.
    /// </summary>
    public override void Init(object? data) => ShowLevel(level = data as PuzzleName? ?? PuzzleName.None);

    public override void OnClickGetRewardBtn()
    {
        Panels.HideUI(GameState.CumulateRechargeRewardPanel);
        Panels.ShowUI(GameState.CumulateRechargeRewardKitPanel, UIGroup.SECOND);
    }

    public override void OnClickInLevelBtn()
    {
        if (level == PuzzleName.None) return;
        Panels.HideUI(GameState.CumulateRechargeRewardPanel);
        HideIfOpen(GameState.CumulateRechargePanel);
        PuzzleManager.Instance.StartPuzzle(level, new() { LeadsTo = ShowKit });
    }

    private static void ShowKit() => OfferUi.OpenKit((Kit)CumulateRechargeManager.Instance.GetLevelKitId());
}
