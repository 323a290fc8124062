/*
 * Shows the name and icon of a thing just made, looked up by its id, and raises Closed once the
 * player takes it. Data of another type leaves the panel unchanged and silent.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>Celebrates something that has just been made.</summary>
public sealed class BuildRewardPanel : DataPanelBase
{
    private static readonly AppLocal<Signal> closed = new(() => new());

    public Image BuildImg = null!;
    public Text BuildName = null!;

    /// <summary>Raised when the player has taken what was made.</summary>
    public static Signal Closed => closed.Value;

    public override void Init(object? data)
    {
        if (data is not BuildRewardPanelData made) return;

        OfferUi.PlaySound("reward");
        var isForHouse = made.RewardType == PetHomeLevelRewardType.HousePape;
        // A house drawing whose id has no house model falls through to the furniture lookup; if
        // that finds nothing either, the old name and icon stay.
        if (isForHouse && SmallHouseManager.Instance.GetHouseModelDataById(made.BuildId) is { } model) Show(model.Name, model.IconName);
        else if (PetHomeManager.Instance.GetFurnitureById(made.BuildId) is { } piece) Show(piece.FurnitureName, piece.FurnitureIconPath);
    }

    public override void Reset()
    {
    }

    private void Show(string name, string icon)
    {
        BuildName.Text = name;
        PetHomeManager.ShowIcon(BuildImg, icon);
    }

    private void OnGetBtnCallBack()
    {
        // Hiding comes first, so that a listener of Closed may open the next screen without this
        // call following it.
        UIManager.Instance.HideUI(GameState.BuildRewardPanel);
        closed.Value.Raise();
    }
}
