using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The rank with which the player starts the week. Its data is the player's season.</summary>
public sealed class ArenaTierInitThisWeekPanel : DataPanelBase
{
    public ArenaTierController Rank = null!;
    public Text RankName = null!;

    public override void Init(object? data)
    {
        if (data is not ArenaGloableMessageData season) return;

        Rank.SetData(season.Tier);
        RankName.Text = ArenaManager.Instance.GetTierNameById(season.Tier);
    }

    public override void Reset()
    {
    }

    private void OnClickConfirm() => HomeUi.Close(GameState.ArenaTierInitThisWeekPanel);
}
