/*
 * Draws the boxes on the track and decides what a click does. Show keeps the panel and builds one
 * reward for each box, in the manager's order; OnClick uses the same index to find the box again.
 * An ordinary box that is ready is claimed here and answered in OnClaimed, while the last one goes
 * to the gift panel until it is received.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>The boxes along the bar of tokens. The last one is the big gift, which shows what it holds before it is opened.</summary>
public sealed class SevenSignLevelExchange : Component
{
    public RewardTrack Track = null!;

    private SevenSignPanel panel = null!;

    private static SevenSignManager Sign => SevenSignManager.Instance;

    public void Show(SevenSignPanel owner)
    {
        panel = owner;
        // The cast needs both enums to number their states alike.
        var rewards = Sign.Boxes.Select(box =>
            new TrackReward(box.NeedToken, (TrackState)box.TaskStatus, LevelNames.Of(box.RewardLevel), default, box.RewardLevel));
        Track.Show([.. rewards], PlayerDataManager.Instance.GetGoods(GoodsType.SevenSignToken), OnClick);
    }

    private void OnClick(int index)
    {
        var box = Sign.Boxes[index];
        // The big gift opens its panel even when tokens are missing; the claim is made there.
        if (index == Sign.Boxes.Count - 1 && box.TaskStatus != SevenSignStatus.Received)
            UIManager.Instance.ShowUIWithInputData(GameState.SevenSignGiftBagPanel, UIGroup.SECOND, box);
        else if (box.TaskStatus == SevenSignStatus.CanReceive) Sign.RequestSevenSignBoxReward(box, reply => OnClaimed(box, reply));
        else if (box.TaskStatus == SevenSignStatus.Received)
            panel.Tip.Explain(Track.Steps[index].Tile, LevelNames.Of(box.RewardLevel), "", (int)box.RewardLevel);
        else panel.Tip.Explain(Track.Steps[index].Tile, LevelNames.Of(box.RewardLevel), Texts.Get(TextId.TokensForModel, box.NeedToken));
    }

    private void OnClaimed(SevenSignBoxData box, NetReply<SevenSignGlobalData> reply)
    {
        // The panel may have closed before the reply arrived.
        if (panel == null || !Sign.Accept(reply) || reply.Data is not { } data) return;
        // A model with status 0 goes to the reward screen, and the coin message is left out.
        if (data.sevenTaskBoxMode.Exists(model => model.modelStatus == 0))
        {
            UIManager.Instance.ShowUIWithInputData(GameState.SevenSignRewardPanel, UIGroup.SECOND, box.RewardLevel);
            return;
        }

        // Coins for an owned model come as an item with the model's id; its number is the amount.
        // Without such an item the count is 0 and nothing is told.
        var coins = data.itemList.Find(item => item.itemId == (int)box.RewardLevel)?.itemNum ?? 0;
        if (coins > 0) ActivityDialogs.Tell(Texts.Get(TextId.ModelOwnedCoins, LevelNames.Of(box.RewardLevel), coins), FlyCoins);
    }

    private void FlyCoins() => panel.Fly([new() { itemId = (int)GoodsType.Coin }]);
}
