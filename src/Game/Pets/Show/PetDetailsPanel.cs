/*
 * Draws the name, rarity, status and gifts of the pet on show. The arrows go through
 * PetShowManager to the scene, which calls Show here once the next pet is in place. A gift travels
 * from its row to Give, then as a request to PetHomeManager, and comes back through GiftAnswered
 * to OnGiven. The rows are built once in OnStart; later changes only run Refresh, which reads the
 * pets' and the home's data afresh.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.TravelDiary;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The screen over the showcase: who is shown, and the gifts. Sliding to another pet calls <see cref="Show"/> again.</summary>
public sealed class PetDetailsPanel : DataPanelBase
{
    private const string GiftTemplate = "prefab/UI/Pet/Parts/PetGiftItem";

    public Text NameText = null!;
    public Image Rarity = null!;
    public Text StatusText = null!;
    public Text GiftsLeftText = null!;
    public SceneObject Arrows = null!;
    public SceneObject Gifts = null!;
    public SceneObject Tokens = null!;

    private const float Delay = 0.1f;

    private readonly List<PetGiftItem> rows = [];
    private PetEnum pet;
    /// <summary>
    /// The row whose gift was sent last. Give sets it before the request, and OnGiven needs it for
    /// the tokens and the statistics, since it takes neither from the reply.
    /// </summary>
    private PetGiftItem? given;

    private static PetDataManager Pets => PetDataManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>
    /// The name given is a pattern variable here and hides the field of the same name, which stays
    /// untouched. Input that isn't a PetEnum selects None.
    /// </summary>
    public override void Init(object? data) => pet = data is PetEnum given ? given : PetEnum.None;

    public override void Reset()
    {
    }

    public void Show(PetEnum shown)
    {
        pet = shown;
        Refresh();
    }

    /// <summary>The row of one kind of gift, for the dialog that sells it.</summary>
    public PetGiftItem? GetGiftItem(int giftId) => rows.Find(row => row.GiftId == giftId);

    protected override void OnStart()
    {
        foreach (var gift in Pets.GetPetGiftList())
        {
            var row = Resources.Load<SceneObject>(GiftTemplate)!.Copy(Gifts).Get<PetGiftItem>()!;
            // The row calls Give back with itself, which is how this panel learns which kind of
            // gift was pressed.
            row.Init(gift, Give);
            rows.Add(row);
        }

        this.Listen(Home.GiftBuyAnswered, OnBought);
        this.Listen(Home.GiftAnswered, OnGiven);
        this.Listen(Home.HomeAnswered, _ => Refresh());
        this.Listen(LanguageManager.LanguageChanged, Refresh);
        Refresh();
        // Asked for only after the listeners are in place, so that an answer finds them. Until
        // then Refresh works without the home's data.
        if (Home.GetGlobalConfigData() is null) Home.LoadDataFromServer();
        CallLater(TryGuide, Delay);
    }

    private void Refresh()
    {
        Arrows.SetActive(Pets.GetAllUnlockPetDatas().Count > 1);
        var home = Home.GetGlobalConfigData();
        // Without the home's data the rows stay usable. With a limit of 5, 4 gifts given leave the
        // buttons on and the label at 1/5; the fifth turns them off and leaves 0/5.
        rows.ForEach(row => row.Refresh(home is null || home.todayGiftTimes < home.maxGiftTimes));
        GiftsLeftText.Owner.SetActive(home is { maxGiftTimes: > 0 });
        if (home is not null)
            GiftsLeftText.Text = Texts.Labelled(TextId.GiftsLeftToday, $"{home.maxGiftTimes - home.todayGiftTimes}/{home.maxGiftTimes}");
        // The gift rows and the arrows above don't depend on the pet, so they are up to date even
        // when it has no data.
        if (Pets.GetPetDataByPetId(pet) is not { } data) return;

        NameText.Text = data.PetName;
        Rarity.Sprite = PetUi.RarityOf(data);
        StatusText.Text = Texts.Get(data.InviteStatus ? TextId.PetIsAtHome : TextId.PetIsFree);
    }

    /// <summary>Only a pet that has a place takes gifts, and only so many a day, so the guide waits for both.</summary>
    private void TryGuide()
    {
        if (Home.GetGlobalConfigData() is { } home && home.todayGiftTimes >= home.maxGiftTimes) return;
        if (Pets.GetPetDataByPetId(pet) is not { InviteStatus: true } || !GuideHelper.Instance.IsCanStartGuide(GuideIdType.PetGift)) return;
        // The guide needs a row whose gift the player owns, because it presses that row's Give on
        // the player's behalf.
        if (rows.Find(row => row.Count > 0).OrNone() is not { } gift) return;

        GuideMgr.Instance.Show(UIGroup.SECOND, GuideStep.Spoken(
            GuideIdType.PetGift, 0, Texts.Get(TextId.GiftGuide), gift.Give) with
        {
            Target = gift.Owner,
            HeadSprite = Pets.GetGuidePetSprite(),
        });
    }

    /// <summary>Whoever had no gift at the start gets the guide now.</summary>
    private void OnBought(NetReply<PetHomeConfigResData> reply)
    {
        Refresh();
        // The guide conditions are checked anew after each purchase answer, so a refused purchase
        // without gifts in stock changes nothing.
        CallLater(TryGuide, Delay);
    }

    private void OnGiven(NetReply<PetHomeConfigResData> reply)
    {
        Refresh();
        if (reply.IsOk)
        {
            // A gift given without the guide's help also counts as having learnt it.
            GuideHelper.Instance.MarkKnown(GuideIdType.PetGift);
            PetShowManager.Instance.ChangeAnimatorState(pet, PetAiState.Arder);
            HomeUi.PlaySound("pet");
            // The number that flies is the bonus of the gift's row, not a figure from the reply.
            PetUi.FlyTokens(Tokens, given!.Tokens);
            TravelDiaryManager.Instance.Refresh();
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_give_gifts, (int)pet, given.GiftId, given.Tokens);
        }
        else if (reply.Code is PetCode.TooFewGifts or PetCode.GiftLimit)
        {
            UIManager.Instance.ShowToast(Texts.Get(TextId.GiftNotPossible, NameText.Text), yPos: PetUi.ToastY);
        }
        else
        {
            PetUi.Accept(reply);
        }
    }

    /// <summary>Called by a gift's row.</summary>
    internal void Give(PetGiftItem gift)
    {
        // Checked before anything is sent or celebrated: a pet without a place at home gets a
        // toast instead.
        if (Pets.GetPetDataByPetId(pet) is not { InviteStatus: true })
        {
            UIManager.Instance.ShowToast(Texts.Get(TextId.GiftsOnlyAtHome), yPos: PetUi.ToastY);
            return;
        }

        given = gift;
        // Plays at the press, ahead of the server's answer; the pet's own reaction and the tokens
        // wait for OnGiven.
        gift.Celebrate();
        Home.RequestSendGift(pet, gift.GiftId);
    }

    private void OnLeft() => PetShowManager.Instance.MoveLeftPet();

    private void OnRight() => PetShowManager.Instance.MoveRightPet();

    private void OnClose()
    {
        // While the forced guide is open the showcase can't be left, so its target stays on
        // screen.
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;

        UIManager.Instance.HideUI(GameState.PetDetailsPanel);
        PetShowManager.Instance.Leave();
    }
}
