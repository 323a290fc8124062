/*
 * Shows one material of an exchange as the amount owned over the amount needed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Championships;

/// <summary>A material that an exchange needs, with what the player has of it.</summary>
public sealed class ChampionshipMaterial : Component
{
    public RewardPicture Icon = null!;
    public Text CountText = null!;
    public SceneObject Enough = null!;

    public void Show(CBagItem needed)
    {
        var owned = PlayerDataManager.Instance.GetGoods((GoodsType)needed.itemId);
        Icon.ShowGoods((GoodsType)needed.itemId);
        // With 3 of 5 the 3 is coloured; 5 of 5 is enough, stays plain and turns the mark on.
        CountText.Text = owned < needed.itemNum ? $"<color=#B8402B>{owned}</color>/{needed.itemNum}" : $"{owned}/{needed.itemNum}";
        Enough.SetActive(owned >= needed.itemNum);
    }
}
