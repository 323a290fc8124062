using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The buttons of the free, the single and the ten draw, with the time until the free draws come back.</summary>
public sealed class DrawButtons : Component
{
    /// <summary>The device's key of the choice to spend tickets before watching videos.</summary>
    public string TicketFirstKey = "IsSelectTicketKey";

    public WatchVideoBtn AdButton = null!;
    public SceneObject HardcoreButton = null!;
    public SceneObject VipIcon = null!;
    public SceneObject SceneOneBtn = null!;
    public Text AdBtnText = null!;
    public Text SceneOneBtnText = null!;
    public Text SceneTenBtnText = null!;
    public SceneObject FreeBadge = null!;
    public Text FreeCountText = null!;
    public Text CountTimeText = null!;
    public SceneObject PriorityTicketBtn = null!;
    public Toggle Check = null!;

    private int freeLeft;
    private DrawType freeType;

    /// <summary>The flag is set when an ad ticket replaced the video.</summary>
    public Signal<DrawType, bool> Pressed { get; } = new();

    private StoredBool IsTicketFirst => new(TicketFirstKey, KeyStore.Account);

    /// <param name="type">The kind of the free draws; those of VIP players need no video.</param>
    public void Show(int freeDraws, Deadline freeAgain, DrawType type = DrawType.Free)
    {
        (freeLeft, freeType) = (freeDraws, type);
        ShowButtons();
        Countdown.Show(CountTimeText, freeAgain, seconds => Texts.Get(TextId.FreeAgainIn) + U2TimeUtils.Clock(seconds));
        CountTimeText.Owner.SetActive(freeDraws < 1 && !freeAgain.IsOver);
    }

    protected override void OnStart()
    {
        AdBtnText.Text = SceneOneBtnText.Text = Texts.Get(TextId.DrawTimes, 1);
        SceneTenBtnText.Text = Texts.Get(TextId.DrawTimes, 10);
        Check.IsOn = IsTicketFirst.Value;
        ShowButtons();
    }

    private void ShowButtons()
    {
        var needsVideo = freeType == DrawType.Free && !CNChannelTools.Instance.IsHardCodeChannel();
        var isFree = freeLeft > 0 && !(needsVideo && IsTicketFirst.Value);
        AdButton.Owner.SetActive(isFree && needsVideo);
        HardcoreButton.SetActive(isFree && !needsVideo);
        VipIcon.SetActive(freeType == DrawType.VipFree);
        SceneOneBtn.SetActive(!isFree);
        FreeBadge.SetActive(isFree);
        FreeCountText.Text = $"{freeLeft}";
        PriorityTicketBtn.SetActive(needsVideo && freeLeft > 0);
    }

    private void OnTicketFirstChanged()
    {
        IsTicketFirst.Value = Check.IsOn;
        ShowButtons();
    }

    private void OnAdBtnCallBack() => AdButton.Offer(payment =>
    {
        if (payment.IsMade) Pressed.Raise(DrawType.Free, payment == VideoPayment.OwedTicket);
    });

    private void OnFreeDraw() => OnDraw(freeType);

    private void OnDraw(DrawType type) => Pressed.Raise(type, false);
}
