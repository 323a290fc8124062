using Brenvale.Engine;

namespace Brenvale.Game.Ui;

/// <summary>One picture of an atlas.</summary>
/// <param name="m_rect">Where it lies in the atlas texture, in pixels; y counts from the top.</param>
/// <param name="m_sprite">Null for a picture that is only known by its place.</param>
public sealed record USpriteData(string m_name, Box2 m_rect, Sprite? m_sprite = null);
