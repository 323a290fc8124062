using Brenvale.Engine;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Xunit.Abstractions;
using Guide = Brenvale.Game.Progress.GuideIdType;

namespace Brenvale.Game.Tests.Journey;

/// <summary>From the first pet that a character brings along to a second place on the island.</summary>
public sealed class PetJourneyTests(ITestOutputHelper output) : JourneyTest(output, PlayerStage.Rich, Milestones.AmongPets)
{
    private const int SecondArea = 2;
    private const int Blanket = 3;
    private const int GiftsLeft = 4;

    private static PetHomeManager Home => PetHomeManager.Instance;

    [Fact]
    public void APlayerLearnsToKeepPets()
    {
        Own(CharacterEnum.PNC);
        Errands.LookAtCharacter(CharacterEnum.PNC);
        Errands.Learn(Guide.Pet);

        GuideHelper.Instance.ForceFinishModule(Guide.PetHome, false);
        Errands.GoToTheIsland();
        Errands.Learn(Guide.PetHome);
        Errands.GoToTheIsland();
        Traveller.Tap("SmallHouseObj");
        Errands.Learn(Guide.SmallHouse);

        SpendGifts();
        Errands.GoToTheIsland();
        Traveller.Tap("GiveGiftObj");
        Traveller.SettleOn(GameState.PetDetailsPanel);
        Traveller.Tap("PetDetailsPanel/BuyBtn", "PetHomeGiftBuyPanel/BuyBtn");
        Errands.Learn(Guide.PetGift);
        RaiseHome();
        EndTheDay(Guide.Pet, Guide.SmallHouse, Guide.PetGift);

        Errands.GoToTheIsland();
        Traveller.Tap("ReceiveTokenBtn");
        Traveller.SettleOn(GameState.PetHomeOperatorUI);
        Game.Hand.Click(Home.GetAreaFlagObj(SecondArea)!);
        Traveller.SettleOn(GameState.MyWorld);

        // By the evening, the pet has searched its place for as long as it may in a day.
        TimeManager.Skip(TimeSpan.FromHours(9));
        Errands.GoToTheIsland();
        Traveller.Tap("ReceiveTokenBtn");
        Errands.Learn(Guide.PetHomePetPoint);
        EndTheDay(Guide.PetHomePetPoint);
        CheckThatHomeDoesNotNag();
        CheckWhatWasSaid();
    }

    /// <summary>A player who has no gifts yet has to buy the first one.</summary>
    private void SpendGifts()
    {
        foreach (var gift in PetDataManager.Instance.GetPetGiftList().Select(gift => (GoodsType)gift.GiftGoodId))
            PlayerDataManager.Instance.CostGoods(gift, PlayerDataManager.Instance.GetGoods(gift), _ => { });
        Game.App.RunUntilIdle();
    }

    /// <summary>A day's gifts bring the home to the level before the one that opens the second area.</summary>
    private void RaiseHome()
    {
        Home.RequestBuyGift(Blanket, GiftsLeft);
        Game.App.RunUntilIdle();
        for (var gift = 0; gift < GiftsLeft; gift++)
        {
            Home.RequestSendGift(PetEnum.CangShu, Blanket);
            Game.App.RunUntilIdle();
        }
    }
}
