using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>The strip above the pass's tab: the hearts, and the rules.</summary>
public sealed class PetHomeBattleTopInfo : Component
{
    public SceneObject HelpBtn = null!;
    public SceneObject Hearts = null!;

    /// <summary>Null while another tab is open.</summary>
    [ReturnsLive]
    internal static PetHomeBattleTopInfo? Shown =>
        HomeUi.Find<OverallActivityBar>(GameState.OverallActivtyBar).OrNone()?.Owner.GetBelow<PetHomeBattleTopInfo>();

    /// <summary>Lets won hearts fly to their counter.</summary>
    internal static void FlyHearts(int count)
    {
        if (count <= 0 || Shown is not { } strip) return;

        var hearts = CommonAnimationType.PetHomeBattleToken;
        UIManager.Instance.ShowAnimation([hearts], [strip.Hearts.Position], UIGroup.SECOND, numArr: [count]);
    }

    public void OpenHelp(bool isGuide) => UIManager.Instance.ShowUIWithInputData(GameState.ActivityHelpPanel, UIGroup.SECOND,
        new ActivityHelpData(TextId.PassRules, false, GuideIdType.PetHomeBattle, isGuide));

    private void OnHelpBtnClick() => OpenHelp(isGuide: false);
}
