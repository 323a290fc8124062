using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>A kit of the tower, which the player can choose.</summary>
public sealed class FortuneKitItem : Component
{
    private Action? onChosen;

    public RewardPicture KitImg = null!;
    public Text KitTextName = null!;
    public Text ProgressText = null!;
    public SceneObject ChangeBtnObj = null!;
    public SceneObject StatusText = null!;

    /// <summary>Shows a copy for each kit of the tower.</summary>
    /// <param name="choose">Given the place of a kit among them and its number, once the player has confirmed it.</param>
    internal void ShowKits(Action<int, Kit> choose)
    {
        var tower = FortuneManager.Instance;
        this.ShowCopies(tower.GetFortuneAllKitIdList().Index(), (item, kit) =>
            item.Show((Kit)kit.Item, kit.Index == tower.GetSelectAssociatedIndex(), () => choose(kit.Index, (Kit)kit.Item)));
    }

    private void Show(Kit kit, bool isChosen, Action choose)
    {
        var player = PlayerDataManager.Instance;
        var (won, total) = (player.GetKitLockLevelCountByKit(kit, false), player.GetKitLevelCount(kit, false));
        KitImg.ShowKit(kit);
        KitTextName.Text = LevelNames.Of(kit);
        ProgressText.Text = $"{won}/{total}";
        ChangeBtnObj.SetActive(!isChosen);
        StatusText.SetActive(isChosen);
        var question = won < total ? Texts.Get(TextId.FortuneChooseKit, LevelNames.Of(kit)) : Texts.Get(TextId.FortuneKitIsWon);
        onChosen = () => HomeUi.Ask(question, choose);
    }

    private void OnClick() => onChosen?.Invoke();
}
