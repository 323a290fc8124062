/*
 * Checks channel, finished levels and number of starts before it lets the kit show an icon, an
 * opening screen or a promotional video. Init has to run once per start and before ShowOpenScreen,
 * which relies on the count. The kit has the last word on whether it has something to show.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Ads;

/// <summary>Decides when the maker's kit may promote another app.</summary>
public sealed class InnerRecommendManager : InnerSingleton<InnerRecommendManager>
{
    private const string OpenCountKey = "InnerRecommandManager_HadOpenAppCountDataKey";
    private const int LeastLevels = 8;
    private const int OpenScreenTries = 2;
    private const float SecondsBetweenTries = 2;

    private static PellixUtils Kit => PellixUtils.Instance;

    private bool IsForPlayer => IsOpened() && PlayerDataManager.Instance.FinishLevelNum >= LeastLevels;

    /// <summary>Counts a start of the game.</summary>
    public void Init() => ChangeOpenAppCount(1);

    public bool IsOpened() => !CNChannelTools.Instance.IsHardCodeChannel();

    public int GetOpenAppCount() => UserDataManager.Instance.GetInt(OpenCountKey, 0, KeyStore.Device);

    public void ChangeOpenAppCount(int changeNum) =>
        UserDataManager.Instance.SetInt(OpenCountKey, Math.Max(GetOpenAppCount() + changeNum, 0), KeyStore.Device);

    public bool IsShowInnerRecommendIcon() => IsForPlayer && Kit.CanShowResultCard();

    public string GetInnerRecommendData() => Kit.GetResultCardData();

    public void ShowOpenScreen()
    {
        // The current start is already counted by Init, so the first start has count 1 and shows
        // no opening screen.
        if (IsForPlayer && GetOpenAppCount() > 1) TryOpenScreenLater(OpenScreenTries);
    }

    /// <summary>Shows a promotional video, whose close and reward come back through <see cref="AdsMgr"/>.</summary>
    public bool ShowRecommend(int scene)
    {
        // The level minimum is not asked for here, unlike for the icon and the opening screen.
        // False tells the caller that nothing was started.
        if (!IsOpened() || !Kit.CanShowRewardedVideo(scene, true)) return false;
        Kit.ShowRewardedVideo(scene);
        AdsMgr.Instance.Videos.TellShown(true);
        return true;
    }

    /// <summary>
    /// The kit may not be ready right after the start, so it is asked after 2 seconds and, if it
    /// declines, once more after 4; then the attempt ends.
    /// </summary>
    private static void TryOpenScreenLater(int tries) => Animate.Call(SecondsBetweenTries, () =>
    {
        if (Kit.CanShowOpenScreen(1, PlayerDataManager.Instance.IsFirstLogin)) Kit.ShowOpenScreen();
        else if (tries > 1) TryOpenScreenLater(tries - 1);
    });
}
