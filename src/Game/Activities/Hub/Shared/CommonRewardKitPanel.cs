/*
 * Init unlocks the given level, shows its picture and its kit, and lets the kit's progress bar
 * grow by one level after a delay. The callback of the input runs when the player closes the
 * panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Unlocks one level of a kit and shows the kit's progress growing by it.</summary>
public sealed class CommonRewardKitPanel : DataPanelBase
{
    public Text TitleTxt = null!;
    public RewardPicture Image = null!;
    public RewardPicture LevelImage = null!;
    public Image Fill = null!;
    public Text SliderText = null!;
    public float Delay = 0.5f;
    public float Duration = 1;

    private CommonRewardKitDataParam? param;

    public override void Init(object? data)
    {
        if (data is not CommonRewardKitDataParam input) return;

        param = input;
        var player = PlayerDataManager.Instance;
        var kit = player.GetKitByPuzzleName(input.RewardLevelId);
        if (player.GetKitDataById(kit) is { } found)
        {
            // Has to come before the levels are counted below, so that the new one is included.
            if (!player.GetIsUnlocked(input.RewardLevelId)) player.SetUnlockState(input.RewardLevelId, true);
            TitleTxt.Text = Texts.Get(found.KitNameID);
            Image.ShowKit(kit);
        }

        LevelImage.ShowLevel(input.RewardLevelId);
        ShowProgress(player.GetKitLevelList(kit).ConvertAll(level => player.GetIsUnlocked((PuzzleName)level)));
        HomeUi.PlaySound("unlock");
    }

    public override void Reset()
    {
    }

    public void OnClickCancelBt()
    {
        UIManager.Instance.HideUI(GameState.CommonRewardKitPanel);
        param?.OnClickCallBack?.Invoke();
    }

    private void ShowProgress(List<bool> levels)
    {
        var unlocked = levels.Count(isUnlocked => isUnlocked);
        // At least 1, so that an empty kit does not divide by zero, and a float, so that the
        // shares keep their fractions.
        float total = Math.Max(levels.Count, 1);
        SliderText.Text = KitLook.Unlocked(unlocked, levels.Count);
        // Starts one level short: with 3 of 10 unlocked, the bar stands at 0.2 and then grows to
        // 0.3.
        Fill.FillAmount = Math.Max(unlocked - 1, 0) / total;
        Animate.Call(Delay,
            () => Animate.Float(this, () => Fill.FillAmount, part => Fill.FillAmount = part, unlocked / total, Duration), this);
    }
}
