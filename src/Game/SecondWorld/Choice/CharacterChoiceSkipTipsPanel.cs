using Brenvale.Engine;

namespace Brenvale.Game.SecondWorld;

/// <summary>Explains what skipping the building means. Its input is the best building by hand.</summary>
public sealed class CharacterChoiceSkipTipsPanel : DataPanelBase
{
    public Text ScoreInfoText = null!;

    public override void Init(object? data) => ScoreInfoText.Text = Texts.Get(TextId.ScorePoints, data ?? 0);

    public override void Reset()
    {
    }

    private void Close() => UIManager.Instance.HideUI(GameState.CharacterChoiceSkipTipsPanel);
}
