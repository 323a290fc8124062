using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One kind of decoration in a tray: how many copies are left, and a button that sets up one of them.</summary>
public sealed class DecorateItem : Component
{
    private HouseModelBase decoration = null!;

    public Image DecorateImage = null!;
    public Text NameText = null!;
    public Text DecorateProgressText = null!;
    public Text AreaNumText = null!;
    public SceneObject PlaceBtnObj = null!;
    public SceneObject InUseObj = null!;
    public SceneObject NewTagObj = null!;

    /// <summary>Called with the decoration that is to be placed.</summary>
    public Action<HouseModelBase>? Placed { get; set; }

    /// <param name="isInList">Only shows what there is.</param>
    public void InitDecorateInfo(DecorateBagData shown, bool isInList = false)
    {
        decoration = shown;
        PetHomeManager.ShowIcon(DecorateImage, shown.IconName);
        NameText.Text = shown.Name;
        AreaNumText.Text = shown.SpacesNum.ToString(CultureInfo.InvariantCulture);
        DecorateProgressText.Text = Texts.Get(TextId.SpaceUsed, shown.GetCanPlacedPointCount(), shown.Count);
        PlaceBtnObj.SetActive(!shown.IsInUse && !isInList);
        InUseObj.SetActive(shown.IsInUse);
        NewTagObj.SetActive(shown.HaveNewTag);
    }

    private void OnPlaceBtnClick() => Placed?.Invoke(decoration);
}
