/*
 * Shows one kind of placed thing with its number of copies, and hands the model back to the list's
 * callback when the player wants it put away.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One kind of placed thing.</summary>
public sealed class DecorateListItem : Component
{
    private HouseModelBase shown = null!;
    private Action<HouseModelBase> putAway = null!;

    public Image DecorateImage = null!;
    public Text NameText = null!;
    public Text AreaNumText = null!;
    public Text PlaceNumText = null!;

    /// <param name="count">How many copies stand there.</param>
    public void Init(HouseModelBase model, int count, Action<HouseModelBase> onPutAway)
    {
        (shown, putAway) = (model, onPutAway);
        PetHomeManager.ShowIcon(DecorateImage, model.IconName);
        NameText.Text = model.Name;
        // The space of all copies together: 2 copies of a piece that takes 3 spaces show 6.
        AreaNumText.Text = $"{model.SpacesNum * count}";
        // A single copy shows no number.
        PlaceNumText.Text = count > 1 ? Texts.Times(count) : "";
    }

    private void OnPutAwayBtnClick() => putAway(shown);
}
