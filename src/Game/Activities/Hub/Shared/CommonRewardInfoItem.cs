/*
 * Fills one cell of a reward list with a picture and a caption. Init chooses by reward type
 * between goods, levels, looks and boxes, and the public methods let other code fill a cell
 * directly. Captions are either counts or names, and both go through ShowCount or ShowName, which
 * share countSize so that a reused cell gets its letter size back.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Festival;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Hub;

/// <summary>One reward with its count. A reward that was exchanged turns into what the player got for it.</summary>
public sealed class CommonRewardInfoItem : Component
{
    /// <summary>Names of all lengths look alike next to each other.</summary>
    private const float LargestName = 22;

    public RewardPicture RewardIconImage = null!;
    public Text RewardNumText = null!;

    /// <summary>The largest letters of counts; null until a name has made them smaller.</summary>
    private float? countSize;

    /// <summary>
    /// The box count matters for a box only, whose picture is the same whatever its id.
    /// </summary>
    public void Init(CommonRewardInfoData reward, int boxNum = 1)
    {
        switch (reward.itemType)
        {
            case CommonRewardInfoType.Box:
                ShowGoods(GoodsType.Championships_Box, Texts.Times(boxNum));
                break;
            case CommonRewardInfoType.Puzzle:
                ShowLevel((PuzzleName)reward.itemId);
                // A level turns even when newNum is 0, which then counts as 1; goods below need
                // both numbers above 0.
                if (reward.newItemId > 0) TurnInto((GoodsType)reward.newItemId, Math.Max(reward.newNum, 1));
                break;
            case CommonRewardInfoType.Head:
                ShowLook(FestivalRewardType.Head, reward.itemId);
                break;
            case CommonRewardInfoType.Frame:
                ShowLook(FestivalRewardType.Frame, reward.itemId);
                break;
            default:
                ShowGoods((GoodsType)reward.itemId, reward.itemNum);
                if (reward is { newItemId: > 0, newNum: > 0 }) TurnInto((GoodsType)reward.newItemId, reward.newNum);
                break;
        }
    }

    public void ShowGoods(GoodsType goods, string caption)
    {
        RewardIconImage.ShowGoods(goods);
        ShowCount(caption);
    }

    public void ShowLevel(PuzzleName level)
    {
        RewardIconImage.ShowLevel(level);
        ShowName(LevelNames.Of(level));
    }

    /// <summary>
    /// The new caption is passed on as a callback, so that the animation decides when it replaces
    /// the old one.
    /// </summary>
    public void TurnInto(GoodsType goods, int count) => TurnInto(goods, () => ShowCount(Texts.Times(count)));

    public void TurnInto(GoodsType goods, string name) => TurnInto(goods, () => ShowName(name));

    /// <param name="count">Of a buff, its level.</param>
    private void ShowGoods(GoodsType goods, int count)
    {
        // The subtype decides what the number means: a card background ignores it, a buff shows it
        // as a level, and other goods show it as a count.
        var kind = GoodItemsManager.Instance.GetSubType(goods);
        if (kind == GoodsSubType.PersonalCardBg) ShowLook(FestivalRewardType.Card, (int)goods);
        else if (kind == GoodsSubType.Common_Buffer) ShowBuff(goods, count);
        else ShowGoods(goods, Texts.Times(count));
    }

    private void ShowBuff(GoodsType buff, int level)
    {
        RewardIconImage.ShowGoods(buff);
        ShowName($"{GoodItemsManager.Instance.GetIconName(buff)} {Texts.Get(TextId.KitCharacterLevel, level)}");
    }

    private void ShowLook(FestivalRewardType type, int item)
    {
        RewardIconImage.ShowReward(type, item);
        ShowName(FestivalPictures.NameOf(type, item));
    }

    private void ShowCount(string count)
    {
        // Undoes the shrinking by an earlier name; without one, the size stays as it is.
        RewardNumText.LargestSize = countSize ?? RewardNumText.LargestSize;
        RewardNumText.Text = count;
    }

    private void ShowName(string name)
    {
        // Only the first name stores the size. A second one would otherwise take the reduced 22
        // for the size of counts.
        countSize ??= RewardNumText.LargestSize;
        // A count size of 30 gives names 22, while one of 18 stays 18.
        RewardNumText.LargestSize = MathF.Min(countSize.Value, LargestName);
        RewardNumText.Text = name;
    }

    /// <summary>
    /// GetOrAdd lets a reused cell keep a single animation component.
    /// </summary>
    private void TurnInto(GoodsType goods, Action onTurned) =>
        RewardIconImage.Owner.GetOrAdd<FlowerConvertAni>().TurnInto(goods, onTurned);
}
