/*
 * Checks how another player's saved values are turned into a frame, a card, a world and progress,
 * including values that are expired, damaged or out of range. Saves are dictionaries of strings
 * under ProfileKeys, handed to the shared OtherPlayerDataManager through Adopt. Most results are
 * read from that manager; the progress test also opens the card through ReadCard and measures it
 * against the models known to this game.
 */
using Brenvale.Engine;
using Brenvale.Game.Profile;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Profile;

/// <summary>What is shown of another player's values.</summary>
public sealed class ViewedPlayerTests() : ProfileTest(PlayerStage.FirstCity)
{
    private static OtherPlayerDataManager Viewed => OtherPlayerDataManager.Instance;

    /// <summary>
    /// A membership that runs until 2099 shows the member's frame 2 and card 1. One that ended in
    /// 2020 falls back to the ordinary frame 1 and card 0, although the save still names card 1.
    /// </summary>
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
        // The tip takes the sum first and then its parts: 3 and 5 are told as 8, 3, 5.
        Assert.Equal(Texts.Get(card.TipsDesId, 8, 3, 5), Viewed.GetAchievementTip(card));
    }

    [Theory]
    [InlineData("SmallHouse")]
    [InlineData("123")]
    [InlineData("99999999999")]
    public void DamagedValuesGiveDefaults(string value)
    {
        // Each key gets the same bad value: a word, a plain number, or a number too large for 32
        // bits. None may throw or pass as a world, frame or membership.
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

    /// <param name="saved">How many models the other player has built, some of which this game may not know.</param>
    /// <param name="share">Which share of this game's models is shown.</param>
    [Theory]
    [InlineData("99999", 1)]
    [InlineData("-4", 0)]
    public void BuiltModelsAreNeverMoreThanThereAre(string saved, int share)
    {
        Viewed.SetEnterType(EnterOtherWorldType.Other);
        Viewed.Adopt(new() { userId = "777", closeShare = 1, Saved = new() { [ProfileKeys.Levels] = saved } });
        var total = Me.MathfProgressData().AllCount;
        // The count is held between 0 and the total, so 99999 reads as total/total and -4 as
        // 0/total.
        var shown = $" {total * share}/{total}";
        Assert.EndsWith(shown, ReadCard(card => card.GetBelow<OtherPlayerAccountItem>()!.ProgressText), StringComparison.Ordinal);
        // With closeShare at 1 the progress stands in the OtherPlayerAccountItem, with 0 in the
        // PlayerInfoCard; both must tell the same count.
        Viewed.SetCloseShareState(0);
        Assert.EndsWith(shown, ReadCard(card => card.GetBelow<PlayerInfoCard>()!.ProgressText), StringComparison.Ordinal);
    }

    private string ReadCard(Func<SceneObject, Text> text)
    {
        // The panel is hidden first so that showing it builds the card from the current share
        // state.
        UIManager.Instance.HideUI(GameState.OtherPlayerWorldPanel);
        UIManager.Instance.ShowUI(GameState.OtherPlayerWorldPanel);
        Game.App.Run(0.5f);
        return text(UIManager.Instance.GetObjByGameState(GameState.OtherPlayerWorldPanel)!).Text;
    }
}
