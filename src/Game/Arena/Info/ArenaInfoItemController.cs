using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Arena;

/// <summary>What one rank or place brings.</summary>
public sealed class ArenaInfoItemController : Component
{
    public ArenaTierController TierView = null!;

    /// <summary>The number of one of the first three places.</summary>
    public Image NumberImg = null!;
    public Text NameText = null!;
    public Text HonorText = null!;
    public ArenaRewardList Rewards = null!;
    public SceneObject m_IsMy = null!;
    public SceneObject m_HadGot = null!;

    internal void Show(BattleArea_ArenaTierReward reward, int team, bool isOwn = false, bool hasGot = false)
    {
        var (arena, rank) = (ArenaManager.Instance, reward.TierId);
        TierView.Owner.SetActive(rank > 0);
        if (rank > 0) TierView.SetData(rank);
        NumberImg.Sprite = arena.GetNumberSpriteByTierId(rank);
        NumberImg.Owner.SetActive(NumberImg.Sprite != null);
        NameText.Text = rank > 0 ? arena.GetTierNameById(rank) : Texts.Get(reward.RewardName);
        HonorText.Owner.SetActive(rank > 0);
        HonorText.Text = Texts.Labelled(TextId.HonorPoints, arena.GetRequireHonorScoreByTierId(rank));
        Rewards.Show(team);
        m_IsMy.SetActive(isOwn);
        m_HadGot.SetActive(hasGot);
    }
}
