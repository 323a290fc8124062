/*
 * Shows how far the player is with a pet's pieces and offers one of three buttons: unlock, go to
 * where the pieces are won, or a closed way. Show picks the button from the piece count and from
 * whether the way is open, and the guide reads that choice back from the active buttons. Unlocking
 * sends one request at a time and is settled in OnAnswer, while going on is left to PetWayRoutes.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Unlocks a pet with its pieces, or tells where these come from.</summary>
public sealed class PetUnlockPanel : PetPanel
{
    private const int GuideStepHere = 2;

    public Text Title = null!;
    public Image Picture = null!;
    public Image Rarity = null!;
    public Text ContentText = null!;
    public Image PieceImage = null!;
    public Image Fill = null!;
    public Text CountText = null!;
    public Text WayText = null!;
    public SceneObject UnlockBtn = null!;
    public SceneObject GoBtn = null!;
    public SceneObject NoBtn = null!;

    private bool isUnlocking;

    protected override GameState State => GameState.PetUnlockPanel;

    /// <summary>The last step of the first pet's guide points at the button that goes on.</summary>
    public void OpenFromGuide() => CallLater(PointAtButton, 0.4f);

    protected override void Show(PetData pet)
    {
        var (count, need) = (pet.PieceCount, pet.PetNormalUnlockNeedCount);
        Title.Text = pet.PetName;
        Picture.Sprite = pet.LoadPetImage();
        Rarity.Sprite = PetUi.RarityOf(pet);
        ContentText.Text = pet.IsCanUnlock
            ? Texts.Get(TextId.CharacterReady, pet.PetName, count)
            : Texts.Get(TextId.CharacterNotMet, pet.PetName);
        PieceImage.Sprite = PetUi.IconOf(pet.PetNormalUnlockType);
        // The cast keeps the fraction: 30 of 40 pieces fill 0.75 of the bar, and 50 of 40 are
        // capped at 1. A need of 0 divides by 1 instead of by zero.
        Fill.FillAmount = Math.Min(1, (float)count / Math.Max(1, need));
        CountText.Text = $"{count}/{need}";

        var isWayOpen = pet.IsWayOpen();
        WayText.Text = isWayOpen ? Texts.Get(TextId.PetWay, PetWayRoutes.NameOf(pet), pet.PetName) : "";
        // Some open ways have no name in PetWayRoutes; the line is hidden for them, though the
        // button that leads there still shows.
        WayText.Owner.SetActive(isWayOpen && !pet.IsCanUnlock && PetWayRoutes.NameOf(pet) != "");
        UnlockBtn.SetActive(pet.IsCanUnlock);
        GoBtn.SetActive(!pet.IsCanUnlock && isWayOpen);
        NoBtn.SetActive(!pet.IsCanUnlock && !isWayOpen);
    }

    private void PointAtButton()
    {
        // With the way closed there is no button to point at, so the step is finished at once.
        if (NoBtn.ActiveSelf)
        {
            GuideHelper.Instance.FinishModuleStep(GuideIdType.Pet, GuideStepHere, false);
            return;
        }

        // Show activates just one of the three buttons, so when it is neither NoBtn nor UnlockBtn
        // it is GoBtn.
        var button = UnlockBtn.ActiveSelf ? UnlockBtn : GoBtn;
        GuideMgr.Instance.Show(UIGroup.SECOND, new GuideStep(GuideIdType.Pet, GuideStepHere, button.Get<Button>()!.Click)
        {
            Target = button,
            HidesShade = true,
        });
    }

    private void OnUnlock()
    {
        if (isUnlocking || Pet is null) return;

        isUnlocking = true;
        PetDataManager.Instance.RequestPetUnlock(Pet.PetId, OnAnswer);
    }

    private void OnGo()
    {
        Close();
        if (Pet is not null) PetWayRoutes.Open(Pet);
    }

    private void OnAnswer(NetReply<PetUnlockData> reply)
    {
        // Cleared before the reply is examined, so that the button can send a new request after
        // any outcome.
        isUnlocking = false;
        if (reply.IsOk || reply.Code == PetCode.Owned)
        {
            Close();
            GetPetManager.Instance.ShowPet((PetEnum)reply.Data!.petId);
        }
        else if (reply.Code is PetCode.TooFewPieces or NetWorkErrorCode.USER_RESOURCE_NOTENOUGH)
        {
            HomeUi.Tell(Texts.Get(TextId.CharacterNeedsPieces));
        }
        else
        {
            RequestDialogs.AskToRetry(TextId.RequestFailed, reply.SendAgain);
        }
    }
}
