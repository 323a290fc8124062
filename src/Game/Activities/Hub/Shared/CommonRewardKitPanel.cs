using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Unlocks one level of a kit and shows the kit's progress growing by it.</summary>
public sealed class CommonRewardKitPanel : DataPanelBase
{
    public Text m_titleTxt = null!;
    public RewardPicture m_image = null!;
    public RewardPicture LevelImage = null!;
    public Image Fill = null!;
    public Text m_sliderText = null!;
    public float m_delay = 0.5f;
    public float m_duration = 1;

    private CommonRewardKitDataParam? param;

    public override void Init(object? data)
    {
        if (data is not CommonRewardKitDataParam input) return;

        param = input;
        var player = PlayerDataManager.Instance;
        var kit = player.GetKitByPuzzleName(input.RewardLevelId);
        if (player.GetKitDataById(kit) is { } found)
        {
            if (!player.GetIsUnLock(input.RewardLevelId)) player.SetUnLockState(input.RewardLevelId, true);
            m_titleTxt.Text = Texts.Get(found.kitNameID);
            m_image.ShowKit(kit);
        }

        LevelImage.ShowLevel(input.RewardLevelId);
        ShowProgress(player.GetKitLevelList(kit).ConvertAll(level => player.GetIsUnLock((PuzzleName)level)));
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
        float total = Math.Max(levels.Count, 1);
        m_sliderText.Text = KitLook.Unlocked(unlocked, levels.Count);
        Fill.FillAmount = Math.Max(unlocked - 1, 0) / total;
        Animate.Call(m_delay,
            () => Animate.Float(this, () => Fill.FillAmount, part => Fill.FillAmount = part, unlocked / total, m_duration), this);
    }
}
