/*
 * Compares the team's score with the recommended one, allows the prop only when it is enough, and
 * then lets the running level assemble itself. Both ways out close the dialog and restart the
 * level's clock.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tower;

/// <summary>Offers to finish a floor with the prop, if the characters are strong enough to win it by plain building.</summary>
public sealed class TowerUsePropDialog : Component
{
    public ScoreLine Score = null!;
    public Text TipText = null!;
    public Button YesBtn = null!;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static BattlePanel? Level => HomeUi.Find<BattlePanel>(GameState.BattleUI);

    protected override void OnStart()
    {
        // A score equal to the recommended one is enough.
        var isEnough = Towers.TeamScore >= Towers.Recommended;
        Score.Show(Towers.TeamScore, Towers.Recommended);
        TipText.Text = Texts.Get(isEnough ? TextId.TowerFinishWithProp : TextId.TowerTooWeakForProp);
        YesBtn.Interactable = isEnough;
    }

    private void OnOkBtnClick()
    {
        // Set before Assemble, so the flag already stands while the level finishes itself.
        Towers.UsesAutoFinish = true;
        // Closing first sets the clock running again before the assembly begins.
        OnCloseBtnClick();
        Level.OrNone()?.AutoFinish.Assemble();
    }

    private void OnCloseBtnClick()
    {
        // The level may no longer be open; the dialog is hidden all the same.
        Level.OrNone()?.SetClockRunning(true);
        UIManager.Instance.HideUI(GameState.TowerUsePropDialog);
    }
}
