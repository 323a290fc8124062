/*
 * Decides whether the finished overlay covers the selected tab and fills it with the activity's
 * name, its picture and the buttons that lead somewhere. Show keeps the shop action and the
 * ranking for later clicks. The welfare action is asked for anew at each click and each
 * WelfareChanged, because it turns null once no gifts wait.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Covers the panel of an activity that the player has finished.</summary>
public sealed class OverallActivityCompleteMask : Component
{
    public Text SeeDetailText = null!;
    public RewardPicture KitImage = null!;
    public SceneObject ShopBtn = null!;
    public SceneObject WelfareBtn = null!;
    public SceneObject RankList = null!;
    public Text RankListTxt = null!;

    private OverAllActivityBase? shown;
    private KitRankBoard? ranking;
    private Action? openShop;

    /// <summary>Hides itself unless the activity is finished.</summary>
    public void Show(OverAllActivityBase? activity)
    {
        Owner.SetActive(activity is { HasFinishedOverlay: true } && activity.IsOverAllFinished());
        // An activity that is not finished is not asked for its shop, gifts or ranking.
        if (activity is null || !Owner.ActiveSelf) return;

        SeeDetailText.Text = Texts.Get(activity.GetActivityLanguageId());
        KitImage.ShowActivity(activity.Kind, (Kit)activity.GetLevelKitId());

        shown = activity;
        openShop = activity.ShopWhenFinished;
        ShopBtn.SetActive(openShop is not null);
        ShowWelfare();
        ranking = KitRankBoard.Of((Kit)activity.GetLevelKitId());
        // Hidden both without a board for the kit and with one that is not offered.
        RankList.SetActive(ranking is { IsOffered: true });
        RankListTxt.Text = Texts.Get(ranking is { IsSettling: true } ? TextId.KitRankSettling : TextId.KitRanking);
    }

    protected override void OnCreated() => this.Listen(OverallActivityManager.Instance.WelfareChanged, ShowWelfare);

    /// <summary>
    /// WelfareChanged may come before a finished activity was shown; the button is then hidden.
    /// </summary>
    private void ShowWelfare() => WelfareBtn.SetActive(shown?.WelfareWhenFinished is not null);

    private void OnClickWelfare() => shown?.WelfareWhenFinished?.Invoke();

    private void OnClickShop() => openShop?.Invoke();

    private void OnClickRankList() => ranking?.Open();
}
