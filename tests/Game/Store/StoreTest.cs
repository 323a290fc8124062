/*
 * Starts a game for the store tests and gives them the moves of a player. The constructor sets the
 * channel and lets the game come to rest. Helpers that click, skip time or give goods call Settle
 * before they return, so a test can assert right after them. Ask and CodeOf go past the UI: they
 * send a silent request and run the app until the reply's callback has filled a local variable.
 */
using Brenvale.Engine;
using Brenvale.Game.Kits;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Store;

/// <summary>A player who has bought nothing yet, on the real server.</summary>
public abstract class StoreTest : IDisposable
{
    protected const string Yes = "CommonDialog/YesBtnObj";

    protected StoreTest(string channel = "hwglobal")
    {
        // Channel is static and outlives a test, so the default is written too; otherwise a class
        // that names no channel would inherit the last one set.
        Game = new(PlayerStage.FirstCity, _ => KitSettings.Channel = channel);
        Settle();
    }

    protected TestGame Game { get; }

    protected static PlayerDataManager Player => PlayerDataManager.Instance;

    protected static PayMgr Pay => PayMgr.Instance;

    protected static UIManager Ui => UIManager.Instance;

    protected PracticeStore Store => Game.App.Get<PracticeStore>();

    /// <summary>
    /// Takes the longest text below the dialog as its message, since captions of buttons are
    /// shorter. Null when the dialog isn't there.
    /// </summary>
    protected static string? DialogText =>
        Ui.GetObjByGameState(GameState.CommonDialog)?.GetAllBelow<Text>().MaxBy(text => text.Text.Length)?.Text;

    protected static string Toast => Panel<Text>(GameState.ToastPrefab).Text;

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static T Panel<T>(GameState state)
        where T : Component => Ui.GetObjByGameState(state)!.GetBelow<T>()!;

    protected static int Owned(GoodsType type) => Player.GetGoods(type);

    protected void Settle()
    {
        // The first run finishes what is pending, the 0.6 seconds let timed steps pass, and the
        // last run finishes what those steps have started.
        Game.App.RunUntilIdle();
        Game.App.Run(0.6f);
        Game.App.RunUntilIdle();
    }

    protected void Click(string name)
    {
        Game.Hand.Click(name);
        Settle();
    }

    protected void OpenSheet(PayProductEnum product)
    {
        // Leaves the sheet open: the purchase waits there until ConfirmBtn is clicked, as Buy
        // does.
        Pay.ConfirmBuyProduct(product, PurchaseEnterType.Store_Purchase);
        Game.App.Run(0.6f);
    }

    /// <summary>Pays, and closes the dialog that follows.</summary>
    protected void Buy(PayProductEnum product)
    {
        OpenSheet(product);
        Click("PaymentSheet/ConfirmBtn");
        Click(Yes);
    }

    protected void Restart()
    {
        Game.Restart();
        Settle();
    }

    /// <summary>Comes back after so long that the player is welcomed.</summary>
    protected void StayAway()
    {
        // One day beyond the limit, so the absence is long enough even if the limit itself doesn't
        // count.
        Game.Restart(TimeSpan.FromDays(StoreTerms.ReturnPackDays + 1));
        Settle();
    }

    protected void Skip(double days)
    {
        TimeManager.Skip(TimeSpan.FromDays(days));
        Settle();
    }

    protected void Give(GoodsType goods, int count)
    {
        Player.AddGoods(goods, count);
        Settle();
    }

    protected NetReply<T> Ask<T>(int messageId, object? request = null)
    {
        NetReply<T>? answer = null;
        NetWorkManager.Instance.Send<T>(messageId, request ?? new { }, reply => answer = reply, SendOptions.Silent);
        Game.App.RunUntil(() => answer is not null);
        return answer!;
    }

    protected int CodeOf(int messageId, object request)
    {
        // Nullable, because a reply with code 0 must differ from no reply yet.
        int? code = null;
        NetWorkManager.Instance.Send(messageId, request, reply => code = reply.Code, SendOptions.Silent);
        Game.App.RunUntil(() => code is not null);
        return code!.Value;
    }

    /// <summary>
    /// Asks the server instead of reading the local Player; goods missing from its list count as 0.
    /// </summary>
    protected int OnServer(GoodsType type) =>
        Ask<GoodsDailySynSubData>(NetMessageId.DAILY_SYN_GOODS_DATA).Data!.itemList.Find(item => item.itemId == (int)type)?.itemNum ?? 0;

    /// <summary>Counts how often a signal is raised from now on.</summary>
    protected static Func<int> Count<T>(Signal<T> signal, Action? then = null)
    {
        // Both lambdas share this variable, so the returned function gives the number at the time
        // it is called.
        var count = 0;
        signal.Add(_ =>
        {
            count++;
            then?.Invoke();
        });
        return () => count;
    }

    /// <summary>Brings a card of the open store into sight.</summary>
    protected SceneObject ScrollTo(string name)
    {
        var card = Ui.GetObjByGameState(GameState.StorePanel)!.FindDeep(name)!;
        card.GetAbove<ScrollToSelectItem>()!.CenterToSelectedCenterNoTween(card);
        Settle();
        return card;
    }
}
