using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>One prize of the details, with how much of it the player has.</summary>
public sealed class DrawDetailsItem : Component
{
    public SceneObject gotBgImageObj = null!;
    public Text numText = null!;

    public void Show(Prize prize, GachaDetailsItemData entry)
    {
        Get<PrizeView>()!.Show(prize);
        var isDrawn = entry.getNum >= Math.Max(entry.totalNum, 1);
        gotBgImageObj.SetActive(isDrawn);
        numText.Text = prize.Character is null || isDrawn ? "" : $"{entry.getNum}/{entry.totalNum}";
    }
}
