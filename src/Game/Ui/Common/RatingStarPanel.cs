using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ui;

/// <summary>Asks the player once for a rating. A good rating leads on to a review.</summary>
public sealed class RatingStarPanel : Component
{
    private const string ShownKey = "HadShownAppReview";
    private const int FirstGoodStar = 3;

    /// <summary>The filled stars, left to right; each lies over its outline.</summary>
    public Button[] StarBtnArr = [];

    private bool isClicking;

    public void OnStarBgBtnClick(int index) => HandleStarClick(index);

    public void OnStarBtnClick(int index) => HandleStarClick(index);

    /// <summary>A player who would rather not say is not asked again.</summary>
    public void OnClickClose()
    {
        if (!isClicking) Close();
    }

    protected override void OnStart()
    {
        UserDataManager.Instance.SetBoolean(ShownKey, true);
        Fill(0);
    }

    private void HandleStarClick(int index)
    {
        if (isClicking) return;
        isClicking = true;
        Fill(index + 1);
        StartRoutine(index < FirstGoodStar ? DelayClose() : DelayJumpAppReview());
    }

    private void Fill(int count)
    {
        for (var i = 0; i < StarBtnArr.Length; i++) StarBtnArr[i].Owner.SetActive(i < count);
    }

    private static IEnumerator DelayClose()
    {
        yield return Wait.Seconds(0.4f);
        Close();
    }

    private static IEnumerator DelayJumpAppReview()
    {
        yield return Wait.Seconds(1);
        Close();
        PellixNativeUtil.Instance.pullupAppReview();
    }

    private static void Close() => UIManager.Instance.HideUI(GameState.RatingStarPanel);
}
