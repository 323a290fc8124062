using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.SecondWorld;

/// <summary>The guides into the second world, to better characters, and to a first level-up. The screens show their steps.</summary>
public sealed partial class SecondWorldManager
{
    private const int FinishedLevelsBeforeUpgrade = 2;

    private static readonly StoredInt hasSeenScoreHint = new("SecondWorldUpScoreGuideKey", KeyStore.Account);

    /// <summary>The first level's card shows the guide's next step.</summary>
    public Signal LevelGuideStarted { get; } = new();

    private static GuideMgr Guides => GuideMgr.Instance;

    public bool IsFinishAllGuideOfSecondWorld() => Guides.IsModuleFinishAll(GuideModuleKeys.SecondWorld, false);

    /// <summary>The player knows the second world and has a character to level up.</summary>
    public bool IsCanShowCharacterUpgradeGuide() => !Guides.IsModuleFinishAll(GuideModuleKeys.UpgradeCharacterAtSecondWorld, false)
        && PlayerDataManager.Instance.GetSecondWorldLevelFinishCount() >= FinishedLevelsBeforeUpgrade
        && IsFinishAllGuideOfSecondWorld() && CharacterDataManager.Instance.HasUnlockedCharacter();

    /// <summary>The hint after a failed level has not been shown yet.</summary>
    public bool IsFailedTipGuideCanShow() => !hasSeenScoreHint.IsSet;

    public void FinishFailedTipGuide() => hasSeenScoreHint.IsSet = true;

    /// <param name="step">0 to 2 lead to the second world, 3 to its first level, 4 to 6 through the choice of characters.</param>
    public void ShowSecondWorldGuideDialog(int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
        (int Text, float Y)? words = step switch
        {
            0 or 1 => (TextId.SecondWorldGuideOpened, 0),
            3 or 6 => (0, 0),
            2 => (TextId.SecondWorldGuideWelcome, 150),
            4 => (TextId.SecondWorldGuideProperty, -450),
            5 => (TextId.SecondWorldGuideCharacters, -300),
            _ => null,
        };
        if (words is var (text, y))
            ShowStep(GuideModuleKeys.SecondWorld, step, step < 3 ? UIGroup.FIRST : UIGroup.SECOND, text, y, handPos, isHideHand,
                highLightObj, callBack);
    }

    /// <summary>After a failed level, points to the ways to a better score.</summary>
    public void ShowSecondWorldUpFightGuideDialog(Vector3 handPos, SceneObject highLightObj, Action callBack) =>
        ShowStep(GuideModuleKeys.SecondWorldUpFight, 0, UIGroup.FIRST, 0, 0, handPos, false, highLightObj, callBack);

    public void ShowCharacterUpgradeGuideOnSecondWorld(
        int step, Vector3 handPos, bool isHideHand, SceneObject highLightObj, Action callBack)
    {
        var text = step is 0 or 3 ? TextId.SecondWorldGuideUpgrade : 0;
        ShowStep(GuideModuleKeys.UpgradeCharacterAtSecondWorld, step, step < 2 ? UIGroup.FIRST : UIGroup.SECOND, text,
            step == 0 ? 0 : -450, handPos, isHideHand, highLightObj, callBack);
    }

    private static void ShowStep(
        string module, int step, UIGroup group, int text, float y, Vector3 hand, bool hidesHand, SceneObject target, Action callBack) =>
        Guides.Show(GameState.GuideForcePanel, group, new GuideStep(module, step, callBack)
        {
            Target = target,
            Message = text > 0 ? Texts.Get(text) : "",
            DialogPosition = new Vector3(0, y, 0),
            DialogHeight = 200,
            ShowsHead = text > 0,
            HandPosition = hand,
            HidesHand = hidesHand,
            OnlyLoadLocal = false,
        });
}
