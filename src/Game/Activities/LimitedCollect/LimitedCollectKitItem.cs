using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The icon of a kit that earns tokens.</summary>
public sealed class LimitedCollectKitItem : Component
{
    public RewardPicture kitImage = null!;
    public Text progressText = null!;
    public SceneObject selectImage = null!;

    private Action? onTap;

    public void Init(Kit kit, bool isSelected, Action tapped)
    {
        var player = PlayerDataManager.Instance;
        onTap = tapped;
        kitImage.ShowKit(kit);
        progressText.Text = $"{player.GetKitLockLevelCountByKitIncludeVip(kit)}/{player.GetKitLevelCount(kit)}";
        selectImage.SetActive(isSelected);
    }

    private void OnClick() => onTap?.Invoke();
}
