using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Progress;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The strip above the star challenge's tab: tips for its levels, and the rules.</summary>
public sealed class ChallengeStarActivityTopInfo : Component
{
    public SceneObject HelpBtn = null!;

    public void OpenHelp(bool isGuide) => UIManager.Instance.ShowUIWithInputData(GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(TextId.StarChallengeRules, false, GuideIdType.ChallengeStar, isGuide));

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);

    private void OnAddTipsClick()
    {
        if (ChallengeStarManager.Instance.IsFinished()) ActivityDialogs.Tell(Texts.Get(TextId.NothingToBuy));
        else UIManager.Instance.ShowUI(GameState.ChallengeStarBuyPropsPanel, UIGroup.SECOND);
    }
}
