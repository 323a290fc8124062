using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.StarChallenge;

/// <summary>The strip above the star challenge's tab: tips for its levels, and the rules.</summary>
public sealed class ChallengeStarActivityTopInfo : Component
{
    public SceneObject HelpBtn = null!;

    /// <param name="onClosed">Runs when the player has read the rules.</param>
    public void OpenHelp(bool isGuide, Action? onClosed = null) => UIManager.Instance.ShowUIWithInputData(
        GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(TextId.StarChallengeRules, false, GuideIdType.ChallengeStar, isGuide) { OnClosed = onClosed });

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);

    private void OnAddTipsClick()
    {
        if (ChallengeStarManager.Instance.IsFinished()) ActivityDialogs.Tell(Texts.Get(TextId.NothingToBuy));
        else UIManager.Instance.ShowUI(GameState.ChallengeStarBuyPropsPanel, UIGroup.SECOND);
    }
}
