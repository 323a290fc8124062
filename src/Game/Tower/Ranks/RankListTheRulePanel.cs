/*
 * Fills the title, rule lines and prize picture from the board's parsed table texts, again after
 * each language change.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Tower;

/// <summary>Explains a rank board and its prize.</summary>
public sealed class RankListTheRulePanel : RankBoardDialog
{
    public Text Title = null!;
    public SceneObject Prize = null!;
    public RowLayout RuleLine = null!;

    /// <summary>The state that this dialog is opened as.</summary>
    public GameState State;

    protected override void Show(RankBoard board, RankListReward config)
    {
        Title.Text = Texts.Get(config.Title);
        // A missing frame text is parsed as -1, so the rules then get an empty name instead of a
        // lookup.
        var frame = config.FrameName > 0 ? Texts.Get(config.FrameName) : "";
        RuleLine.ShowCopies(config.Rules, (line, rule) => line.Owner.GetBelow<Text>()!.Text = Texts.Get(rule, frame));
        Prize.SetActive(config.Frame != "");
    }

    private void OnClickClose() => UIManager.Instance.HideUI(State);
}
