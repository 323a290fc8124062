using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Shows what pieces from the wheel are traded for.</summary>
internal static class TurnTablePicture
{
    public static void Show(this RewardPicture picture, TurnTableExchange exchange)
    {
        if (exchange.Head is { } head) picture.Show(PlayerHeadManager.Instance.GetPlayerAvaterSprite(head.headIconName));
        else if (FortuneManager.Instance.Charactor is { } character)
        {
            var name = CharactorPictures.FullBody(character, CharactorLevel.Second);
            picture.ShowBundle(name, name);
        }
    }
}
