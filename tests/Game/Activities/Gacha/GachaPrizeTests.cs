/*
 * Checks what the cards of a draw show and how prizes are booked before they appear. Most tests
 * describe the server's answer as a HunchItem, let PrizeBooking.Book turn it into prizes, and pass
 * these to Gacha.ShowResults, which opens the panel for one card or for several. Others build
 * prizes directly or stop after the booking. The names and counts on the cards are then compared
 * with the game's tables.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Characters;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Activities;

/// <summary>What the cards of a draw show.</summary>
public sealed class GachaPrizeTests : GachaTest
{
    [Fact]
    public void OnceAllCardsAreTurnedNothingIsLeftToSkip()
    {
        Gacha.ShowResults([new(GoodsType.Tip, 1), new(GoodsType.Tip, 1)]);
        Settle();
        Click("SkipOpeningBtn");
        Settle(2);
        foreach (var card in new[] { "Card1", "Card2" })
        {
            // The button to skip must still be there before each card is turned, the last
            // included. Only after that does it give way to BgButton, which closes the results.
            Assert.True(Sees("SkipObj"));
            Click($"{card}/BackImage");
            Settle(2);
        }

        Assert.Equal((false, true), (Panel<DrawTenPanel>(GameState.GachaTenPanel).SkipObj.ActiveSelf, Sees("BgButton")));
    }

    [Fact]
    public void AFlowerOfTheSecondTreeTurnsOnItsCard()
    {
        // The item names five of the first flower, but also its replacement and a sum of three.
        // Once turned, the card must show the replacement's name and "×3", not "×5".
        var item = new HunchItem
        {
            type = (int)GachaRewardType.HumanitiesFlower,
            typeId = (int)GoodsType.Flow_Cultural,
            typeValue = 5,
            oldIdAndNewId = (int)GoodsType.Flow_Cultural2,
            flowerSum = 3,
        };

        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item], []));
        Settle();
        Click("SkipOpeningBtn");
        Settle(3);

        var card = Ui.GetObjByGameState(GameState.GachaTenPanel)!.FindDeep("Card1")!.Get<PrizeView>()!;
        Assert.Equal((GoodItemsManager.Instance.GetIconName(GoodsType.Flow_Cultural2), "×3"),
            (card.RewardNameText.Text, card.ItemNumText!.Text));
    }

    [Fact]
    public void ACrystalInPlaceOfARepeatedModelHasNoTagsOfTheModel()
    {
        var item = new HunchItem
        {
            type = (int)GachaRewardType.Level1,
            typeId = Player.GetKitLevelList((Kit)Gacha.KitIds[0])[0],
            typeValue = 1,
            typeIdToId = (int)GoodsType.Crystal_SSR_RW,
        };
        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item], []));
        Settle();
        var card = Panel<DrawSinglePanel>(GameState.GachaSinglePanel).LargeCard.Get<PrizeView>()!;
        // The card first shows the model with its tags, and only later turns into the crystal.
        // Without this check the last one would also pass for a card that never had tags.
        Assert.Contains(card.Tags!.Children, tag => tag.ActiveSelf);
        Click("SkipOpeningBtn");
        Settle(3);

        Assert.Equal(GoodItemsManager.Instance.GetIconName(GoodsType.Crystal_SSR_RW), card.RewardNameText.Text);
        Assert.DoesNotContain(card.Tags!.Children, tag => tag.ActiveSelf);
    }

    [Fact]
    public void TheCardsOfModelsAndCharactersDifferByRarity()
    {
        var models = Player.LevelDataDic.Keys.Select(level => new Prize(Gacha.Setup, (int)GachaRewardType.Level1, (int)level));
        var pieces = CharacterDataManager.Instance.AllCharacterDatas
            .Select(character => new Prize(character.GetPieceGoodsType(CharacterForm.First), 1));
        // One prize is kept for each pair of kind and rarity, from SR upwards, so that no two of
        // them may share a background.
        var prizes = models.Concat(pieces).Where(prize => prize is { IsCollectible: true, Rarity: >= RarityLevel.SR })
            .DistinctBy(prize => (prize.IsLevel, prize.Rarity)).ToList();
        Assert.True(prizes.Count > 3);
        Gacha.ShowResults(prizes);
        Settle();
        // Inactive cards are searched too, as not all may be showing yet; places without a prize
        // are left out.
        var cards = Ui.GetObjByGameState(GameState.GachaTenPanel)!.GetAllBelow<PrizeCard>(withInactive: true)
            .Where(card => card.Owner.Name.StartsWith("Card", StringComparison.Ordinal) && card.Prize is not null).ToList();
        Assert.Equal(prizes.Count, cards.Select(card => card.BgImage.Sprite).OfType<Sprite>().Distinct().Count());
    }

    [Fact]
    public void AnUnknownKitHasAnEmptyBar()
    {
        // With a total of 0 a share cannot be had by dividing, so both counts must give 0.
        var progress = CollectionProgress.Of(PuzzleName.None) with { Total = 0 };
        Assert.Equal((0, 0), (progress.ShareOf(0), progress.ShareOf(1)));
    }

    /// <summary>The guide to surplus pieces comes with the first piece that the character has no use for.</summary>
    [Fact]
    public void APieceIsSurplusOnceTheFormHasAllOfThem()
    {
        var character = CharacterDataManager.Instance.GetCharacterDataById(Gacha.Chars[0])!;
        var piece = character.GetPieceGoodsType(CharacterForm.First);
        var item = new HunchItem { type = (int)GachaRewardType.Character1FirstPiece, typeId = (int)piece, typeValue = 1 };
        var needed = character.GetNeedPieceCount(CharacterForm.First);
        // If the form needed 20 pieces, a player with 19 could still use the one that is drawn,
        // while for a player with 20 it is surplus. The goods are set before the booking, which
        // compares against them.
        foreach (var (owned, isSurplus) in new[] { (needed - 1, false), (needed, true) })
        {
            Player.SetGoods(piece, owned);
            PrizeBooking.Book(Gacha.Setup, [item], []);
            Assert.Equal(isSurplus, RepeatGuide.Piece.IsDue);
        }
    }

    [Fact]
    public void TwoPiecesOfOneDrawShowConsecutiveCounts()
    {
        var piece = CharacterDataManager.Instance.GetPieceGoodsTypeByCharacterId(Gacha.Chars[0], CharacterForm.Second);
        var item = new HunchItem { type = (int)GachaRewardType.Character1SecondPiece, typeId = (int)piece, typeValue = 1, isNew = 1 };
        // The player starts with three pieces and the answer gives five as the new total after
        // both. The bars must count up card by card, 3 + 1 = 4 and then 5, and not show the final
        // total twice.
        Player.SetGoods(piece, 3);
        Gacha.ShowResults(PrizeBooking.Book(Gacha.Setup, [item, item], [new() { itemId = (int)piece, itemNum = 5, replaced = 3 }]));

        Assert.Equal(["4/20", "5/20"], CloseResults());
    }
}
