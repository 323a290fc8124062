using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class PlacementSourceTests
{
    [Fact]
    public void EachSourceOfACharacterLeadsToItsPage()
    {
        using var game = new TestGame(PlayerStage.Veteran);
        var ui = UIManager.Instance;
        var petra = CharacterDataManager.Instance.GetCharacterDataById(CharacterEnum.PETRA)!;
        Dictionary<ActivityTypeCharacterEnum, GameState> pages = new()
        {
            [ActivityTypeCharacterEnum.Fortune] = GameState.OverallActivtyBar,
            [ActivityTypeCharacterEnum.TravelDiary] = GameState.OverallActivtyBar,
            [ActivityTypeCharacterEnum.Gache] = GameState.GachaPanel,
            [ActivityTypeCharacterEnum.DailyGachaUp] = GameState.DailyGachaPanel,
            [ActivityTypeCharacterEnum.ArenaShop] = GameState.StorePanel,
            [ActivityTypeCharacterEnum.MysteryStore] = GameState.StorePanel,
            [ActivityTypeCharacterEnum.SecondWorldCityGift] = GameState.SecondWorldPanel,
            [ActivityTypeCharacterEnum.CharacterLottery] = GameState.OverallActivtyBar,
            [ActivityTypeCharacterEnum.Championships] = GameState.OverallActivtyBar,
        };
        foreach (var (source, page) in pages)
        {
            ui.HideAllBut(GameState.MyWorld);
            new PlacementSource(source, petra, (Kit)petra.MannerData).GotoActivityCenter();
            game.Settle(0.5f);
            Assert.True(ui.IsOpenPanel(page), $"{source} opens {string.Join(" ", ui.OpenStates)}");
        }
    }
}
