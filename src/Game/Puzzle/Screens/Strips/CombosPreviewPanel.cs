using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Announces the time to look at the model before a combo level, and closes by itself or by a tap.</summary>
public sealed class CombosPreviewPanel : Component
{
    private const float ShowSeconds = 2;

    public Text TipsText = null!;

    public static string Caption(float seconds) =>
        Texts.Labelled(TextId.CombosPreview, Texts.Get(TextId.Seconds, MathF.Ceiling(seconds)));

    protected override void OnStart()
    {
        TipsText.Text = Caption(ComBosPuzzleManager.Instance.GetPreviewTime());
        CallLater(ClosePreviewUI, ShowSeconds);
    }

    private void ClosePreviewUI()
    {
        CancelCalls();
        UIManager.Instance.HideUI(GameState.CombosPopPreviewPanel);
        ComBosPuzzleManager.Instance.PreviewClosed.Raise();
    }
}
