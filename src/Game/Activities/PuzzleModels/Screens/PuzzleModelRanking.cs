/*
 * Shows the ranking button only while the kit's board is offered, with a red dot until the first
 * click. Two saved flags in the activity drive it: one for the opened ranking, one for the notice
 * about its rewards.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Tower;

namespace Brenvale.Game.Activities.PuzzleModels;

/// <summary>The button to the ranking of the puzzle models. After a first model, a visit tells what the ranking pays.</summary>
public sealed class PuzzleModelRanking : Component
{
    /// <summary>The edition.</summary>
    public OverallActivityType Kind;

    public Text RankListText = null!;
    public SceneObject RankRedPoint = null!;

    private PuzzleModelActivity Activity => PuzzleModelActivity.Of(Kind);

    private KitRankBoard? Ranking => KitRankBoard.Of((Kit)Activity.GetLevelKitId());

    private bool HasFinishedModel => PlayerDataManager.Instance.GetKitFinishLevelCount((Kit)Activity.GetLevelKitId()) > 0;

    protected override void OnStart()
    {
        var ranking = Ranking;
        Owner.SetActive(ranking is { IsOffered: true });
        RankListText.Text = Texts.Get(ranking is { IsSettling: true } ? TextId.KitRankSettling : TextId.KitRanking);
        RankRedPoint.SetActive(!Activity.IsHadOpenRankListPanel());
        // Needs a visible button and a finished model of the kit, so a new player gets the notice
        // on a later visit.
        if (!Owner.ActiveSelf || !HasFinishedModel || Activity.IsHadOpenRankRewardAlert()) return;

        // Saved before the notice opens, so it is not repeated at the next start.
        Activity.HadOpenRankRewardAlert();
        RankListPuzzleModelManager.Instance.ShowNotice();
    }

    private void ShowRankList()
    {
        Activity.HadOpenRankListPanel();
        RankRedPoint.SetActive(false);
        Ranking?.Open();
    }
}
