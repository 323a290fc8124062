using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Garden;

/// <summary>The garden's two forced guides: the first run with its free harvest, and the first level-up.</summary>
internal static class GardenGuide
{
    public const int StartRun = 1, WatchRun = 2, PickFlowers = 3, TakeMore = 4, OpenLevels = 5, LevelUp = 6, EndOfGuide = 7;

    /// <summary>The last step that is done. It belongs to the account, like the garden.</summary>
    public static readonly StoredInt LastStep = new("CivilizationTreeUpLevelGuideStepKey", KeyStore.Account);

    private const int RunGuide = 1, LevelGuide = 2;
    private const int WatchSeconds = 6;

    /// <summary>Whether the player is at this guide and has not done the step.</summary>
    public static bool IsDue(int step) => LastStep.Value < step
        && CivilizationTreeManager.Instance.GetCivilizationTreeGlobalData()?.isGuide == (step < OpenLevels ? RunGuide : LevelGuide);

    /// <summary>Shows a step if it is due, and nothing else covers its target.</summary>
    public static void Show(int step, SceneObject target, Action? onDone = null)
    {
        if (!IsDue(step) || UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;

        var (text, height) = LookOf(step);
        GuideMgr.Instance.Show(UIGroup.SECOND, new GuideStep(GuideModuleKeys.CivilizationTree, step, Finish)
        {
            Target = target,
            Message = Texts.Get(text),
            DialogPosition = new Vector3(0, height, 0),
            DialogHeight = GuideMgr.DialogH,
            TypingInterval = 0.03f,
            ShowsHead = true,
            HidesHand = step is WatchRun or LevelUp or EndOfGuide,
            CompletesOnTarget = step != WatchRun,
            ClosesAfter = step == WatchRun ? WatchSeconds : null,
            CompletesOnTimeout = true,
            OnlyLoadLocal = false,
        });

        void Finish()
        {
            // The harvest ends its two steps by itself: they come again if the game is closed before.
            if (step is not (PickFlowers or TakeMore)) LastStep.Value = Math.Max(LastStep.Value, step);
            onDone?.Invoke();
        }
    }

    private static (int Text, int Height) LookOf(int step) => step switch
    {
        StartRun => (TextId.GardenGuideStart, -450),
        WatchRun => (TextId.GardenGuideWatch, -450),
        PickFlowers => (TextId.GardenRipe, -600),
        TakeMore => (TextId.GardenGuideMore, -450),
        OpenLevels => (TextId.GardenGuideLevels, -300),
        LevelUp => (TextId.GardenGuideLevelUp, -30),
        _ => (TextId.GardenGuideEnd, -30),
    };
}
