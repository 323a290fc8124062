using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>A flag that names a special reward further down the track, and leads to it.</summary>
public sealed class FeaturedReward : Component
{
    private int level;

    public RewardPicture Picture = null!;
    public Text LevelText = null!;

    /// <param name="shown">Null hides the flag.</param>
    public void Show(HomeBattleTokenRewardData? shown, bool isPaidRow)
    {
        Owner.SetActive(shown is not null);
        if (shown is null || shown.id == level) return;

        level = shown.id;
        LevelText.Text = Texts.Number(shown.needNum);
        var (type, id) = isPaidRow ? (shown.bonusType2, shown.bonusGoodsId2) : (shown.bonusType1, shown.bonusGoodsId1);
        if (type == PetHomeBattleRewardType.Puzzle) Picture.ShowLevel((PuzzleName)id);
        else Picture.ShowGoods((GoodsType)id);
    }

    private void OnFlagClick() => Owner.GetAbove<HomeBattleTokenExchange>()?.ScrollTo(level);
}
