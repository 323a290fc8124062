using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One way to a plan or a sky.</summary>
public sealed class BuildHowToGetItem : Component
{
    private HomeWay way = null!;
    private HomeOffer offer = null!;

    public Image Icon = null!;
    public Text NameText = null!;

    /// <summary>Has the row to itself, as a closed way shows neither price nor button.</summary>
    public Text ClosedText = null!;
    public Text PriceText = null!;
    public SceneObject GoBtn = null!;

    public void Init(HomeWay shown, HomeOffer wanted)
    {
        (way, offer) = (shown, wanted);
        Icon.Sprite = HomeWayRoutes.PictureOf(way);
        var isOpen = HomeWayRoutes.IsOpen(way);
        (isOpen ? NameText : ClosedText).Text = HomeWayRoutes.NameOf(way);
        PriceText.Text = way.Type switch
        {
            FurnitureUnlockType.Lv => Texts.Get(TextId.KitCharacterLevel, way.Value),
            FurnitureUnlockType.Diamond or FurnitureUnlockType.Coin or FurnitureUnlockType.Token => Texts.Number(way.Value),
            _ => "",
        };
        GoBtn.SetActive(isOpen);
    }

    private void OnGotoBtnHandler() => HomeWayRoutes.Follow(way, offer);
}
