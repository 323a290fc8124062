using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>One picture of an atlas.</summary>
/// <param name="Rect">Where it lies in the atlas texture, in pixels; y counts from the top.</param>
/// <param name="Sprite">Null for a picture that is only known by its place.</param>
public sealed record USpriteData(string Name, Box2 Rect, Sprite? Sprite = null);
