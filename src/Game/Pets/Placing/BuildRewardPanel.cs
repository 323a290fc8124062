using Brenvale.Engine;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Pets;

/// <summary>Celebrates something that has just been made.</summary>
public sealed class BuildRewardPanel : DataPanelBase
{
    private static readonly AppLocal<Action?> closed = new();

    public Image BuildImg = null!;
    public Text BuildName = null!;

    /// <summary>Raised when the player has taken what was made.</summary>
    public static event Action? Closed { add => closed.Value += value; remove => closed.Value -= value; }

    public override void Init(object? data)
    {
        if (data is not BuildRewardPanelData { RewardType: PetHomeLevelRewardType.HousePape, BuildId: var id }) return;
        if (SmallHouseManager.Instance.GetHouseModelDataById(id) is not { } model) return;

        OfferUi.PlaySound("reward");
        BuildName.Text = model.Name;
        PetHomeManager.ShowIcon(BuildImg, model.IconName);
    }

    public override void Reset()
    {
    }

    private void OnGetBtnCallBack()
    {
        UIManager.Instance.HideUI(GameState.BuildRewardPanel);
        closed.Value.Raise();
    }
}
