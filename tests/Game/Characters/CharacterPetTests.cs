/*
 * Plays the ways in which the pet PNCM comes to stand beside its owner PNC, and how a newly won
 * pet is shown among the pets. Tests own characters, open the show and then follow panels and
 * guide, or send pet data as the server would. Whether the pet is there is read from the scene, by
 * the name of its model. Steps wait for a panel or a state before they click, because the show
 * loads over several frames.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterPetTests : CharacterScreenTest
{
    private static PetData Kitten => PetDataManager.Instance.GetPetDataByPetId(PetEnum.PNCM)!;

    [Fact]
    public void TocksOwnerGetsThePiecesAndIsLedToTheKittenWhichThenStandsBesideHim()
    {
        Own(CharacterEnum.PNC, CharacterEnum.LILI);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Pet, false);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.PNC);
        WaitFor(GameState.PetReceivePiecePanel);
        // Closing the details screen has no effect while the panel with the pieces waits.
        // Otherwise the owner could leave without taking them.
        Find<CharacterDetailsPanel>().OnClickCloseBtn();
        Assert.True(Ui.IsOpenPanel(GameState.CharacterDetailsPanel));
        Click("ReceiveBtn");
        // The panel and the pet's record must agree: ten pieces are announced and ten are booked.
        Assert.Equal(("×10", 10), (TextOf("PetPieceCountText"), Kitten.PieceCount));

        FollowGuide();
        WaitFor(GameState.PetGetTipsPanel);
        Click("Background");
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
        // The unlock has used up the ten pieces. The button for the pet gives way to the pet
        // itself.
        Assert.Equal((false, true, 0), (IsShown("PetBtnObj"), IsShown("PNCM(Clone)"), Kitten.PieceCount));
        Assert.False(GuideHelper.Instance.IsCanStartGuide(GuideIdType.Pet));

        // Beside other characters it does not.
        Click("m_MoveRightObj");
        // A second lets the slide to LILI finish, so that the model of the character before is no
        // longer looked at.
        Settle(1);
        Assert.False(IsShown("PNCM(Clone)"));
    }

    [Fact]
    public void WhoHasThePiecesAlreadyIsLedToTheKittenAtOnce()
    {
        Own(CharacterEnum.PNC);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Pet, false);
        // With the pieces marked as received, the first panel to come is the guide, and the panel
        // for the pieces stays closed.
        Characters.SetIsPetPieceReceived(true);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.PNC);
        WaitFor(GameState.GuideForcePanel);
        Assert.False(Ui.IsOpenPanel(GameState.PetReceivePiecePanel));
    }

    [Fact]
    public void APetThatIsWonInTheShowStandsBesideItsCharacterAtOnce()
    {
        Own(CharacterEnum.PNC);
        CharacterShowManager.Instance.ShowCharacter(CharacterEnum.PNC);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle(1);
        // The scene is looked up once the details screen is open and has settled.
        var scene = Find<CharacterShowSceneController>();
        PetDataManager.Instance.UpdatePetDataFromServer([new() { petId = (int)PetEnum.PNCM, unlockState = 1 }]);
        // The unlock alone changes nothing in the scene. The pet and its effect come with the
        // event for the end of the animation, so they do not appear before the reveal is over.
        Assert.Equal((false, false), (IsShown("PNCM(Clone)"), scene.GetPetEffect.ActiveSelf));
        PetDataManager.Instance.AnimationEnded.Raise(PetEnum.PNCM);
        Assert.Equal((true, true), (IsShown("PNCM(Clone)"), scene.GetPetEffect.ActiveSelf));
    }

    [Fact]
    public void APetWonAmongThePetsIsShownThereNext()
    {
        PetDataManager.Instance.UpdatePetDataFromServer([new() { petId = (int)PetEnum.PNCM, unlockState = 1 }]);
        PetShowManager.Instance.ShowPet(PetEnum.PNCM);
        // The show must be on PNCM before the other pet is won. Only then does the last check
        // prove that the return switches to the new pet.
        Game.App.RunUntil(() => IsIn(StateName.PetShowState));
        Settle(1);
        GetPetManager.Instance.ShowPet(PetEnum.CangShu);
        WaitFor(GameState.PetGetTipsPanel);
        Settle(1);
        Click("Background");
        Game.App.RunUntil(() => IsIn(StateName.PetShowState));
        Assert.Equal(PetEnum.CangShu, PetShowManager.Instance.CurrentPet);
    }

    /// <summary>
    /// Clicks through the forced guide: first the mask, then two highlighted places one after the
    /// other. The pauses let each step be set up before the next click.
    /// </summary>
    private void FollowGuide()
    {
        WaitFor(GameState.GuideForcePanel);
        Settle(3);
        Click("bgMask");
        Settle(1);
        Click("myHighLightObj");
        Settle(1);
        Click("myHighLightObj");
    }

    private bool IsShown(string name) => Shown(name) != null;
}
