using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Lets likes, hearts and stars fly, each kind only when the player has got some of it.</summary>
internal static class ComboItemFlight
{
    /// <param name="to">A place in the world.</param>
    /// <param name="then">Runs at once when there is nothing to show.</param>
    public static void Show(IEnumerable<CombosPopItemData> gained, Vector3 to, Action? then = null)
    {
        var goods = gained.Where(item => item.popItemNum > 0).Select(item => item.popItemType.Goods).Distinct();
        List<Sprite> icons = [.. goods.Select(RewardPicture.IconOf).OfType<Sprite>()];
        if (icons.Count == 0) then?.Invoke();
        else UIManager.Instance.ShowAnimation([CommonAnimationType.CombosPop], [to], finishAction: then, spArr: icons);
    }
}
