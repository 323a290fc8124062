using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Home;

/// <summary>The first character, which the city list presents to a new player.</summary>
public sealed class FirstCharacterTests : HomeTest
{
    private static CharacterData Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!;

    [Fact]
    public void ItIsPresentedOnTheCityListAsSoonAsItCanBeHad()
    {
        OpenCityList();
        Player.FinishLevelNum = 0;
        Assert.False(IsPresented());
        Player.FinishLevelNum = 50;
        Ui.ShowUI(GameState.Setting);
        Assert.False(IsPresented());
        Ui.HideUI(GameState.Setting);
        Assert.True(IsPresented());
    }

    [Fact]
    public void ItIsPresentedOnlyUntilItIsKnown()
    {
        OpenCityList();
        Player.FinishLevelNum = 50;
        Character.AvatarUnlockList.Add(CharacterForm.First);
        Assert.True(IsPresented());
        Ui.HideUI(GameState.ExchangeCharactorPanel);
        Character.SetCharUnlockFirstGuideFinished();
        Assert.False(IsPresented());
        Character.AvatarUnlockList.Clear();
        Character.SetCharacterUnlockGuideFinished();
        Assert.False(IsPresented());
    }

    private bool IsPresented()
    {
        GuideHelper.Instance.ForcedGuideFound.Raise(GuideIdType.CharacterGet);
        Settle();
        return Ui.IsOpenPanel(GameState.ExchangeCharactorPanel);
    }
}
