/*
 * Lets the player type a new name and carries it through local checks, a server check and, after
 * the first rename, payment. OnClickYesBtnCallBack runs the local checks and calls CheckAndRename,
 * whose reply leads to Rename directly or by way of PayAndRename. Coins are taken only after the
 * server accepts the name, and the name changes only after they are paid. A refusal returns the
 * focus to the input field.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Renames the player: the first time for free, later for coins. The server checks the name before anything is paid.</summary>
public sealed class ChangeNameDialog : Component
{
    private const int Price = 6000;
    private const int DiamondsForPrice = Price / DiamondExchange.CoinsPerDiamond;
    private const int HeaviestName = 16;
    private const int NameCheckSeconds = 20;

    /// <summary>
    /// Runs only after a successful rename; closing the dialog does not call it.
    /// </summary>
    private Action? onRenamed;

    public InputField ChangeNameInput = null!;
    public SceneObject TipInfo = null!;

    /// <summary>
    /// Depends on the stored count of renames, which Rename raises, so the answer turns false after
    /// the first one.
    /// </summary>
    private static bool IsFree => Me.GetChangeNameCount() < 1;

    private static bool CanPay => IsFree || Me.CanPay(GoodsType.Coin, Price);

    /// <summary>Opens the dialog, or offers the store to a player who can't pay.</summary>
    public static void Open(Action? beforeStore = null)
    {
        if (CanPay) Reopen();
        else OfferStore(beforeStore);
    }

    /// <summary>Asks for a name before something that others see, and goes on with it then.</summary>
    public static void OpenBefore(Action next) =>
        Panels.Show<ChangeNameDialog>(GameState.ChangeNameDialog, UIGroup.SECOND)?.onRenamed = next;

    public void OnClickYesBtnCallBack()
    {
        var name = ChangeNameInput.Text;
        // The order matters: cheap local checks come first, and money comes last, so nobody is
        // sent to buy coins for a name that would be refused here.
        if (!IsOnline) Refuse(TextId.NameNoConnection);
        else if (name == "") Refuse(TextId.NameEmpty);
        else if (name == Me.GetPlayerName()) Refuse(TextId.NameUnchanged);
        else if (name.Contains('\'')) Refuse(TextId.NameHasApostrophe);
        else if (SensitiveWordManager.Instance.IsContainSensitiveWord(name)) Tell(TextId.WordsRefused, TypeOn);
        else if (CanPay) CheckAndRename(name);
        else if (Panels.IsOpenPanel(GameState.ArenaPanel)) OfferCoins();
        else OfferStore(OnClickNoBtnCallBack);
    }

    /// <summary>A reward may have opened over the dialog, and a name can cost coins.</summary>
    public void OnInputEnded()
    {
        // Enter counts only while this dialog is in front; otherwise a key press meant for the
        // panel above could confirm a paid rename.
        var isOnTop = Panels.GetCurrentStateWithoutNotices() == GameState.ChangeNameDialog;
        if (isOnTop && InputState.Current.IsKeyDown(Key.Enter)) OnClickYesBtnCallBack();
    }

    public void OnClickNoBtnCallBack() => Panels.HideUI(GameState.ChangeNameDialog);

    protected override void OnStart()
    {
        // A player without a chosen name starts with an empty field instead of the placeholder
        // name.
        ChangeNameInput.Text = IsUnnamed(Me.GetPlayerName(), MyId) ? "" : Me.GetPlayerName();
        ChangeNameInput.AcceptOneWord(HeaviestName);
        TipInfo.SetActive(!IsFree);
        TypeOn();
    }

    private static void Reopen() => Panels.ShowUI(GameState.ChangeNameDialog, UIGroup.SECOND);

    private static void OfferStore(Action? beforeStore) =>
        Panels.ShowDialog(new(Texts.Get(TextId.CoinsShortVisitStore))
        {
            IsQuestion = true,
            OnYes = () =>
            {
                beforeStore?.Invoke();
                Me.OnGoToShopStore(GoodsType.Coin);
            },
        });

    /// <summary>
    /// Coins and diamonds lead to each other: OfferDiamonds gets OfferCoins as a way back, and both
    /// can return here through Reopen.
    /// </summary>
    private static void OfferCoins() =>
        Panels.Show<BuyCoinDialog>(GameState.BuyCoinDialog, UIGroup.SECOND)?.Init(Reopen, OfferDiamonds, Reopen, DiamondsForPrice);

    private static void OfferDiamonds() => UserClassifyManager.Instance.ShowBuyDiamondDialog(
        DiamondsForPrice, null, OfferCoins, Reopen, PushScene.Fortune_BuyDiamond, UIGroup.SECOND);

    private void Refuse(int reason)
    {
        Toast(reason);
        TypeOn();
    }

    private void TypeOn()
    {
        // Replies and closed messages can call this after the dialog is gone.
        if (!IsDestroyed) App.Current.Get<Focus>().Give(ChangeNameInput.Owner);
    }

    private void CheckAndRename(string name)
    {
        var request = WebRequest.Post(HttpUrlConfig.ChangeNameUrl, "");
        (request.Headers["txt"], request.TimeoutSeconds) = (Uri.EscapeDataString(name), NameCheckSeconds);
        Panels.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)?.AppearLate();
        NetWorkManager.Instance.StartRoutine(PlainRequest.Send<object>(request, reply =>
        {
            Panels.HideUI(GameState.Loading);
            // No reply and a server error both count as a connection problem; any other code than
            // OK means that the name was refused.
            if (reply is null or { code: NetWorkErrorCode.SERVER_ERROR }) Refuse(TextId.NameNoConnection);
            else if (reply.code != NetWorkErrorCode.OK) Tell(TextId.WordsRefused, TypeOn);
            else if (IsFree) Rename(name);
            else PayAndRename(name);
        }));
    }

    private void PayAndRename(string name) => Me.CostGoods(GoodsType.Coin, Price, result =>
    {
        // An unpaid result changes nothing, and the dialog stays open with the typed name.
        if (result.IsPaid) Rename(name);
    }, (int)ThinkingCoinsConsumeScene.Coins_ChangeNameScene);

    private void Rename(string name)
    {
        Me.AddChangeNameCount(1);
        Me.SetPlayerName(name);
        Toast(TextId.ProfileSaved);
        // The dialog closes before onRenamed runs, so whatever that opens does not lie under it.
        Panels.HideUI(GameState.ChangeNameDialog);
        CurrencyVerificationManager.Instance.RequestUserCompletePercentSync();
        onRenamed?.Invoke();
    }
}
