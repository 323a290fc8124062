/*
 * Picks the picture of an exchange: the avatar of its head or, where Head is null, the character's
 * full body in the second form. Without a character the picture stays as it was.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Shows what pieces from the wheel are traded for.</summary>
internal static class TurnTablePicture
{
    public static void Show(this RewardPicture picture, TurnTableExchange exchange)
    {
        if (exchange.Head is { } head) picture.Show(PlayerHeadManager.Instance.GetPlayerAvatarSprite(head.HeadIconName));
        else if (FortuneManager.Instance.Character is { } character)
        {
            var name = CharacterPictures.FullBody(character, CharacterForm.Second);
            picture.ShowBundle(name, name);
        }
    }
}
