/*
 * Applies the ad rules to one level. Init decides once whether the tip button may nudge and
 * whether a banner is shown; OnFrame then counts idle seconds, and SetTipsNoOperateTime restarts
 * that count. BattlePanel calls ShowBetweenGroups when the player leaves a completed group.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Ads;

namespace Brenvale.Game.Puzzle;

/// <summary>What the rules for ads ask of a level: a banner, an ad between groups, and a tip button that nudges an idle player.</summary>
public sealed class LevelAds : LevelScreenPart<BattlePanel>
{
    private const int LeastLevelsCondition = 1;
    private const int IdleSecondsCondition = 2;
    private const int MostTipsCondition = 8;
    private float tipsTriggerTime = 30;
    private float tempTipsTime;
    private bool isCanShowTipsAni;
    private bool isShowBanner;

    /// <summary>Wiggles the tip button.</summary>
    public Tween TipIcon = null!;

    private static AdUserManager Rules => AdUserManager.Instance;

    public void Init()
    {
        ReadNudgeRule();
        // A finished level that is opened without a replay gets no banner.
        var isPlayed = Puzzle.IsReplay || !PlayerDataManager.Instance.GetFinishStatus(Puzzle.CurrentLevel);
        if (isPlayed && Rules.GetIsShowAdBanner(IaaConfigType.BannerPuzzle)) ShowBannerInfo();
    }

    public void ShowBetweenGroups()
    {
        if (!Rules.IsShowInterstitialAd(IaaConfigType.SwitchLabel, Puzzle.CurrentLevel)) return;
        AdsMgr.Instance.ShowInterstitialAd(InterstitialScene.SwitchLabel);
    }

    public void SetTipsNoOperateTime(float seconds)
    {
        tempTipsTime = seconds;
        TipIcon.Stop();
        TipIcon.Owner.LocalAngles = Vector3.Zero;
    }

    protected override void OnFrame()
    {
        if (!isCanShowTipsAni || TipIcon.IsPlaying) return;
        tempTipsTime += App.Current.Clock.FrameTime;
        // The count is not reset here, so the wiggle starts again whenever it ends, until
        // SetTipsNoOperateTime sets it back.
        if (tempTipsTime >= tipsTriggerTime) TipIcon.Restart();
    }

    protected override void OnDestroyed()
    {
        // Only a banner that this level has shown is hidden.
        if (isShowBanner) AdsMgr.Instance.HiddenBannerAd();
    }

    private void ShowBannerInfo()
    {
        isShowBanner = true;
        AdsMgr.Instance.ShowBannerAd();
        // Lifts the lower edge of the screen by the banner's height, so the banner covers no
        // controls.
        Screen.Rect!.OffsetMin = new Vector2(0, AdsMgr.Instance.GetAdaptiveBannerHeight());
    }

    private void ReadNudgeRule()
    {
        if (Rules.GetIaaConfigByType(IaaConfigType.UseTip) is not { IsOpen: 1 } rule) return;
        var player = PlayerDataManager.Instance;
        tipsTriggerTime = Condition(IdleSecondsCondition) ?? tipsTriggerTime;
        // Without a tip condition the limit is 0, so only players with no tips left are nudged.
        isCanShowTipsAni = player.GetLevelCompleteCount() >= (Condition(LeastLevelsCondition) ?? 0)
            && player.GetGoods(GoodsType.Tip) <= (Condition(MostTipsCondition) ?? 0);

        int? Condition(int type)
        {
            // Types and values are parallel lists: types [1, 2, 8] with values [5, 45, 0] mean 5
            // levels, 45 seconds and 0 tips. A repeated type takes its last place; a missing type
            // or value gives null.
            var place = rule.ConditionType.LastIndexOf(type);
            return place >= 0 && place < rule.ConditionVal.Count ? rule.ConditionVal[place] : null;
        }
    }
}
