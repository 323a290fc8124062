/*
 * Follows the levels of two event kits from locked to playable by tapping them on the kit's page.
 * Each test starts its event, opens a kit that belongs to it through OpenKit and taps a level that
 * is not yet won, which leads to a dialog. It then unlocks the level through Player and taps
 * again, and this time the tap must start the level.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Tests.Activities;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Home;

/// <summary>The levels of a running event's kit, tapped on its page.</summary>
public sealed class EventKitTests : ActivityTest
{
    [Fact]
    public void AChampionshipsModelsAreWonInTheirOrderAndThenBuilt()
    {
        Unlock(FunctionIdType.Championships);
        StartRound(ActivityOpenStateType.Championships);
        Unlock(FunctionIdType.Championships);
        var levels = OpenKit((Kit)ChampionshipsManager.Instance.GetLevelKitId());
        // The second model is tapped while the first is still missing, so the dialog has to name
        // the first one.
        Click($"{levels[1]}");
        Assert.Contains(LevelNames.Of(levels[0]), DialogText, StringComparison.Ordinal);
        Click("CommonDialog/YesBtnObj", $"{levels[0]}");
        Assert.True(Ui.IsOpenPanel(GameState.ChampionshipsExchangePanel));
        Ui.HideUI(GameState.ChampionshipsExchangePanel);

        // Unlocking the model directly stands for winning it, so the exchange itself is not played
        // here.
        Player.SetUnlockState(levels[0], true);
        Settle();
        Game.Hand.Click($"{levels[0]}");
        Game.App.RunUntil(() => IsInLevel);
    }

    [Fact]
    public void AFortuneTowersModelLeadsToTheTowerUntilAKitIsChosenAndIsBuiltOnceItIsWon()
    {
        Run(ActivityOpenStateType.Fortune);
        Unlock(FunctionIdType.Fortune);
        var levels = OpenKit(Player.KitDataDic.Keys.First(FortuneManager.Instance.IsKitBelongCurFortune));
        Click($"{levels[0]}");
        Assert.Contains(Texts.Get(TextId.FortuneTower), DialogText, StringComparison.Ordinal);
        Click("CommonDialog/CancelBtnObj");

        Player.SetUnlockState(levels[0], true);
        Settle();
        Game.Hand.Click($"{levels[0]}");
        Game.App.RunUntil(() => IsInLevel);
    }

    /// <summary>
    /// The kit has to be chosen before its page is shown. The levels come back as a list in the
    /// kit's order, so index 0 is the one to be won first.
    /// </summary>
    private List<PuzzleName> OpenKit(Kit kit)
    {
        Player.CurrentKit = kit;
        Ui.HideUI(GameState.MyWorld);
        Ui.ShowUI(GameState.KitInfoPanel);
        Settle();
        return [.. Player.LevelsOf(kit)];
    }
}
