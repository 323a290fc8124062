/*
 * Shows the description of the ranks when the panel starts, and writes it again when the language
 * changes, because the text already set would stay in the old one.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>Explains both kinds of tokens, and which rank counts.</summary>
public sealed class ArenaStoreHelpPanel : Component
{
    public Text RankText = null!;

    protected override void OnCreated() => this.Listen(
        LanguageManager.LanguageChanged, () => RankText.Text = ArenaManager.Instance.DescribeTiers());

    protected override void OnStart() => RankText.Text = ArenaManager.Instance.DescribeTiers();

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.ArenaStoreHelpPanel);
}
