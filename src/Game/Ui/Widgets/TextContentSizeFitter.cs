/*
 * Watches a text each frame and refits the rectangle's width only when the string has changed.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>Keeps a rectangle as wide as a text.</summary>
public sealed class TextContentSizeFitter : Component
{
    private string? old;

    public TextGraphic? TargetText { get; set; }

    /// <summary>
    /// Call this directly when the width changes but the string does not, since OnFrame compares
    /// strings only.
    /// </summary>
    public void UpdateSize() => Rect!.Width = TargetText!.PreferredWidth;

    protected override void OnFrame()
    {
        if (TargetText == null || TargetText.Text == old) return;
        old = TargetText.Text;
        UpdateSize();
    }
}
