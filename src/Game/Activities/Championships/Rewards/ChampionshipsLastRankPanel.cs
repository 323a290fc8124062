/*
 * Init turns the places it is given into list rows and fills the player's own row separately;
 * other data leaves the view untouched.
 */
using Brenvale.Game.Home;
using Brenvale.Game.Tower;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The ranking of the last period. Its data are the places.</summary>
public sealed class ChampionshipsLastRankPanel : DataPanelBase
{
    public RankListView View = null!;

    private static ChampionshipsManager Manager => ChampionshipsManager.Instance;

    public override void Init(object? data)
    {
        if (data is not List<ChampionshipsRank> ranks) return;

        List<RankedPlayer> players = ranks.ConvertAll(ChampionshipRanks.Read);
        View.Add(players);
        // A player who is missing from the list still gets an own row, built from myRank's id and
        // preScore, each 0 when absent.
        View.ShowOwn(players.Find(player => player.IsOwn) ?? ChampionshipRanks.Read(new()
        {
            id = Manager.Data?.myRank?.id ?? 0,
            score = Manager.Data?.preScore ?? 0,
        }));
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.ChampionshipsLastRankPanel);
}
