/*
 * Presents the VIP perks of one activity and lets a VIP player claim its gift. Init stores the
 * activity in enterType and fills the perks and the buttons; the signal handlers and the claim
 * read that same field, so they act on whatever Init was last given. A language change redraws the
 * perks alone, while a VIP change redraws the buttons and may close the panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Store;

namespace Brenvale.Game.Activities.Hub;

/// <summary>Says what VIP brings in the activity that opened it. VIP players take the activity's gift here.</summary>
public sealed class PuzzleModelVipPanel : Component
{
    private VipEnterType enterType = VipEnterType.None;

    public Image Stage = null!;
    public Image Picture = null!;
    public Text Headline = null!;
    public RowLayout PerkLine = null!;
    public SceneObject CloseBtn = null!;
    public SceneObject BuyBtn = null!;
    public SceneObject HadBuyBtn = null!;
    public SceneObject GetVipBtn = null!;
    public Text GetVipTxt = null!;

    private static ActivityVipGifts Gifts => ActivityVipGifts.Instance;

    /// <summary>
    /// An activity without a gift key has nothing to claim, which decides whether a VIP player may
    /// simply close the panel.
    /// </summary>
    private bool HasGift => Gifts.KeyOf(enterType) is not null;

    public void Init(VipEnterType type)
    {
        enterType = type;
        ShowPerks();
        ShowButtons();
    }

    protected override void OnCreated()
    {
        this.Listen(LanguageManager.LanguageChanged, ShowPerks);
        this.Listen(VipDataManager.Instance.StateChanged, OnVipChanged);
    }

    private void ShowPerks()
    {
        // A type without perks leaves the pictures and texts as they were; ShowButtons still runs
        // after this from Init.
        if (ActivityVipPerk.Of(enterType) is not { } perk) return;

        Stage.Sprite = Resources.Load<Sprite>($"store/stage_{perk.Tone}");
        Picture.Sprite = Resources.Load<Sprite>(perk.Picture);
        Headline.Text = perk.Headline;
        // Each line of the perk text becomes a row, so "A\nB" gives two.
        PerkLine.ShowCopies(perk.Perks.Split('\n'), (row, line) => row.Owner.GetBelow<Text>()!.Text = line);
        GetVipTxt.Text = Texts.Get(enterType is VipEnterType.Puzzle or VipEnterType.PuzzleDiversified ? TextId.ArchivesClaim : TextId.Ok);
    }

    /// <summary>A VIP player leaves by taking the gift, so that nobody misses it.</summary>
    private void ShowButtons()
    {
        var isVip = PlayerDataManager.Instance.IsVipInEffect();
        var isTaken = Gifts.IsHadGetVip(enterType);
        BuyBtn.SetActive(!isVip);
        GetVipBtn.SetActive(isVip && !isTaken);
        HadBuyBtn.SetActive(isVip && isTaken);
        // Only a VIP player with an untaken gift loses the close button. Without the HasGift test,
        // a VIP player in an activity that has no gift could be left with no way to close.
        CloseBtn.SetActive(!isVip || isTaken || !HasGift);
    }

    private void OnVipChanged()
    {
        ShowButtons();
        // After a purchase the panel stays open if there is a gift, so that it can be taken here.
        if (!HasGift) ClosePanel();
    }

    private void BuyBtnHandler() => VipOffer.Open();

    private void OnGetVipHandler()
    {
        Gifts.GetVip(enterType);
        ClosePanel();
    }

    private void ClosePanel() => UIManager.Instance.HideUI(GameState.PuzzleModelVipPanel);
}
