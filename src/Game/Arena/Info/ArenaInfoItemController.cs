/*
 * Fills one reward row for ArenaInfoPanel, where the sign of TierId decides the look. Above 0 it
 * is a rank with emblem, name and honor; below 0 it is a place with a medal and its own reward
 * name.
 */
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Arena;

/// <summary>What one rank or place brings.</summary>
public sealed class ArenaInfoItemController : Component
{
    public ArenaTierController TierView = null!;

    /// <summary>The medal of a place, with the number of the first three.</summary>
    public Image NumberImg = null!;
    public Text NameText = null!;
    public Text HonorText = null!;
    public ArenaRewardList Rewards = null!;
    public SceneObject IsMy = null!;
    public SceneObject HadGot = null!;

    internal void Show(BattleArea_ArenaTierReward reward, List<GoodsItemData> goods, bool isOwn = false, bool hasGot = false)
    {
        var (arena, rank) = (ArenaManager.Instance, reward.TierId);
        TierView.Owner.SetActive(rank > 0);
        if (rank > 0) TierView.SetData(rank);
        // Without a numbered picture the medal keeps its present sprite.
        if (arena.GetNumberSpriteByTierId(rank) is { } number) NumberImg.Sprite = number;
        NumberImg.Owner.SetActive(rank < 0);
        NameText.Text = rank > 0 ? arena.GetTierNameById(rank) : Texts.Get(reward.RewardName);
        HonorText.Owner.SetActive(rank > 0);
        HonorText.Text = Texts.Labelled(TextId.HonorPoints, arena.GetRequireHonorScoreByTierId(rank));
        Rewards.Show(goods);
        // The weekly list passes isOwn and the list of reached ranks passes hasGot; the mark left
        // out stays off.
        IsMy.SetActive(isOwn);
        HadGot.SetActive(hasGot);
    }
}
