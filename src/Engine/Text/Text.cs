namespace Brenvale.Engine;

/// <summary>A text in a canvas.</summary>
public class Text : TextGraphic
{
    private protected override float Resolution => Rect!.Canvas?.ScaleFactor ?? 1;
}
