using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Arena;

/// <summary>The guide of the first visit: the season and the rank, a first battle, and the shop. Each screen shows its own steps.</summary>
internal static class ArenaGuide
{
    private const int RewardStep = 8, ResultStep = 9;

    public static bool IsRunning => !ArenaManager.Instance.GetIsFinishedNewPlayerGuide();

    /// <summary>From the greeting to the first match.</summary>
    public static void AfterGreeting(ArenaPanel screen, bool isFinished)
    {
        if (isFinished) return;

        Report(2);
        Explain(0, screen.SmallSeasonRewardImg, TextId.ArenaGuidePrize, () =>
            Explain(1, screen.PlayerInfoLayout.Owner, TextId.ArenaGuideRank, () =>
                Point(2, screen.PlayBtn.Owner, screen.PlayBtn.ShowArenaPlay)));
    }

    /// <summary>On the opponent's screen, once both sides are known.</summary>
    public static void OnOpponent(ArenaBattlePanel screen) =>
        Explain(3, screen.OtherPlayerInfo.Owner, TextId.ArenaGuideOpponent, () =>
            Explain(4, screen.Tags.Owner, TextId.ArenaGuideTags, () => Explain(5, screen.Model.Owner, TextId.ArenaGuideModel, () =>
                Point(7, screen.StartBtn, screen.StartBattleClickHandle))));

    public static void OnReward(SceneObject button, Action confirm) => Point(RewardStep, button, confirm);

    public static void OnResult(SceneObject button, Action leave) => Point(ResultStep, button, leave);

    /// <summary>Back on the main screen: the honor won, and the shop.</summary>
    public static void AfterBattle(ArenaPanel screen, bool isFinished)
    {
        if (isFinished) return;

        Explain(10, screen.PlayerInfoLayout.Owner, TextId.ArenaGuideHonor, () =>
            Explain(11, screen.ArenaStoreBtn.Owner, TextId.ArenaGuideShop, () =>
            {
                Report(3);
                UIManager.Instance.ShowUIWithInputData(GameState.ArenaGuidePanel, UIGroup.SECOND, true);
            }));
    }

    private static void Explain(int step, SceneObject target, int textId, Action next) =>
        Show(new GuideStep(GuideModuleKeys.Arena, step, next) { Target = target, HidesHand = true }.Saying(Texts.Get(textId)));

    private static void Point(int step, SceneObject target, Action next) =>
        Show(new GuideStep(GuideModuleKeys.Arena, step, next) { Target = target });

    private static void Show(GuideStep step) => GuideMgr.Instance.Show(UIGroup.SECOND, step with { OnlyLoadLocal = false });

    private static void Report(int type)
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_FirstLancher, type, 1);
        OstrelMgr.Instance.SendAfData($"Arena_FirstLancher_{type}", "1");
    }
}
