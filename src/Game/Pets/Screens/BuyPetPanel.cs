/*
 * Offers a pet's pack beside its model. PetPanel finds the pet in Init and calls Show for the
 * texts and pictures, at the start and after a change of language; the model is loaded once, in
 * OnStart. A purchase comes back through the PackBought event, which closes the panel.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Store;

namespace Brenvale.Game.Pets;

/// <summary>Shows a pet's model and sells its pack.</summary>
public sealed class BuyPetPanel : PetPanel
{
    private static readonly CharacterPositionInfo Place =
        new(new Vector3(0, -170, -200), Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI), new Vector3(900));

    public Text Title = null!;
    public Image Rarity = null!;
    public SceneObject Stand = null!;
    public SceneObject Loading = null!;
    public Image PieceImage = null!;
    public Text PieceCount = null!;
    public Text Price = null!;

    protected override GameState State => GameState.BuyPetPanel;

    private static PetDataManager Pets => PetDataManager.Instance;

    protected override void Show(PetData pet)
    {
        Title.Text = pet.PetName;
        Rarity.Sprite = PetUi.RarityOf(pet);
        PieceImage.Sprite = PetUi.IconOf(pet.PetNormalUnlockType);
        PieceCount.Text = Texts.Times(pet.PetNormalUnlockNeedCount);
        // Uses the same test as OnBuy, so the label fits what the button does: a price buys, OK
        // just closes.
        Price.Text = IsForSale(pet) ? PayMgr.Instance.GetPrice(pet.ProductEnumId) : Texts.Get(TextId.Ok);
    }

    protected override void OnStart()
    {
        // The base fills the texts first, so they are there while the model still loads.
        base.OnStart();
        this.Listen(Pets.PackBought, _ => OnBought());
        if (Pet is null) return;
        // Loading stays in sight until the loader calls back.
        PetLoadManager.Instance.LoadPetAndInstantiate(Pet.PetId, Place, Stand, "UI", (_, _, _) => Loading.SetActive(false));
    }

    protected override void OnDestroyed() => PetLoadManager.Instance.ClearPet();

    /// <summary>The panel also shows pets that the player has already.</summary>
    private static bool IsForSale(PetData pet) => pet.IsSold && !pet.IsUnlocked;

    private void OnBought()
    {
        // Raised before closing, so that listeners learn of the change while the panel is still
        // there.
        CharacterDataManager.Instance.EntranceChanged.Raise();
        Close();
    }

    private void OnBuy()
    {
        if (Pet is not null && IsForSale(Pet)) OfferUi.Buy(Pet.ProductEnumId);
        else Close();
    }
}
