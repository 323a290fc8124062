/*
 * Shows the picture and name of a HomeOffer and one row for each way to get it. Init builds the
 * rows from the offer's ways, and each row follows its own way when tapped.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Pets;

/// <summary>Lists the ways to a plan of furniture, or to a sky.</summary>
public sealed class BuildHowToGetDialog : DataPanelBase
{
    private HomeOffer? offer;

    public Image DrawImg = null!;
    public Text DrawNameText = null!;
    public SceneObject PreviewBtn = null!;
    public BuildHowToGetItem Item = null!;

    public override void Init(object? data)
    {
        if (data is not HomeOffer shown) return;

        offer = shown;
        PetHomeManager.ShowIcon(DrawImg, shown.Icon);
        DrawNameText.Text = shown.Name;
        PreviewBtn.SetActive(shown.IsSky);
        // A way by season tokens gives two rows, the second marked as coming from a box. A coin
        // way and a season way thus make three.
        var ways = shown.Ways.SelectMany(way =>
            way.Type == FurnitureUnlockType.BpFurnitureToken ? [way, way with { IsFromBox = true }] : new[] { way }).ToList();

        // One row is enough to say that something is over.
        var closed = ways.FindAll(way => !HomeWayRoutes.IsOpen(way)).Skip(1);
        // Open ways keep their order, and of the closed ones only the first stays: one open and
        // three closed ways give two rows.
        Item.ShowCopies(ways.Except(closed), (row, way) => row.Init(way, shown));
    }

    public override void Reset()
    {
    }

    private void OnPreviewBtnCallBack() => PetHomeManager.Instance.LoadSkyPreview(offer!.Id, isChangeScene: false);

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.BuildHowToGetDialog);
}
