/*
 * Checks how the choice between the tower's kits is kept, corrected and shown, and when the tower
 * counts as finished or cannot be played at all. Some tests use the shared manager, while others
 * change the configuration row or need an untouched choice and build their own FortuneManager.
 * Such a row has to be changed before the manager is created, because the new one is what is asked
 * for the result.
 */
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Fortune;

/// <summary>The tower has two kits, of which the player chooses one.</summary>
public sealed class FortuneKitTests : FortuneTest
{
    private static List<Kit> Kits => Tower.GetFortuneAllKitIdList().ConvertAll(kit => (Kit)kit);

    /// <summary>
    /// The row is the one in the loaded table and not a copy made here, so a test that assigns to
    /// it changes the tower's configuration.
    /// </summary>
    private static FortuneTowerConfig_ActivityItem Row =>
        LocalModelManager.Instance.FortuneTowerConfig_ActivityItem.GetBeanById(FortuneKeys.Activity)!;

    [Fact]
    public void AfterTheChoiceTheOtherKitIsOverUnlessItIsWon()
    {
        // Before a choice both kits are live; only choosing one puts an end to the other.
        Assert.All(Kits, kit => Assert.True(ActivityKitStates.SignsOf(kit).IsLive));
        Tower.ChangeKit(0);
        Assert.Equal([(true, false), (false, true)], Kits.Select(Signs));
        // Winning the kit that was not chosen clears its sign of being over, though it does not
        // become live again.
        foreach (var level in Player.LevelsOf(Kits[1])) Player.SetUnlockState(level, true);
        Assert.Equal([(true, false), (false, false)], Kits.Select(Signs));

        static (bool IsLive, bool IsOver) Signs(Kit kit) =>
            (ActivityKitStates.SignsOf(kit).IsLive, ActivityKitStates.SignsOf(kit).IsOver);
    }

    /// <param name="stored">The stored place of the chosen kit.</param>
    /// <param name="place">The place that counts.</param>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(7, 1)]
    [InlineData(-5, -1)]
    public void AStoredChoiceThatTheTowerDoesNotHaveIsCorrected(int stored, int place)
    {
        // The value is written past the manager, as a save could hold it. With two kits the places
        // are 0 and 1, so 7 comes down to 1, and -5 comes up to -1, which is no kit.
        FortuneKeys.Kit.Value = stored;
        Assert.Equal(place, Tower.GetSelectAssociatedIndex());
    }

    [Fact]
    public void AChangeOfKitsWithoutLeftoverFragmentsPaysNothing()
    {
        Tower.SkipGuide();
        Tower.ChangeKit(0);
        Open(OverallActivityType.Fortune);
        // The storage is empty, so there is nothing to turn into coins and the panel must stay
        // away although the tab is open.
        Tower.ChangeKit(1);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.FortuneCompensationPanel));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyATowerWithSeveralKitsOffersAnotherOnceOneIsWon(bool hasSeveral)
    {
        // A row associated only with itself makes a tower with one kit.
        if (!hasSeveral) Row.AssociatedId = $"{Row.Id}";
        var tower = new FortuneManager();
        // A single kit is selected without a choice, so place 0 is expected below in both cases.
        if (hasSeveral) tower.ChangeKit(0);
        Assert.Equal((0, false), (tower.GetSelectAssociatedIndex(), tower.IsShowChangeKitBtn()));
        foreach (var model in tower.ModelHandler.Models) Player.SetUnlockState(model.Level, true);
        Assert.Equal(hasSeveral, tower.IsShowChangeKitBtn());
    }

    /// <param name="hasSecondForm">1 when the tower also gives pieces of the character's second form.</param>
    /// <param name="pieces">The form whose pieces it gives to whom has the first.</param>
    [Theory]
    [InlineData(1, CharacterForm.Second)]
    [InlineData(0, CharacterForm.First)]
    public void WhoHasTheFirstFormGetsPiecesOfTheSecondIfTheTowerHasSome(int hasSecondForm, CharacterForm pieces)
    {
        // Without a form the pieces are those of the first, whatever the tower offers besides.
        Assert.Equal(CharacterForm.First, Tower.GetPieceForm());
        Tower.MetaData.SupportMutiCharatcor = hasSecondForm;
        Tower.Character!.AvatarUnlockList.Add(CharacterForm.First);
        Assert.Equal(pieces, Tower.GetPieceForm());
    }

    [Fact]
    public void TheTowerIsFinishedWithItsLastModel()
    {
        Tower.ChangeKit(0);
        // The forms and the portrait are given beforehand, so that only the models keep the tower
        // unfinished.
        Tower.Character!.AvatarUnlockList.AddRange([CharacterForm.First, CharacterForm.Second]);
        Tower.Character.UnlockHeterochromiaHead();
        foreach (var model in Tower.ModelHandler.Models)
        {
            // The check comes before the unlocking, so it holds for no model up to all but one.
            Assert.False(Tower.IsFinished());
            Player.SetUnlockState(model.Level, true);
        }

        Assert.True(Tower.IsFinished());
        Ui.ShowUI(GameState.FortuneExchangeDialog, UIGroup.SECOND);
        Settle();
        // A finished tower has nothing left to trade for, and its exchange does not stay open even
        // when asked for directly.
        Assert.False(Ui.IsOpenPanel(GameState.FortuneExchangeDialog));
    }

    /// <param name="damage">What is wrong in the tower's row.</param>
    /// <param name="isOpen">Whether it can still be played.</param>
    [Theory]
    [InlineData("", true)]
    [InlineData("character", false)]
    [InlineData("models", false)]
    public void ATowerWithoutItsCharacterOrItsModelsStaysClosed(string damage, bool isOpen)
    {
        // With itself as the only kit no choice is pending, so a closed tower can only be due to
        // the damage. The row without damage proves that.
        Row.AssociatedId = $"{Row.Id}";
        if (damage == "character") Row.CharactorID = 999;
        if (damage == "models") Row.RelateDatas = "";
        Assert.Equal(isOpen, new FortuneManager().IsActivated());
    }
}
