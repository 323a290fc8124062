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
        Click("ReceiveBtn");
        Assert.Equal(("×10", 10), (TextOf("PetPieceCountText"), Kitten.PieceCount));

        FollowGuide();
        WaitFor(GameState.PetGetTipsPanel);
        Click("Background");
        WaitFor(GameState.CharacterDetailsPanel);
        Settle();
        Assert.Equal((false, true, 0), (IsShown("PetBtnObj"), IsShown("PNCM(Clone)"), Kitten.PieceCount));
        Assert.False(GuideHelper.Instance.IsCanStartGuide(GuideIdType.Pet));

        // Beside other characters it does not.
        Click("m_MoveRightObj");
        Settle(1);
        Assert.False(IsShown("PNCM(Clone)"));
    }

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
