/*
 * Runs the overlay for choosing an island place, keeping its picker and red dot in step. Init
 * stores the starting place, and OnStart subscribes to the managers and shows it; after that, flag
 * taps and answered pet moves both lead back to Choose. OpenFromGuide has to come before OnStart,
 * because the guide is started only there.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>Lies over the island: a tapped flag chooses a place, and the pets below can be invited to it.</summary>
public sealed class PetChoicePanel : DataPanelBase
{
    public PetPicker Picker = null!;
    public SceneObject PetRedPointObj = null!;

    private PetPointGuide? guide;
    private int startPoint;

    private static PetHomeManager Home => PetHomeManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    public override void Init(object? data) => startPoint = data is int point ? point : 0;

    /// <summary>
    /// A leftover AllPet would keep OnStart from offering a free place.
    /// </summary>
    public override void Reset() => Home.JumpToScene = HomeJumpToScene.None;

    /// <summary>Leads a pet from a place where it finds nothing more to another one.</summary>
    public void OpenFromGuide() => guide = new PetPointGuide(this);

    public void Choose(int pointId, PetEnum first = PetEnum.None)
    {
        Picker.Show(pointId, first);
        ShowDot();
    }

    protected override void OnStart()
    {
        this.Listen(Home.ThingTapped, OnTapped);
        this.Listen(Home.PetStateAnswered, OnMoved);
        this.Listen(UIManager.PanelHidden, (_, _) => ShowDot());
        Choose(startPoint);
        // The guide and the offer exclude each other, and a panel opened for a particular place
        // makes no offer.
        if (guide is not null) guide.Start();
        else if (startPoint == 0 && Home.JumpToScene != HomeJumpToScene.AllPet) OfferFreePlace();
    }

    private void ShowDot() => PetRedPointObj.SetActive(Home.IsShowPetRedPoint());

    private void OnPetListBtnClick() => Ui.ShowUI(GameState.PetListPanel);

    private void OfferFreePlace()
    {
        // A free place whose time is used up does not count, and without a pet to invite no
        // question is asked.
        var hasPlace = Home.GetFreePoint() is { } point && point.HasTime();
        if (hasPlace && PetDataManager.Instance.GetCanInvitePetDatas().Count > 0)
            HomeUi.Ask(Texts.Get(TextId.AskToInvitePet), OnPetListBtnClick, yesText: Texts.Get(TextId.InvitePet));
    }

    private void OnClose()
    {
        Home.ExitEditMode();
        Ui.HideUI(GameState.PetChoicePanel);
        Home.OpenOperator();
    }

    private void OnTapped(ColliderEvent tapped)
    {
        // Taps on other things, unknown places and places that are not open leave the choice as it
        // is.
        if (tapped.EventEnum == ColliderEventEnum.PetFlag && Home.GetPetPointInfoById(tapped.EventParam) is { } point && point.IsOpen())
            Choose(point.id);
    }

    private void OnMoved(NetReply<PetHomeConfigResData> reply)
    {
        if (!reply.IsOk) return;

        // Refills the list for the same place after invitations and send-aways alike; the guide
        // hears only of the latter.
        Choose(Picker.PointId);
        if (reply.Data.type == PetHomeUpdatePetStateReq.SendAway) guide?.OnSentAway((PetEnum)reply.Data.petId);
    }
}
