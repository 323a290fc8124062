/*
 * Shows its button on start if the kit has a ranking on offer, and hides its own object otherwise.
 * A click records the visit, clears the dot and opens the ranking.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The button to a climb tower's ranking. Its red dot stays until the first visit.</summary>
public sealed class StairRanking : TowerPanel
{
    public Text RankText = null!;
    public SceneObject RankDot = null!;

    private KitRankBoard? Ranking => KitRankBoard.Of((Kit)Tower.GetLevelKitId());

    protected override void OnStart()
    {
        var ranking = Ranking;
        Owner.SetActive(ranking is { IsOffered: true });
        RankText.Text = Texts.Get(ranking is { IsSettling: true } ? TextId.KitRankSettling : TextId.KitRanking);
        // The visit is recorded by a ReleaseTower alone, so the dot stays off for other towers.
        RankDot.SetActive(Tower is ReleaseTower tower && !tower.IsHadOpenRankListPanel());
    }

    private void OnRankingClick()
    {
        (Tower as ReleaseTower)?.HadOpenRankListPanel();
        RankDot.SetActive(false);
        Ranking?.Open();
    }
}
