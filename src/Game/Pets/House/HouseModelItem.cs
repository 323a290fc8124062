using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A model or a floor in the tray: what can be done with it follows from its state.</summary>
public sealed class HouseModelItem : Component
{
    /// <summary>Lies behind what is not made yet.</summary>
    public SceneObject PlanPaper = null!;
    public Image BuildImage = null!;
    public Text BuildNameText = null!;
    public Text AreaNumText = null!;
    public SceneObject AreaNumObj = null!;
    public SceneObject UpBtnObj = null!;
    public Text UpBtnText = null!;
    public SceneObject InUseObj = null!;
    public Text UnlockText = null!;
    public SceneObject CanGetText = null!;
    public SceneObject InChoiceLockImgObj = null!;
    public SceneObject TokenUnlockObj = null!;
    public Text TokenNumText = null!;
    public SceneObject RedPointObj = null!;
    public SceneObject NewTagObj = null!;

    public HouseModelData Model { get; private set; } = null!;

    /// <summary>Called when the model is to be placed, or the floor to be used.</summary>
    public Action<HouseModelData>? Placed { get; set; }

    public void Init(HouseModelData shown)
    {
        Model = shown;
        var (isMade, isInUse) = (shown.State == HouseBuildState.Synthesized, shown.IsInUse);
        var isLocked = shown.State == HouseBuildState.NotDrawing;
        var price = isLocked ? shown.PlanPrice : null;
        var canBeMade = shown.State == HouseBuildState.CanSynthesized;
        PetHomeManager.ShowIcon(BuildImage, isMade ? shown.IconName : shown.GrayIconPath);
        PlanPaper.SetActive(!isMade);
        BuildNameText.Text = isMade ? shown.Name : shown.DrawName;
        AreaNumText.Text = shown.SpacesNum.ToString(CultureInfo.InvariantCulture);
        AreaNumObj.SetActive(isMade && shown.SpacesNum > 0);
        UpBtnText.Text = Texts.Get(shown.IsFloor ? TextId.UseFloor : TextId.PlacePiece);
        UpBtnObj.SetActive(isMade && !isInUse);
        InUseObj.SetActive(isMade && isInUse);
        UnlockText.Text = Texts.Get(isLocked ? TextId.PetIsLocked : TextId.PetIsReady);
        UnlockText.Owner.SetActive(shown.State == HouseBuildState.Drawing || (isLocked && price is null));
        CanGetText.SetActive(canBeMade);
        InChoiceLockImgObj.SetActive(isLocked);
        TokenUnlockObj.SetActive(price is not null);
        TokenNumText.Text = Texts.Number(price ?? 0);
        NewTagObj.SetActive(!isMade && !isLocked && shown.HaveNewTag);
        RedPointObj.SetActive(canBeMade && !shown.HaveNewTag);
    }

    /// <summary>Opens the dialog that makes the model, if there is a plan of it and nothing more.</summary>
    public void OnItemClickCallBack()
    {
        if (Model.State is HouseBuildState.Drawing or HouseBuildState.CanSynthesized)
            UIManager.Instance.ShowUIWithInputData(GameState.HouseModelSynthesisPanel, UIGroup.FIRST, Model);
    }

    private void OnUpBtnCallBack() => Placed?.Invoke(Model);
}
