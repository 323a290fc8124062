using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.ClimbTower;

/// <summary>The world tour's tab, which leads to its board, its kit and the character whose pieces it brings.</summary>
public sealed class StairPage : StairPanel
{
    public Text TimeText = null!;

    protected override void OnStart()
    {
        if (Activity.End is { } end) Countdown.Show(TimeText, end);
    }

    private void OnStartClick()
    {
        OstrelMgr.Instance.SendAfData($"event_{(Kit)Activity.GetLevelKitId()}_enter".ToLowerInvariant(), "1");
        Ui.HideUI(GameState.OverallActivtyBar);
        Ui.ShowUI(Screens.Board, UIGroup.SECOND);
    }

    private void OnDetailsClick() => Activity.OpenDetails();

    private void OnCharacterClick() =>
        CharacterShowManager.Instance.ShowCharacter((CharacterEnum)ClimbTowerAroundWorldActivityManager.Instance.CharacterID);

    private void OnHelpClick() => Open(Screens.Help);
}
