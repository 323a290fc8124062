using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Player;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>A kit of the tower, which the player can choose.</summary>
public sealed class FortuneKitItem : Component
{
    private Action? onChosen;

    public RewardPicture KitImg = null!;
    public Text KitTextName = null!;
    public Text ProgressText = null!;
    public SceneObject ChangeBtnObj = null!;
    public SceneObject StatuText = null!;

    /// <summary>Shows a copy for each kit of the tower.</summary>
    /// <param name="choose">Given the place of a kit among them, its number and whether the player has all of it.</param>
    internal void ShowKits(Action<int, Kit, bool> choose)
    {
        var tower = FortuneManager.Instance;
        this.ShowCopies(tower.GetFortuneAllKitIdList().Index(), (item, kit) =>
            item.Show((Kit)kit.Item, kit.Index == tower.GetSelectAssociatedIndex(), isWon => choose(kit.Index, (Kit)kit.Item, isWon)));
    }

    private void Show(Kit kit, bool isChosen, Action<bool> choose)
    {
        var player = PlayerDataManager.Instance;
        var (won, total) = (player.GetKitLockLevelCountByKit(kit, false), player.GetKitLevelCount(kit, false));
        KitImg.ShowKit(kit);
        KitTextName.Text = LevelNames.Of(kit);
        ProgressText.Text = $"{won}/{total}";
        ChangeBtnObj.SetActive(!isChosen);
        StatuText.SetActive(isChosen);
        onChosen = () => choose(won >= total);
    }

    private void OnClick() => onChosen?.Invoke();
}
