using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>A new rank, for a few seconds. Its data is the rank.</summary>
public sealed class ArenaResultTierUpPanel : DataPanelBase
{
    public ArenaTierController Rank = null!;
    public Text RankName = null!;

    public override void Init(object? data)
    {
        if (data is not int rank) return;

        Rank.SetData(rank);
        RankName.Text = ArenaManager.Instance.GetTierNameById(rank);
        HomeUi.PlaySound("levelup");
    }

    public override void Reset()
    {
    }
}
