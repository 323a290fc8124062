/*
 * Prepares a veteran player's island by sending the game's own requests, and opens panels with
 * sample data. Advance works in a fixed order, where each step supplies the next: pets move in,
 * gifts raise the home level, the level opens areas, and made furniture goes to the free points.
 * TryOpen then loads the building scene, refreshes the home's data, or shows a dialog with the
 * input that InputOf picks.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>
/// Builds on a veteran's island. Opens the building screen there, and the dialogs about furniture, skies and boxes with something in them.
/// </summary>
public sealed class BuildPlayerSetup : IPlayerSetup
{
    private const int Cottage = 1;
    private const int Carousel = 16;
    private const int Sunset = 2;
    private const int FirstGift = 1;
    private const int SomeTokens = 3000;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>Runs after the pets have moved in.</summary>
    public int Order => 1;

    public void Advance(PlayerStage stage)
    {
        // Other stages leave the island untouched.
        if (stage != PlayerStage.Veteran) return;

        Home.LoadDataFromServer();
        // The level is above 0 once the home's data has arrived, and the later steps compare
        // against it.
        App.Current.RunUntil(() => Home.GetHomeLevel() > 0);
        // Here and below, done is called whatever the reply says, so a refused request does not
        // hold up the rest.
        IPlayerSetup.Wait(done => PlayerDataManager.Instance.AddGoods(GoodsType.PetHomeToken, SomeTokens, callBack: _ => done()));
        // Has to come before GiveGifts, which needs a pet that is already invited.
        foreach (var pet in PetDataManager.Instance.GetCanInvitePetDatas()) Invite(pet.PetId);
        IPlayerSetup.Wait(done => Home.RequestReceiveTokenResData(_ => done()));
        GiveGifts();
        // Read after the gifts, so the level they brought counts. At level 3 the areas with HomeLv
        // up to 3 are opened.
        foreach (var area in LocalModelManager.Instance.PetHome_HomeArea.GetAllBeans().FindAll(area => area.HomeLv <= Home.GetHomeLevel()))
            IPlayerSetup.Wait(done => Home.RequestUnlockAreaResData(area.Id, _ => done()));
        // At most two pieces are made, so further plans stay unmade.
        foreach (var piece in Home.GetDrawFurnitureList().FindAll(piece => piece.FurnitureState == FurnitureState.CanSynthesized).Take(2))
            IPlayerSetup.Wait(done => Home.RequestMakeFurnitureData(piece.FurnitureId, _ => done()));
        // Takes the points in state 1 with no furniture on them; an id below 1 means empty.
        foreach (var point in Home.GetAllUnlockFurniturePointDataList().FindAll(point => point is { state: 1, furnitureId: < 1 }))
            Furnish(point.id);
        // A pet that found no free point in the first round gets another try.
        foreach (var pet in PetDataManager.Instance.GetCanInvitePetDatas()) Invite(pet.PetId);
    }

    /// <summary>They bring the home to its next levels. One more can be given today.</summary>
    private static void GiveGifts()
    {
        const int Blanket = 3, Gifts = 4;
        // Without an invited pet there is nobody to give to, and nothing is bought.
        if (PetDataManager.Instance.GetAllUnlockPetDatas().Find(pet => pet.InviteStatus) is not { } pet) return;

        // All four are bought in one request and sent singly. These calls are given no callback,
        // so running until idle takes the place of waiting for a reply.
        Home.RequestBuyGift(Blanket, Gifts);
        App.Current.RunUntilIdle();
        for (var gift = 0; gift < Gifts; gift++)
        {
            Home.RequestSendGift(pet.PetId, Blanket);
            App.Current.RunUntilIdle();
        }
    }

    private static void Furnish(int point)
    {
        var fitting = Home.GetFurnitureListByPointId(point);
        // Takes the first made piece that is not in use, so one that stands elsewhere is not
        // moved. The point stays empty if none fits.
        if (fitting.Find(piece => piece is { FurnitureState: FurnitureState.Synthesized, IsInUse: false }) is { } piece)
            IPlayerSetup.Wait(done => Home.RequestAddFurnitureData(piece.FurnitureId, point, _ => done()));
    }

    private static void Invite(PetEnum pet)
    {
        // The free point is asked for anew for each pet, as the one before may have taken it. With
        // none left the pet is skipped.
        if (Home.GetFreePoint() is { } place) IPlayerSetup.Wait(done => Home.RequestInvitePet(pet, place.id, _ => done()));
    }

    /// <summary>
    /// True means that the screen was opened here; false leaves the opening to the caller, even
    /// where data was loaded first.
    /// </summary>
    public bool TryOpen(GameState state)
    {
        // Reached through its scene, since the panel works with flags and a camera there.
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

    /// <summary>
    /// Gives each panel the type that its Init expects, and null for a panel that is not handled
    /// here.
    /// </summary>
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

    /// <summary>
    /// Seven attributes with ids 1 to 7, all with the level as value: level 3 gives seven threes,
    /// so the sample step to 4 raises each by one.
    /// </summary>
    private static List<HomeAttribute> AttributesAt(int level) =>
        [.. Enumerable.Range(1, 7).Select(property => new HomeAttribute { attribId = property, attribVal = level })];

    /// <summary>
    /// Takes the first way, so the piece must have at least one unlock type.
    /// </summary>
    private static (HomeOffer Offer, HomeWay Way) OfferOf(FurnitureData piece)
    {
        var offer = HomeOffer.Of(piece);
        return (offer, offer.Ways[0]);
    }
}
