/*
 * Plays the opening of one box. Init shows it closed with the progress towards the golden one and
 * schedules Open, which swaps the pictures and lays out the goods. The active flag of the opened
 * picture doubles as the sign that the panel may be closed.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>Opens a treasure box, and counts the boxes up to the golden one.</summary>
public sealed class TreasureBoxRewardPanel : DataPanelBase
{
    private const int MaxBoxTimes = 10;
    private const float SecondsBeforeOpening = 0.9f;

    public Image Closed = null!;
    public Image Opened = null!;
    public SceneObject Prizes = null!;

    /// <summary>Hidden; every reward is a copy of it.</summary>
    public CommonRewardInfoItem Reward = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;
    public Text InfoText = null!;

    private TreasureBoxReward? box;

    public override void Init(object? data)
    {
        box = data as TreasureBoxReward;
        if (box is null) return;
        Closed.Sprite = TreasureBoxButton.PictureOf(box.Type, isOpen: false);
        Opened.Sprite = TreasureBoxButton.PictureOf(box.Type, isOpen: true);
        (Fill.FillAmount, ProgressText.Text) = ((float)box.Count / MaxBoxTimes, $"{box.Count}/{MaxBoxTimes}");
        // A Count of 3 shows 3/10 and fills 0.3 of the bar; only 10 announces the golden box.
        InfoText.Text = Texts.Get(box.Count == MaxBoxTimes ? TextId.BoxIsGolden : TextId.BoxEveryTenth);
        CallLater(Open, SecondsBeforeOpening);
    }

    /// <summary>
    /// Drops an Open that is still pending, so it cannot run after the reset.
    /// </summary>
    public override void Reset() => CancelCalls();

    /// <summary>
    /// Init schedules this only after its null check, so box is set here.
    /// </summary>
    private void Open()
    {
        Closed.Owner.SetActive(false);
        Opened.Owner.SetActive(true);
        Prizes.SetActive(true);
        Reward.ShowCopies(box!.Goods, (copy, item) => copy.ShowGoods((GoodsType)item.itemId, Texts.Times(item.itemNum)));
        HomeUi.PlaySound("chest");
    }

    private void OnCloseBtnCallBack()
    {
        if (!Opened.Owner.ActiveSelf) return;
        UIManager.Instance.HideUI(GameState.TreasureBoxRewardPanel);
        box?.OnClosed?.Invoke();
    }
}
