/*
 * Shows the coins of the current tower's piggy bank and opens it when full. OnStart compares the
 * bank with the shared SeenCoins and counts up from there if it has grown; Show draws each step of
 * that count. Opening the bank sets SeenCoins back to 0, closes the panel and then shows the
 * rewards.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Tower;

/// <summary>The piggy bank of an attribute tower. It shows what it gained since the player saw it last.</summary>
public sealed class TowerPiggyBankPanel : Component
{
    private const float CountSeconds = 0.6f;

    public Text Title = null!;
    public Text CurCoinNumText = null!;
    public Text LeftCoinNumText = null!;
    public Image Fill = null!;
    public Button FreeBtn = null!;
    public Button DiamondBtn = null!;
    public Text NeedDiamondText = null!;
    public Text TipsInfoText = null!;
    public SceneObject Coins = null!;

    private static TowerDataManager Towers => TowerDataManager.Instance;

    private static string BankName => Texts.Get(TextId.TowerPiggyBank, TowerLook.PropertyName(Towers.Current));

    protected override void OnStart()
    {
        Title.Text = BankName;
        if (Towers.CurrentTower?.piggyBank is not { } bank) return;

        // The smaller number keeps the count from running backwards: with 120 seen and 80 in the
        // bank it starts at 80, so there is no animation.
        var seen = Math.Min(Towers.SeenCoins, bank.gold);
        Show(bank, seen);
        if (seen == bank.gold) return;

        Coins.SetActive(true);
        // The cast drops fractions on the way, so the last call draws the exact amount.
        Animate.Float(this, () => seen, value => Show(bank, (int)value), bank.gold, CountSeconds).OnDone(() => Show(bank, bank.gold));
        // The gain counts as seen at once, even if the panel closes during the animation, which
        // runs from its own copy of the old number.
        Towers.SeenCoins = bank.gold;
    }

    private void Show(PiggyBank bank, int coins)
    {
        // With room for 100 and 70 coins, 30 are left, the bar is at 0.7 and the buttons are
        // disabled. They become usable when less than 1 is left, so also only at the end of the
        // count.
        var (left, isFree) = (bank.scopeGold - coins, bank.needDiamondSum < 1);
        CurCoinNumText.Text = Texts.Number(coins);
        LeftCoinNumText.Text = left < 1 ? Texts.Get(TextId.PiggyBankFull) : Texts.Get(TextId.PiggyBankLeft, left);
        // At least 1 is used as the divisor, so a bank with no capacity doesn't divide by zero.
        Fill.FillAmount = coins / (float)Math.Max(bank.scopeGold, 1);
        TipsInfoText.Text = Texts.Get(isFree ? TextId.PiggyBankFree : TextId.PiggyBankPaid);
        NeedDiamondText.Text = Texts.Number(bank.needDiamondSum);
        FreeBtn.Owner.SetActive(isFree);
        DiamondBtn.Owner.SetActive(!isFree);
        FreeBtn.Interactable = DiamondBtn.Interactable = left < 1;
    }

    private void OnGetBtnCallBack() => Towers.OpenPiggyBank(opened =>
    {
        // The next coins count as a gain from zero.
        Towers.SeenCoins = 0;
        OnCloseBtnCallBack();
        UIManager.Instance.ShowCommonRewardPanel([.. opened.receivedItemList]);
    });

    /// <summary>
    /// Both buttons end in the same request; this one only asks first, with the price as it is
    /// shown.
    /// </summary>
    private void OnDiamondBtnCallBack() =>
        HomeUi.Ask(Texts.Get(TextId.StoreSpendDiamonds, NeedDiamondText.Text, 1, BankName), OnGetBtnCallBack);

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.TowerPiggyBankPanel);
}
