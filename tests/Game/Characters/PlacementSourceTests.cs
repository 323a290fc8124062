/*
 * Follows the ways to get a character and checks which page each one opens. Activity sources go
 * through PlacementSource, while the tower, the limited collection and the city gifts go through
 * CharacterWayRoutes. Both kinds end in Check, which clears the screen, takes the route and looks
 * for the page.
 */
using Brenvale.Game.Characters;
using Brenvale.Game.SecondWorld;
using Brenvale.Protocol;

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
        // Several sources share a page, so this proves the page that opens but not the entry
        // selected on it.
        foreach (var (source, page) in pages)
            Check(page, () => new PlacementSource(source, petra, (Kit)petra.MannerData).GotoActivityCenter());

        Check(GameState.TowerSelectPanel, () => CharacterWayRoutes.Open(new(CharacterGetManner.Tower, [], 0), petra));
        Check(GameState.OverallActivtyBar, () => CharacterWayRoutes.Open(new(CharacterGetManner.LimitedCollect, [], 0), petra));
        var cities = SecondWorldManager.Instance.GetCityList();
        // With the first city's gifts claimed, the route has to pass over it: of the two cities
        // handed in below, the panel must show cities[1].
        SecondWorldManager.Instance.GetCity(cities[0])!.StarGifts.ForEach(gift => gift.status = StarGiftStatus.Claimed);
        Check(GameState.CityGiftPanel, () => CharacterWayRoutes.Open(new(CharacterGetManner.SecondWorldCityGift, cities[..2], 0), petra));
        Assert.Equal((City)cities[1], game.App.World.FindComponent<SecondWorldCityItem>()!.CityID);

        void Check(GameState page, Action go)
        {
            // Without this, a page left open by the route before, such as OverallActivtyBar, would
            // let the next check pass even if its own route opened nothing.
            ui.HideAllBut(GameState.MyWorld);
            go();
            game.Settle(0.5f);
            // The message lists the states that are open, because the loop shares one test and a
            // bare failure would not tell which route went wrong.
            Assert.True(ui.IsOpenPanel(page), $"{string.Join(" ", ui.OpenStates)} instead of {page}");
        }
    }
}
