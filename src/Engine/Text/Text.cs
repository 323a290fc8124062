namespace Brenvale.Engine;

/// <summary>A text in a canvas. (Its members stand one class further up, so that one of them can be called Text, too.)</summary>
public class Text : TextGraphic;
