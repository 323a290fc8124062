/*
 * Opens big kits that are already complete and checks what their finish panel does. One test
 * stores a progress record with all slots filled and expects the finish and its coins on
 * reopening. The other marks a kit as finished for a member and taps between its two looks. Both
 * reach the panel through the Kit property, which casts the current level screen.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Store;

namespace Brenvale.Game.Tests.Puzzle.Screens;

/// <summary>A big kit whose last piece stands.</summary>
public sealed class FinishedKitTests : LevelScreenTest
{
    private kitBattlePanel Kit => (kitBattlePanel)Level.Screen;

    [Fact]
    public void AKitWhoseLastPieceWasPlacedBeforeAKillIsFinishedWhenItOpensAgain()
    {
        Open(PuzzleName.Showa);
        var slots = Play.Scene!.Slots.Select(slot => slot.Name).ToList();
        // Read before anything is finished, so the sum below covers exactly one payment for the
        // kit.
        var coins = Player.GetGoods(GoodsType.Coin);
        FinishLevelsOfKit();
        Leave();
        // Naming all slots leaves no piece to place, so opening alone has to finish the kit.
        Player.SetPuzzleProgress(PuzzleName.Showa, ProgressRecord.Write(PuzzleName.Showa, slots));
        Open(PuzzleName.Showa);
        App.RunUntil(() => Player.GetFinishStatus(PuzzleName.Showa));
        App.RunUntilIdle();

        Assert.Equal((true, FinishPanelModelState.AutoShow), (Kit.HasFinished, Kit.OnFinish.ModelState));
        Assert.Equal(coins + CoinsOfKit(slots.Count), Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void MembersSwitchBetweenTheTwoLooksOfTheWindmillVillage()
    {
        VipDataManager.Instance.BuyMonthCardSuccess();
        Player.SetFinishStatus(PuzzleName.WindmillVillageBigMap, true);
        Open(PuzzleName.WindmillVillageBigMap);

        // Another purchase changes nothing.
        PayMgr.Instance.SuccessDialogClosed.Raise(ProductOrderID.AutoFinishLevelProps0);
        Assert.Equal(FinishPanelModelState.AutoShow, Kit.OnFinish.ModelState);

        List<string> looks = [];
        for (var tap = 0; tap < 3; tap++)
        {
            Hand.Click("VipButton");
            Level.Wait(0.5f);
            // Lists the looks that are active together, so showing both at once would give "VIP
            // NO_VIP" and fail.
            looks.Add(string.Join(' ', new[] { "VIP", "NO_VIP" }.Where(IsShown)));
        }

        Assert.Equal((FinishPanelModelState.ManualShow, "VIP, NO_VIP, VIP"), (Kit.OnFinish.ModelState, string.Join(", ", looks)));

        static bool IsShown(string look) => Play.Scene!.PuzzleEffectObj.FindDeep(look).OrNone()?.IsActive == true;
    }
}
