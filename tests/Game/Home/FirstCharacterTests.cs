/*
 * Checks when the first character is presented on the city list. Each check goes through
 * IsPresented, which raises the forced guide again and looks whether the exchange panel is open,
 * so a panel left open by an earlier check has to be closed first.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Tests.Home;

/// <summary>The first character, which the city list presents to a new player.</summary>
public sealed class FirstCharacterTests : HomeTest
{
    /// <summary>More finished models than the character asks for.</summary>
    private const int EnoughModels = 50;

    private static CharacterData Character => CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.LILI)!;

    [Fact]
    public void ItIsPresentedOnTheCityListAsSoonAsItCanBeHad()
    {
        OpenCityList();
        Player.FinishLevelNum = 0;
        Assert.False(IsPresented());
        Player.FinishLevelNum = EnoughModels;
        // Enough models are not enough while another panel lies over the city list.
        Ui.ShowUI(GameState.Setting);
        Assert.False(IsPresented());
        Ui.HideUI(GameState.Setting);
        Assert.True(IsPresented());
    }

    [Fact]
    public void ItIsPresentedOnlyUntilItIsKnown()
    {
        OpenCityList();
        Player.FinishLevelNum = EnoughModels;
        // Owning the character does not end the presentation; only its finished guide does.
        Character.AvatarUnlockList.Add(CharacterForm.First);
        Assert.True(IsPresented());
        // Otherwise the next check would still find this panel open.
        Ui.HideUI(GameState.ExchangeCharactorPanel);
        Character.SetCharUnlockFirstGuideFinished();
        Assert.False(IsPresented());
        // Takes the character away again, so the other guide flag has to prevent the presentation
        // by itself.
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
