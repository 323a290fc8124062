using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>A piece of furniture in a list: what can be done with it follows from its state.</summary>
public sealed class BuildItem : Component
{
    /// <summary>Lies behind what is not made yet.</summary>
    public SceneObject PlanPaper = null!;
    public Image BuildImage = null!;
    public Text BuildNameText = null!;
    public SceneObject UpBtnObj = null!;
    public SceneObject InUseObj = null!;
    public Text UnlockText = null!;
    public SceneObject CanGetText = null!;
    public SceneObject Lock = null!;
    public SceneObject TokenUnlockObj = null!;
    public Text TokenNumText = null!;
    public SceneObject NewTagObj = null!;
    public SceneObject RedPointObj = null!;

    public FurnitureData Furniture { get; private set; } = null!;

    /// <summary>Called when the piece is to be placed; null in a list that only shows what there is.</summary>
    public Action<FurnitureData>? Placed { get; set; }

    /// <param name="isInUse">It stands where the player looks.</param>
    public void Init(FurnitureData shown, bool isInUse, Action<FurnitureData>? onPlaced)
    {
        (Furniture, Placed) = (shown, onPlaced);
        var state = shown.FurnitureState;
        var isMade = state == FurnitureState.Synthesized;
        var price = state == FurnitureState.NotDrawing ? HomeOffer.Of(shown).SeasonWay?.Value ?? 0 : 0;
        PetHomeManager.ShowIcon(BuildImage, isMade ? shown.FurnitureIconPath : shown.FurnitureGrayIconPath);
        PlanPaper.SetActive(!isMade);
        BuildNameText.Text = isMade ? shown.FurnitureName : shown.FurnitureDrawName;
        UpBtnObj.SetActive(isMade && !isInUse && onPlaced is not null);
        InUseObj.SetActive(isMade && isInUse);
        UnlockText.Text = Texts.Get(state == FurnitureState.Drawing ? TextId.PetIsReady : TextId.PetIsLocked);
        UnlockText.Owner.SetActive(state is FurnitureState.Drawing or FurnitureState.NotDrawing && price == 0);
        CanGetText.SetActive(state == FurnitureState.CanSynthesized);
        Lock.SetActive(state == FurnitureState.NotDrawing);
        TokenUnlockObj.SetActive(price > 0);
        TokenNumText.Text = Texts.Number(price);
        NewTagObj.SetActive(isMade && shown.IsShowNewTag);
        RedPointObj.SetActive(state == FurnitureState.CanSynthesized);
        Get<Button>()!.Enabled = !isMade;
    }

    /// <summary>Opens the dialog that makes the piece, or the one that tells how to get its plan.</summary>
    public void OnItemClickCallBack()
    {
        var ui = UIManager.Instance;
        if (Furniture.FurnitureState is FurnitureState.Drawing or FurnitureState.CanSynthesized)
            ui.ShowUIWithInputData(GameState.BuildSynthesisPanel, UIGroup.FIRST, Furniture);
        else if (Furniture.FurnitureState == FurnitureState.NotDrawing) OpenWays(HomeOffer.Of(Furniture));
    }

    private static void OpenWays(HomeOffer offer)
    {
        if (offer.SeasonWay is { } way) BuyDrawDialog.Open(offer, way);
        else UIManager.Instance.ShowUIWithInputData(GameState.BuildHowToGetDialog, UIGroup.FIRST, offer);
    }

    private void OnUpBtnCallBack() => Placed?.Invoke(Furniture);
}
