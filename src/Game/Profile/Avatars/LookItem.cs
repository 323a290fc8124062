/*
 * Draws one look as a list entry and passes a click on to whoever filled it.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>One entry in the list of heads, frames or cards.</summary>
public sealed class LookItem : Component
{
    public Image Picture = null!;
    public SceneObject Selected = null!;
    public SceneObject LockedImage = null!;
    public SceneObject RedDot = null!;

    /// <summary>
    /// Set by Show, so a click before that does nothing, and filling the entry again replaces the
    /// earlier action.
    /// </summary>
    private Action? onClick;

    public void OnClickCallBack() => onClick?.Invoke();

    internal void Show(LookKind kind, Look look, bool isSelected, Action choose)
    {
        (Owner.Name, onClick) = ($"Look_{look.Key}", choose);
        Selected.SetActive(isSelected);
        LockedImage.SetActive(!look.IsOwned);
        RedDot.SetActive(kind.HasRedDot(look));
        // Cards are drawn by a CardBackground, which has to sit on the picture's object; heads and
        // frames only swap the sprite, found by key.
        if (kind is CardLooks) Picture.Get<CardBackground>()!.Show(look.Id);
        else if (kind is HeadLooks) Picture.Sprite = PlayerHeadManager.Instance.GetPlayerAvatarSprite(look.Key);
        else Picture.Sprite = PlayerHeadManager.Instance.GetPlayerAvatarFrameSprite(look.Key);
    }
}
