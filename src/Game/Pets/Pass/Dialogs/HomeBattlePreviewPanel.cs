/*
 * Shows one reward as a turning model. Init writes the texts from a RewardPreviewData and passes
 * its goods to Load, which looks for furniture first, then for a decoration, then for a house
 * model. The template goes to Show, which puts a scaled copy under Stand. OnFrame turns Stand and
 * not the copy, so the fitting done in Show is kept.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Pets;

/// <summary>Turns a piece of furniture, a decoration or a model of the small house, which the player may still win.</summary>
public sealed class HomeBattlePreviewPanel : DataPanelBase
{
    private const float Size = 330;
    private const float DegreesASecond = 35;

    /// <summary>Parts that matter only while a piece is placed.</summary>
    private static readonly string[] hidden = ["Box", "Plane", "ClickCollision"];

    public SceneObject Stand = null!;
    public SceneObject Loading = null!;
    public Text NameText = null!;
    public SceneObject Need = null!;
    public Text NeedText = null!;
    public Image CurrencyIcon = null!;
    public Text PaidText = null!;

    public override void Init(object? data)
    {
        if (data is not RewardPreviewData shown) return;

        NeedText.Text = Texts.Get(TextId.PreviewNeeds, shown.Needed);
        CurrencyIcon.Sprite = RewardPicture.IconOf(shown.Currency);
        // A negative Needed hides this part, while 0 still shows it.
        Need.SetActive(shown.Needed >= 0);
        PaidText.Owner.SetActive(shown.IsFromPaidRow);
        Load(shown.Goods);
    }

    public override void Reset()
    {
    }

    protected override void OnFrame()
    {
        // Scaled by the frame time, so a full turn takes 360 / 35, about 10.3 seconds, at any
        // frame rate.
        var turn = float.DegreesToRadians(DegreesASecond) * App.Current.Clock.FrameTime;
        Stand.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn);
    }

    private void Load(GoodsType goods)
    {
        var (home, kinds) = (PetHomeManager.Instance, GoodItemsManager.Instance);
        if (home.GetFurnitureByDrawPaperId((int)goods) is { } furniture)
        {
            NameText.Text = furniture.FurnitureName;
            Show(furniture.LoadTemplate());
        }
        else if (FindPiece(goods, home, kinds) is { } piece)
        {
            NameText.Text = piece.Name;
            piece.LoadTemplate(Show);
        }
    }

    private static HouseModelBase? FindPiece(GoodsType goods, PetHomeManager home, GoodItemsManager kinds) =>
        home.GetDecorateBagDataByGoodsId((int)goods)
        ?? (HouseModelBase?)SmallHouseManager.Instance.GetHouseModelDataById(kinds.GetHouseModelIdByGoodsType(goods));

    /// <summary>Fits the model into its frame, whatever its size.</summary>
    private void Show(SceneObject? template)
    {
        // Load can pass this method as a callback, so the panel may be destroyed by the time it
        // runs. Without a template, Loading stays as it is.
        if (this == null || template == null) return;

        Loading.SetActive(false);
        var model = template.Copy(Stand);
        foreach (var part in hidden) model.FindDeep(part)?.SetActive(false);
        model.SetLayerDeep(Stand.Layer);
        (model.LocalPosition, model.LocalRotation, model.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        var (box, unit) = (ModelBounds.Of(model), Stand.WorldScale.X);
        // The box is measured at local scale 1. With a unit of 0.01 and a longest side of 0.02,
        // the scale is 330 * 0.01 / 0.02 = 165.
        var scale = Size * unit / MathF.Max(box.Size.X, MathF.Max(box.Size.Y, box.Size.Z));
        model.LocalScale = new Vector3(scale);
        // The offset was measured before scaling: the factor scale follows the growth, and
        // dividing by unit turns it into Stand's own units.
        model.LocalPosition = (Stand.Position - box.Centre) * scale / unit;
    }

    private void OnConfirmBtnClick() => HomeUi.Close(GameState.HomeBattlePreviewPanel);
}
