using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>Plays the effect of the frame that the image beside it shows: the template named like the sprite, if there is one.</summary>
public sealed class PlayerIconBgEffect : Component
{
    private static readonly Vector2 EffectSize = new(76, 81);

    private Sprite? curSprite;
    private SceneObject? effect;

    protected override void OnFrame()
    {
        var sprite = Get<Image>()?.Sprite;
        if (sprite == curSprite) return;

        curSprite = sprite;
        effect.OrNone()?.Destroy();
        if (sprite == null) return;

        effect = Resources.Load<SceneObject>("prefab/UI/PlayerInfo/" + sprite.Name.Replace(".png", ""))?.Copy(Owner);
        var scale = new Vector2(Owner.Rect!.Width, Owner.Rect.Height) / EffectSize;
        if (effect != null && scale is { X: > 0, Y: > 0 }) effect.LocalScale = new Vector3(scale, 1);
    }
}
