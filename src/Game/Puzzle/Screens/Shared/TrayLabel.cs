using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The tab of a group above the tray.</summary>
public sealed class TrayLabel : Component
{
    public SceneObject Labelselect = null!;
    public SceneObject Labelunselect = null!;
    public Text LabelText = null!;

    /// <summary>The mark of a complete group.</summary>
    public SceneObject Right = null!;

    /// <summary>Highlights the group that should be built next.</summary>
    public SceneObject Next = null!;

    public Button Button => Get<Button>()!;

    /// <summary>Groups are named as locked pieces name them, since the labels in the table of levels are not translated.</summary>
    public void Init(string group) =>
        LabelText.Text = group == "A" ? Texts.Get(TextId.TrayMainGroup) : Texts.Get(TextId.TrayPartGroup, PuzzleComponent.CaptionOf(group));

    public void Show(bool isCurrent, bool isComplete, bool isNext)
    {
        Button.Interactable = !isCurrent && !isComplete;
        Labelselect.SetActive(isCurrent && !isComplete);
        Labelunselect.SetActive(!Labelselect.ActiveSelf);
        Right.SetActive(isComplete);
        Next.SetActive(isNext);
    }
}
