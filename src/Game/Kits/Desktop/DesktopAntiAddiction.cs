/*
 * Remembers in the settings whether the player is an adult and what was paid this month, and
 * decides from both who may enter, play on or pay. The game calls init first, since results go
 * back through the listener given there. A login with unknown age opens the question; its answer
 * is stored and runs login again, which then admits the player or, for a minor at night, refuses.
 * Limits and switches sit in two option sets that the game can change at run time.
 */
using System.Globalization;
using Brenvale.Engine;

namespace Brenvale.Game.Kits;

/// <summary>
/// Stands in for the anti-addiction kit: asks once whether the player is an adult. Minors have a spending limit, and may not
/// play at night.
/// </summary>
internal sealed class DesktopAntiAddiction
{
    private const string Adult = "Kits.IsAdult";
    private const string Spent = "Kits.Spent";
    private const int Fen = 100;

    // Money in fen, times in hours of the day.
    private readonly KitOptions<int> limits = new(new Dictionary<string, int>
    {
        ["teenPayLimit"] = 50 * Fen,
        ["teenMonthPayLimit"] = 200 * Fen,
        ["nightStrictStart"] = 22,
        ["nightStrictEnd"] = 8,
    });

    /// <summary>
    /// Switching one of these off lifts the matching limit for minors too.
    /// </summary>
    private readonly KitOptions<bool> functions = new(new Dictionary<string, bool>
    {
        ["useSdkPaymentLimit"] = true,
        ["useSdkOnlineTimeLimit"] = true,
    });

    /// <summary>
    /// Null until init; answers before that are dropped.
    /// </summary>
    private JavaObject? listener;

    private static Settings Store => App.Current.Get<Settings>();

    /// <summary>
    /// Null while no readable answer is stored, so unknown age stays distinct from a minor.
    /// </summary>
    private static bool? IsAdult => bool.TryParse(Store.GetText(Adult), out var isAdult) ? isAdult : null;

    private static DateTimeOffset Now => App.Current.Clock.Now;

    private static string Month => Now.ToString("yyyy-MM", CultureInfo.InvariantCulture);

    /// <summary>What was paid this month.</summary>
    private static int Paid =>
        Store.GetText(Spent).Split(' ') is [var month, var sum] && month == Month ? int.Parse(sum, CultureInfo.InvariantCulture) : 0;

    /// <summary>
    /// The two hours are joined by "or" because the night spans midnight: with 22 and 8, hours 22,
    /// 23 and 0 to 7 count as night, and 8 is day again.
    /// </summary>
    private bool IsNight => Now.Hour >= limits["nightStrictStart"] || Now.Hour < limits["nightStrictEnd"];

    public KitOptions<int> getCommonConfig() => limits;

    public KitOptions<bool> getFunctionConfig() => functions;

    public void init(object activity, string server, string game, object callback) => listener = new JavaObject(callback);

    public void setDebug(bool isDebug)
    {
    }

    /// <summary>Admits a player whose age is known; at night only adults.</summary>
    public void login(string id, int kindOfId)
    {
        // When MayPlay refuses, it has already sent the time limit result, so nothing more is
        // answered here.
        if (IsAdult is null) Ask();
        else if (MayPlay()) Answer(CallbackCode.CALLBACK_CODE_ENTER_SUCCESS);
    }

    public void logout()
    {
    }

    /// <summary>
    /// Forgets only the age; the sum paid this month stays and still counts.
    /// </summary>
    public void AntiAddictionLogoutAndClearData() => Store.Delete(Adult);

    /// <summary>
    /// Any type but adult is stored as a minor, the unknown type included.
    /// </summary>
    public void updateUserType(int type) => Store.Set(Adult, (type == (int)AntiAddictionUserType.USER_TYPE_ADULT).ToString());

    public void setAllowEnterGameUserType(int type)
    {
    }

    public int getUserType(string id) => (int)(IsAdult switch
    {
        null => AntiAddictionUserType.USER_TYPE_UNKNOWN,
        true => AntiAddictionUserType.USER_TYPE_ADULT,
        false => AntiAddictionUserType.USER_TYPE_TEEN,
    });

    /// <summary>Nobody was asked for more than whether they are an adult.</summary>
    public int getUserAge() => IsAdult == true ? 18 : 0;

    public void checkPayLimit(int price)
    {
        var (once, inAMonth) = (limits["teenPayLimit"], limits["teenMonthPayLimit"]);
        // An unknown age is limited like a minor's. With 16000 fen paid, a price of 4000 reaches
        // exactly 20000 and passes, while 4001 is refused.
        var isAllowed = IsAdult == true || !functions["useSdkPaymentLimit"] || (price <= once && Paid + price <= inAMonth);
        if (!isAllowed) Tell(TextId.MinorPaymentRefused, null, once / Fen, inAMonth / Fen);
        Answer(isAllowed ? CallbackCode.CALLBACK_CODE_PAY_NO_LIMIT : CallbackCode.CALLBACK_CODE_PAY_LIMIT);
    }

    /// <summary>
    /// In a new month Paid is 0, so the first payment replaces the old month's sum.
    /// </summary>
    public void paySuccess(int price) => Store.Set(Spent, string.Create(CultureInfo.InvariantCulture, $"{Month} {Paid + price}"));

    public void checkChatLimit() => Answer(CallbackCode.CALLBACK_CODE_CHAT_NO_LIMIT);

    public void openRealName() => Ask();

    /// <summary>
    /// The result is dropped because MayPlay itself shows the dialog and informs the listener.
    /// </summary>
    public void restrictCheck(object activity) => MayPlay();

    public void onResume(object activity) => MayPlay();

    public void onStop(object activity)
    {
    }

    private bool MayPlay()
    {
        // Unknown age passes here, since only a stored "minor" is held back.
        if (IsAdult != false || !IsNight || !functions["useSdkOnlineTimeLimit"]) return true;
        Tell(TextId.MinorNightRest, App.Current.Quit, limits["nightStrictEnd"]);
        Answer(CallbackCode.CALLBACK_CODE_TIME_LIMIT);
        return false;
    }

    private void Ask() => UIManager.Instance.ShowDialogOnLogin(new(Texts.Get(TextId.AgeQuestion))
    {
        IsQuestion = true,
        YesText = Texts.Get(TextId.AgeAdult),
        NoText = Texts.Get(TextId.AgeMinor),
        OnYes = () => TakeAge(true),
        OnNo = () => TakeAge(false),
        ClosesOnBack = false,
    }, UIGroup.THIRD);

    private void TakeAge(bool isAdult)
    {
        // Must be stored before login, which would otherwise find no age and ask again.
        Store.Set(Adult, isAdult.ToString());
        login("", 0);
    }

    private static void Tell(int text, Action? onRead, params object[] values) =>
        UIManager.Instance.ShowDialogOnLogin(new(Texts.Get(text, values)) { OnYes = onRead }, UIGroup.THIRD);

    private void Answer(CallbackCode code) => listener?.Call("onAntiAddictionResult", (int)code, "");
}
