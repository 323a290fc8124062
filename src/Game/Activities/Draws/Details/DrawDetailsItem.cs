using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>One prize of the details, with how much of it the player has.</summary>
public sealed class DrawDetailsItem : Component
{
    public SceneObject GotBgImageObj = null!;
    public Text NumText = null!;

    public void Show(Prize prize, GachaDetailsItemData entry)
    {
        Get<PrizeView>()!.Show(prize);
        var isDrawn = entry.getNum >= Math.Max(entry.totalNum, 1);
        GotBgImageObj.SetActive(isDrawn);
        NumText.Text = prize.Character is null || isDrawn ? "" : $"{entry.getNum}/{entry.totalNum}";
    }
}
