using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

/// <summary>What is shown of another player's values.</summary>
public sealed class ViewedPlayerTests() : ProfileTest(PlayerStage.FirstCity)
{
    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    [Theory]
    [InlineData("2099,1,1,0,0,0", PlayerIconBg.IconBg02, 1)]
    [InlineData("2020,1,1,0,0,0", PlayerIconBg.IconBg01, 0)]
    public void AMembersFrameAndCardAreShownWhileTheMembershipLasts(string end, PlayerIconBg frame, int card)
    {
        Viewed.Adopt(new()
        {
            userId = "777",
            Saved = new()
            {
                [ProfileKeys.MonthCardEnd] = end,
                [ProfileKeys.VipFrame] = "2",
                [ProfileKeys.Frame] = "1",
                [ProfileKeys.Card] = "1",
            },
        });
        Assert.Equal((frame, card), (Viewed.GetPlayerIconBg(), Viewed.GetOtherPlayerCardBg()));
    }

    [Fact]
    public void TheTipOfTheFurnitureTellsBuildingsAndDecorations()
    {
        Viewed.Adopt(new() { userId = "777", cardList = [new() { type = AchievementCardType.FurnitureUnlock, curNumList = [3, 5] }] });
        var card = Viewed.GetDetailsAchievementCards().Find(card => (AchievementCardType)card.Type == AchievementCardType.FurnitureUnlock)!;
        Assert.Equal(Texts.Get(card.TipsDesId, 8, 3, 5), Viewed.GetAchievementTip(card));
    }

    [Theory]
    [InlineData("SmallHouse")]
    [InlineData("123")]
    [InlineData("99999999999")]
    public void DamagedValuesGiveDefaults(string value)
    {
        Viewed.Adopt(new() { userId = "777", Saved = ProfileKeys.All.ToDictionary(key => key, object? (_) => value) });
        Assert.Equal((PuzzleName.Windmill, PlayerIconBg.IconBg00), (Viewed.GetPlayerWorldPuzzleName(), Viewed.GetPlayerIconBg()));
        Assert.False(Viewed.IsVip());
    }

    [Fact]
    public void AnOlderSaveTellsItsFinishedLevelsToo()
    {
        Viewed.Adopt(new() { userId = "777", Saved = new() { [ProfileKeys.Levels] = "12" } });
        Assert.Equal(12, Viewed.HadFinishedLevelCount());
    }
}
