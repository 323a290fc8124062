/*
 * Checks how the season pass handles a model as a reward, where a few of its links lead, and how
 * it ends for a player who has taken everything. The constructor starts a round and leaves the
 * pass open, so tests about opening it go home first. Several tests overwrite entries of
 * Pass.Levels in place and raise an event, which stands in for a change that play would bring.
 * PassRewards.Book and Present are used one after the other: the first unlocks, the second shows.
 */
using System.Net;
using System.Text.Json;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Pets;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.Activities;
using Brenvale.Game.Tests.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Pets;

/// <summary>A season of the pet home whose track has a model, and its end.</summary>
public sealed class PassModelTests : ActivityTest
{
    public PassModelTests()
    {
        Unlock(FunctionIdType.PetHomeBattle);
        StartRound(ActivityOpenStateType.PetHomeBattle);
        GuideHelper.Instance.ForceFinishModule(GuideIdType.PetHomeBattle, true);
        Unlock(FunctionIdType.PetHomeBattle);
        Open(OverallActivityType.PetHomeBattle);
    }

    private static PetHomeBattleManager Pass => PetHomeBattleManager.Instance;

    [Fact]
    public void AModelOnTheTrackIsShownAndNamed()
    {
        var level = Pass.Levels[0];
        (level.bonusType1, level.bonusGoodsId1, level.bonusGoodsId2) = (PetHomeBattleRewardType.Puzzle, (int)Unbuilt, 0);
        Pass.Changed.Raise();
        Settle();
        // Hidden tiles have to be included, or the paid one would not be found and its state could
        // not be read.
        var tiles = Panel<OverallActivityBar>(GameState.OverallActivtyBar).Owner.GetAllBelow<HomeBattleTokenRewardItem>(withInactive: true);
        var free = tiles.Find(tile => tile.Level == level && !tile.IsPaidRow)!;
        var paid = tiles.Find(tile => tile.Level == level && tile.IsPaidRow)!;
        Assert.Equal((true, false), (free.Owner.ActiveSelf, paid.Owner.ActiveSelf));
        // A model is a single thing, so its tile carries no number.
        Assert.Equal(("", false), (free.NumText.Text, free.PreviewBtn.ActiveSelf));
        Assert.Equal("ramenshop_gray", free.Picture.Get<Image>()!.Sprite!.Name, ignoreCase: true);
        Game.Hand.Click(free.Owner);
        var track = Panel<OverallActivityBar>(GameState.OverallActivtyBar).Owner.GetBelow<HomeBattleTokenExchange>()!;
        Assert.Contains(track.Tip.Owner.GetAllBelow<Text>(), text => text.Text.EndsWith(LevelNames.Of(Unbuilt), StringComparison.Ordinal));
        // The tip is closed before the next picture is checked, as it belongs to the tile tapped
        // above.
        track.Tip.Close();

        // The track's last reward, which stays in sight.
        HomeBattleTokenRewardData last = new() { bonusType1 = PetHomeBattleRewardType.Puzzle, bonusGoodsId1 = (int)PuzzleName.Windmill };
        track.BaseFlag.Show(last, isPaidRow: false);
        Settle();
        Assert.Equal("windmill", track.BaseFlag.Picture.Get<Image>()!.Sprite!.Name, ignoreCase: true);
    }

    [Fact]
    public void ATakenModelCanBeBuilt()
    {
        // Putting a price on the model makes it locked at first, which the next check relies on.
        Price(Unbuilt, PlayMode.PlayMode_Pay, 70);
        HomeBattleRewardItemData taken = new() { id = 1, bonusType1 = PetHomeBattleRewardType.Puzzle, bonusGoodsId1 = (int)Unbuilt };
        Assert.False(Player.GetIsUnlocked(Unbuilt));
        // Booking alone must unlock the model. It is checked before Present, so that the unlocking
        // can't be credited to the panel.
        PassRewards.Book([taken]);
        Assert.True(Player.GetIsUnlocked(Unbuilt));
        new PassRewards().Present([taken]);
        Settle();
        Assert.Equal(LevelNames.Of(Unbuilt), Panel<CommonRewardInfoItem>(GameState.PetHomeBattleAllRewardPanel).RewardNumText.Text);
    }

    [Fact]
    public void TheSeasonsPetLeadsFromHomeToThePass()
    {
        // The constructor left the pass open; without going home the last assertion would hold
        // even if the pet's way led nowhere.
        ActivityDialogs.GoHome();
        Settle();
        PetWayRoutes.Open(PetDataManager.Instance.GetPetDataByPetId(Pass.GetPetId())!);
        Settle();
        Assert.True(Ui.IsOpenPanel(GameState.OverallActivtyBar));
    }

    [Fact]
    public void TheTaskOfDecoratingLeadsToTheNextDecorationOfTheTrack()
    {
        var decoration = (int)PetHomeManager.Instance.GetDecorateBagDataById(12)!.Goods;
        // Every reward is turned into coins first, so decorations of the real season can't
        // interfere and null is the expected answer. With the same decoration at indexes 5 and 8,
        // the earlier one wins until it is taken, and then 8 follows.
        foreach (var level in Pass.Levels) level.bonusGoodsId1 = level.bonusGoodsId2 = (int)GoodsType.Coin;
        Assert.Null(Pass.GetDecorateLevel());
        Pass.Levels[5].bonusGoodsId2 = Pass.Levels[8].bonusGoodsId2 = decoration;
        Assert.Equal(Pass.Levels[5], Pass.GetDecorateLevel());
        Pass.Levels[5].vipState = PetHomeBattleRewardStatus.Received;
        Assert.Equal(Pass.Levels[8], Pass.GetDecorateLevel());
    }

    [Fact]
    public void APassThatWasFinishedOnAnotherDeviceSaysSoWhenItOpens()
    {
        ActivityDialogs.GoHome();
        Settle();
        var done = PetHomeBattleRewardStatus.Received;
        // The forged season has a single level with both rewards taken, which is enough to count
        // as finished. It is written with the game's own JSON options so that the client can read
        // it, and it replaces the reply only while the pass is being opened.
        HomeBattleConfigData state = new() { bonusList = [new() { id = 1, state = done, vipState = done }] };
        var body = JsonSerializer.Serialize(new MessageDataTemplate<HomeBattleConfigData> { data = state }, WireJson.Options);
        using (new LossyProxy(Game.App, NetMessagePaths.Of(NetMessageId.PETHOME_BATTLE_CONFIG), status: HttpStatusCode.OK, body: body))
            Open(OverallActivityType.PetHomeBattle);
        Assert.True(Panel<OverallActivityCompleteMask>(GameState.OverallActivtyBar).Owner.IsActive);
    }

    [Fact]
    public void TheLastTakenRewardFinishesTheSeasonForThePlayer()
    {
        foreach (var level in Pass.Levels) level.state = level.vipState = PetHomeBattleRewardStatus.Received;
        // Marking the levels changes nothing on screen by itself; the check for a finished season
        // comes when the reward panel closes, so that event is raised.
        Pass.RewardPanelClosed.Raise();
        Settle();
        Assert.True(Panel<OverallActivityCompleteMask>(GameState.OverallActivtyBar).Owner.IsActive);
    }
}
