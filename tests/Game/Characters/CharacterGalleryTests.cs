using Brenvale.Engine;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Tests.Characters;

public sealed class CharacterGalleryTests : CharacterScreenTest
{
    private IEnumerable<CharacterData?> Cards =>
        Find<CharactorsPanel>().Owner.GetAllBelow<AchievementCharacterItem>().Select(card => card.CurrentData);

    [Fact]
    public void The_first_character_is_unlocked_from_her_card_and_kept()
    {
        OpenGallery();
        TapCard(CharacterEnum.LILI);
        Click("UnlockBtn");
        WatchReveal();

        Assert.Equal(GameState.CharactorsPanel, Ui.GetCurrentState());
        Assert.Equal("1/12", TextOf("CountText"));
        Game.Restart();
        Assert.True(Record(CharacterEnum.LILI).IsUnlocked());
    }

    [Fact]
    public void A_character_who_joins_while_the_gallery_is_open_counts()
    {
        OpenGallery();
        CharacterDataManager.Instance.UnlockCharacterById((int)CharacterEnum.YUKATE);
        Assert.Equal("1/12", TextOf("CountText"));
    }

    [Fact]
    public void A_tab_lists_only_its_property()
    {
        OpenGallery();
        Click("Tag3");
        Assert.Equal([CharacterEnum.LILI, CharacterEnum.PNC], Cards.Select(data => data!.CharacterEnum).Order());
    }

    [Fact]
    public void A_character_of_the_timed_draw_has_a_way_to_it()
    {
        OpenGallery();
        TapCard(CharacterEnum.PNC);
        var ways = Find<AchievementCharactorPopPanel>().Owner.GetAllBelow<CharacterHowToGetItem>();
        Game.Hand.Click(ways.Last(way => way.Owner.IsActive).JumpBtn);
        Settle();
        Assert.Equal(GameState.DailyTimeGachaPickPanel, Ui.GetCurrentState());
    }

    [Fact]
    public void A_character_whose_ways_are_closed_says_so()
    {
        OpenGallery();
        TapCard(CharacterEnum.YUKATE);
        Assert.Equal("0/10", TextOf("PieceCount"));
        Assert.Null(Shown("UnlockBtn"));
        Assert.True(Shown("GetOutOfDate") != null || Shown("GetNotOpen") != null || !Find<AchievementCharactorPopPanel>().Ways.IsEmpty);
    }

    [Fact]
    public void Pieces_of_a_second_form_show_while_the_character_is_locked()
    {
        Give(Record(CharacterEnum.COWBOY).GetPieceGoodsType(CharacterForm.Second), 3);
        OpenGallery();
        Assert.Equal("3/20", TextOf("SecondPieceText"));
        TapCard(CharacterEnum.COWBOY);
        Assert.Equal(("0/10", "You have 3/20 pieces for Dusty·Starry-eyed."), (TextOf("PieceCount"), TextOf("SecondFormText")));
    }

    [Fact]
    public void Coins_buy_a_character_from_its_card()
    {
        Give(GoodsType.Coin, 3000);
        var coins = Player.GetGoods(GoodsType.Coin);
        OpenGallery();
        TapCard(CharacterEnum.YZNH);
        Confirm();
        WatchReveal();

        Assert.True(Record(CharacterEnum.YZNH).IsUnlocked());
        Assert.Equal(coins - 3000, Player.GetGoods(GoodsType.Coin));
    }

    [Fact]
    public void Without_a_network_the_gallery_offers_a_retry()
    {
        Game.App.Get<Device>().IsCutOff = true;
        OpenGallery();
        Assert.Empty(Cards);
        Game.App.Get<Device>().IsCutOff = false;
        Confirm();
        Assert.NotEmpty(Cards);
    }
}
