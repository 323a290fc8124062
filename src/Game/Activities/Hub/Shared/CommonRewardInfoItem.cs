using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Framework;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward with its count. A reward that was exchanged turns into what the player got for it.</summary>
public sealed class CommonRewardInfoItem : Component
{
    public RewardPicture rewardIconImage = null!;
    public Text rewardNumText = null!;

    public void Init(CommonRewardInfoData reward, int boxNum = 1)
    {
        switch (reward.itemType)
        {
            case CommonRewardInfoType.Box:
                ShowGoods(GoodsType.Championships_Box, Texts.Times(boxNum));
                break;
            case CommonRewardInfoType.Puzzle:
                ShowLevel((PuzzleName)reward.itemId);
                if (reward.newItemId > 0) TurnInto((GoodsType)reward.newItemId, Texts.Times(Math.Max(reward.newNum, 1)));
                break;
            case CommonRewardInfoType.Head:
                ShowLook(FestivalRewardType.Head, reward.itemId);
                break;
            case CommonRewardInfoType.Frame:
                ShowLook(FestivalRewardType.Frame, reward.itemId);
                break;
            default:
                ShowGoods((GoodsType)reward.itemId, Texts.Times(reward.itemNum));
                if (reward is { newItemId: > 0, newNum: > 0 }) TurnInto((GoodsType)reward.newItemId, Texts.Times(reward.newNum));
                break;
        }
    }

    public void ShowGoods(GoodsType goods, string caption)
    {
        rewardIconImage.ShowGoods(goods);
        rewardNumText.Text = caption;
    }

    public void ShowLevel(PuzzleName level)
    {
        rewardIconImage.ShowLevel(level);
        rewardNumText.Text = LevelNames.Of(level);
    }

    private void ShowLook(FestivalRewardType type, int item)
    {
        rewardIconImage.ShowReward(type, item);
        rewardNumText.Text = FestivalPictures.NameOf(type, item);
    }

    public void TurnInto(GoodsType goods, string caption) =>
        rewardIconImage.Owner.GetOrAdd<FlowerConvertAni>().TurnInto(goods, () => rewardNumText.Text = caption);
}
