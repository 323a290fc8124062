/*
 * Checks kits in states that a player seldom meets: a locked city, one diamond too few, a closed
 * character and a late answer from the server. The first two use Showa, and the others pick the
 * first kit that fits. Where no list is needed, a KitItem is copied from its template and given a
 * kit directly.
 */
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Tests.Home;

/// <summary>What kits, their cards and their levels show and offer in rarer states.</summary>
public sealed class KitStateTests : KitTest
{
    [Fact]
    public void AKitWhoseModelsAreAllUnlockedIsFreeOfCityLocks()
    {
        Player.CityLockState_map[City.Kyoto] = false;
        Assert.True(FirstWorldLocks.Holds(Player.LevelDataDic[SweetShop]));
        // The city stays locked throughout. Unlocking every level, the whole model included, is
        // what lifts the lock from SweetShop.
        foreach (var level in Player.LevelsOf(Kit.Showa, withBigLevel: true)) Player.SetUnlockState(level, true);
        Assert.False(FirstWorldLocks.Holds(Player.LevelDataDic[SweetShop]));
    }

    [Fact]
    public void WhoLacksTheDiamondsForAKitsLevelIsOfferedAPackOfThem()
    {
        var level = Player.LevelsOf(Kit.Showa).First();
        Price(level, PlayMode.PlayMode_Diamond, 60);
        Own(GoodsType.Diamond, 59);
        OpenKit(Kit.Showa);
        Detail.GoToLevel(level);
        Settle();
        Click(level.ToString());
        Assert.True(Ui.IsOpenPanel(GameState.BuyDiamondDialog));
    }

    [Fact]
    public void ACharacterThatTheServerHasClosedIsNotShownWithItsKit()
    {
        var characters = CharacterDataManager.Instance;
        var kit = Player.KitDataDic.Keys.First(kit => characters.GetCharacterDataByKit(kit) is not null);
        foreach (var isOpen in new[] { true, false })
        {
            characters.GetCharacterDataByKit(kit)!.OpenState = isOpen ? 1 : 0;
            OpenKit(kit);
            // The kit stands on both sides only so that a failure names it.
            Assert.Equal((kit, isOpen), (kit, Detail.Owner.GetBelow<AchievementCharacterItem>() != null));
            var card = KitItem.TemplateOf(isActivity: false).Copy(Ui.UiCanvasList[0].Owner).Get<KitItem>()!;
            card.SetKitName(kit);
            Assert.Equal(isOpen, card.Owner.GetBelow<KitCompanions>(withInactive: true)!.HasCharacter);
            // The page is closed so that the second round opens it anew with the changed state.
            Ui.HideUI(GameState.KitInfoPanel);
        }
    }

    /// <summary>The list has scrolled on before the server has answered.</summary>
    [Fact]
    public void ACardThatShowsAnotherKitByNowOpensNone()
    {
        var card = KitItem.TemplateOf(isActivity: false).Copy(Ui.UiCanvasList[0].Owner).Get<KitItem>()!;
        card.SetKitName(Player.KitDataDic.Keys.First(ArenaManager.Instance.IsContainsKitId));
        card.OnClickKitInfoCallBack();
        // The card changes its kit before any time has passed, so the answer to the tap arrives
        // for a kit that it no longer shows.
        card.SetKitName(Kit.Showa);
        Settle();
        Assert.False(Ui.IsOpenPanel(GameState.KitInfoPanel));
    }
}
