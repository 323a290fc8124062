using Brenvale.Engine;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Opens the building screen on the island, and the dialogs about furniture, skies and boxes with something in them.</summary>
public sealed class BuildPlayerSetup : IPlayerSetup
{
    private const int Cottage = 1;
    private const int Carousel = 16;
    private const int Sunset = 2;
    private const int FirstGift = 1;

    private static PetHomeManager Home => PetHomeManager.Instance;

    public bool TryOpen(GameState state)
    {
        if (state == GameState.BuildChoicePanel)
        {
            Home.LoadPetHomeScene(HomeJumpToScene.Build);
            return true;
        }

        // These show the player's home, which a picture of other panels may have made up.
        if (state is GameState.PetHomeLevelExchange or GameState.PetHomeGetBoxPanel)
        {
            Home.LoadDataFromServer();
            App.Current.RunUntil(() => Home.GetHomeLevel() > 0);
            return false;
        }

        if (InputOf(state) is not { } input) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, input);
        return true;
    }

    private static object? InputOf(GameState state) => state switch
    {
        GameState.BuildSynthesisPanel => Home.GetFurnitureById(Cottage),
        GameState.BuildHowToGetDialog => HomeOffer.Of(Home.GetSkyById(Sunset)!),
        GameState.BuyDrawDialog => OfferOf(Home.GetFurnitureById(Carousel)!),
        GameState.PetHomeGiftBuyPanel => FirstGift,
        GameState.PetHomeBoxRewardPanel => new List<CBagItem> { new() { itemId = (int)GoodsType.PetHomeToken, itemNum = 80 } },
        GameState.PetHomeLevelRewardPanel =>
            new PetHomeLevelRewardData(PetHomeLevelRewardType.DrawingPape, Home.GetFurnitureById(Carousel)!.FurnitureNeedDrawId),
        GameState.PetHomeUpLevelPanel => new PetHomeConfigResData
        {
            beforeHomeLevel = 3,
            homeLevel = 4,
            beforeHomeAttribList = AttributesAt(3),
            homeAttribList = AttributesAt(4),
            beforeAreaNum = 35,
            currentAreaNum = 40,
        },
        _ => null,
    };

    private static List<HomeAttribute> AttributesAt(int level) =>
        [.. Enumerable.Range(1, 7).Select(property => new HomeAttribute { attribId = property, attribVal = level })];

    private static (HomeOffer Offer, HomeWay Way) OfferOf(FurnitureData piece)
    {
        var offer = HomeOffer.Of(piece);
        return (offer, offer.Ways[0]);
    }
}
