using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Pets;

/// <summary>Tells how many pieces of a pet the player has, and leads to where it is unlocked.</summary>
public abstract class PetPieceNotice : PetPanel
{
    public Image Picture = null!;
    public Image PieceImage = null!;
    public Text NumberText = null!;
    public Text NameText = null!;
    public Text Tip = null!;

    protected override void Show(PetData pet)
    {
        Picture.Sprite = pet.LoadPetImage();
        PieceImage.Sprite = PetUi.IconOf(pet.PetNormalUnlockType);
        NumberText.Text = Texts.Times(pet.PieceCount);
        NameText.Text = pet.PetName;
        Tip.Text = Texts.Get(pet.IsCanUnlock ? TextId.PiecesComplete : TextId.PetPieces, pet.PetName);
    }

    protected override void OnStart()
    {
        base.OnStart();
        HomeUi.PlaySound("pet");
    }

    protected abstract void Go();

    /// <summary>Runs after the player has closed the notice without going anywhere.</summary>
    protected abstract void OnClosed();

    private void OnGo()
    {
        Close();
        Go();
    }

    private void OnClose()
    {
        Close();
        OnClosed();
    }
}
