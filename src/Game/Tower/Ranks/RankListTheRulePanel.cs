using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Player;
using Brenvale.Game.Profile;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Tower;

/// <summary>Explains a rank board and its prize. Its data is the board.</summary>
public sealed class RankListTheRulePanel : DataPanelBase
{
    private RankBoard? board;

    public Text Title = null!;
    public SceneObject Prize = null!;
    public PlayerAvatar Avatar = null!;
    public Text RuleLine = null!;

    /// <summary>The state that this dialog is opened as.</summary>
    public GameState State;

    public override void Init(object? data)
    {
        board = data as RankBoard;
        this.ListenToLanguage(Refresh);
        Refresh();
    }

    public override void Reset()
    {
    }

    private void Refresh()
    {
        if (board?.Config is not { } config) return;

        Title.Text = Texts.Get(config.Title);
        var frame = Texts.Get(config.FrameName);
        RuleLine.ShowCopies(config.Rules, (line, rule) => line.Text = Texts.Get(rule, frame));
        Prize.SetActive(config.Frame != "");
        Avatar.Show($"{PlayerDataManager.Instance.GetPlayerIcon()}", config.Frame);
    }

    private void OnClickClose() => UIManager.Instance.HideUI(State);
}
