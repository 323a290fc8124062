using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Profile;

/// <summary>Shows the picture of a player card in the image beside it; an unknown card shows the plain one.</summary>
public sealed class CardBackground : Component
{
    public Image? TitleBar;

    private BundlePicture? picture;

    public void Show(int cardId)
    {
        var cards = PlayerHeadManager.Instance;
        if ((cards.GetPlayerCardDataById(cardId) ?? cards.GetPlayerCardDataById(0)) is not { } card) return;

        picture ??= new(Get<Image>()!, Get<Image>()!.Sprite);
        picture.Show(card.CardIconName);
        if (TitleBar != null) TitleBar.Sprite = cards.GetCardLeftTitleSprite(card.CardId);
    }

    protected override void OnDestroyed() => picture?.Release();
}
