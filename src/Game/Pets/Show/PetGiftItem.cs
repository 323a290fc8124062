using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Pets;

/// <summary>One kind of gift: how many the player has, and the button that gives one or buys more.</summary>
public sealed class PetGiftItem : Component
{
    public Image Icon = null!;
    public Text TokenText = null!;
    public Text CountText = null!;
    public Button GiveBtn = null!;
    public SceneObject BuyBtn = null!;
    public ParticleEffect Sparks = null!;

    private const float GivenScale = 1.4f;
    private const float GivenSeconds = 0.5f;

    private Pet_PetGift gift = null!;
    private Action<PetGiftItem> give = null!;

    public int GiftId => gift.Id;

    /// <summary>What the pet finds for it.</summary>
    public int Tokens => gift.BonusSmileExp;

    public int Count => PlayerDataManager.Instance.GetGoods((GoodsType)gift.GiftGoodId);

    public void Init(Pet_PetGift row, Action<PetGiftItem> onGive)
    {
        (gift, give) = (row, onGive);
        Icon.Sprite = PetUi.IconOf((GoodsType)gift.GiftGoodId);
        TokenText.Text = "+" + Texts.Number(gift.BonusSmileExp);
        Refresh(canGive: true);
    }

    /// <param name="canGive">False when the pets have had their gifts of today.</param>
    public void Refresh(bool canGive)
    {
        CountText.Text = Texts.Times(Count);
        GiveBtn.Owner.SetActive(Count > 0);
        GiveBtn.Interactable = canGive;
        BuyBtn.SetActive(Count == 0);
    }

    public void Give() => give(this);

    /// <summary>Shows that this is what the pet gets.</summary>
    public void Celebrate()
    {
        Icon.Owner.LocalScale = new Vector3(GivenScale);
        Animate.Scale(Icon.Owner, 1, GivenSeconds).Ease(Ease.OutBack);
        Sparks.Play();
    }

    private void OnBuy() => UIManager.Instance.ShowUIWithInputData(GameState.PetHomeGiftBuyPanel, UIGroup.SECOND, gift.Id);
}
