using Brenvale.Game.Characters;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterPetTests : CharacterScreenTest
{
    private readonly PetDebugOptions pets = new();

    [Fact]
    public void TheGuideLeadsToTheButtonOfALockedPetOnce()
    {
        Own(CharacterEnum.PNC);
        pets.AddLockedPet();
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Pet, false);
        CharactorShowManager.Instance.ShowCharctor(CharacterEnum.PNC);
        WaitFor(GameState.GuideForcePanel);
        Settle(3);

        Click("bgMask");
        Settle(1);
        Click("myHighLightObj");
        Assert.False(Ui.IsOpenPanel(GameState.GuideForcePanel));
        Assert.False(GuideHelper.Instance.IsCanStartGuide(GuideIdType.Pet));
    }

    [Fact]
    public void APetsRevealEndsAfterACharactersAndThePetStandsBesideItsOwner()
    {
        Give(Record(CharacterEnum.PNC).GetPieceGoodsType(), 10);
        Characters.UnLockCharactorById_ToServer((int)CharacterEnum.PNC);
        WatchReveal();
        pets.AddLockedPet();
        GuideHelper.Instance.ForceFinishModule(GuideIdType.Pet, true);
        CharactorShowManager.Instance.ShowCharctor(CharacterEnum.PNC);
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
        Assert.Equal((true, false), (IsShown("PetBtnObj"), IsShown("PNCM(Clone)")));

        pets.WinPet();
        WaitFor(GameState.PetGetTipsPanel);
        Click("Background");
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
        Assert.Equal((false, true), (IsShown("PetBtnObj"), IsShown("PNCM(Clone)")));
    }

    private bool IsShown(string name) => Shown(name) != null;
}
