/*
 * Shows one kit as an icon with its picture, its unlocked and total level counts and a selection
 * mark. Init also stores the callback for a tap, so the icon leaves the selection itself to the
 * list that made it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The icon of a kit that earns tokens.</summary>
public sealed class LimitedCollectKitItem : Component
{
    public RewardPicture KitImage = null!;
    public Text ProgressText = null!;
    public SceneObject SelectImage = null!;

    private Action? onTap;

    public void Init(Kit kit, bool isSelected, Action tapped)
    {
        var player = PlayerDataManager.Instance;
        onTap = tapped;
        KitImage.ShowKit(kit);
        ProgressText.Text = $"{player.GetKitLockLevelCountByKitIncludeVip(kit)}/{player.GetKitLevelCount(kit)}";
        SelectImage.SetActive(isSelected);
    }

    private void OnClick() => onTap?.Invoke();
}
