using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The character lottery: wish for a character, then turn the cards of a board that the server deals.</summary>
public sealed partial class CharacterLotteryManager : CalendarActivity<CharacterLotteryManager>
{
    private readonly AccountLocal<CharLotteryConfigData?> data = new();
    private Deadline freeCardAgain;

    /// <summary>Raised when a reply has replaced <see cref="Data"/>.</summary>
    public Signal Changed { get; } = new();

    public override ActivityOpenStateType OpenStateType => ActivityOpenStateType.CharLottery;

    public override OverallActivityType Kind => OverallActivityType.CharacterLottery;

    public override bool HasFinishedOverlay => false;

    /// <summary>The server's latest state; null before the first reply.</summary>
    public CharLotteryConfigData? Data => data.Value;

    /// <summary>The strip above its tab, to which won goods fly.</summary>
    public CharacterLotteryActivityTopInfo? TopInfo { get; set; }

    public List<CharacterData> Characters =>
        [.. CharacterIds.Select(CharacterDataManager.Instance.GetCharacterDataById).OfType<CharacterData>()];

    public string Rules => Texts.Get(NeedsVideo ? TextId.LotteryRules : TextId.LotteryRulesWithoutVideo);

    internal static bool NeedsVideo => !CNChannelTools.Instance.IsHardCodeChannel();

    protected override FunctionIdType? Function => FunctionIdType.CharacterLottery;

    private IEnumerable<int> CharacterIds =>
        Data?.luckChars.Select(character => character.charId) ?? GetActivityOpenStateData()?.chars ?? TableCharacters;

    private static IEnumerable<int> TableCharacters =>
        (LocalModelManager.Instance.LuckyDraw_LuckyDrawConfig.GetBeanById(CharLotteryConfigData.Id)?.Characters ?? "")
        .Split('_').Select(IdList.Number);

    public override void InitDataInfo() => AnnounceDaily(GameState.CharacterLotteryPublicPanel, LotteryKeys.Announced);

    /// <summary>Calls the player once a day.</summary>
    public override bool IsShowRedPoint() => (Data is null || freeCardAgain.IsOver) && base.IsShowRedPoint();

    public bool IsActivated(CharacterEnum character) => IsActivated() && CharacterIds.Contains((int)character);

    public bool IsEnd(CharacterEnum character) => IsEnd() && CharacterIds.Contains((int)character);

    public int WishesLeft(int character) => WishesOf(character) is { } wishes ? wishes.maxWishTimes - wishes.wishTimes : 0;

    /// <summary>As in "Wishes left 2/3"; empty before the first reply.</summary>
    public string WishesText(int character) =>
        WishesOf(character) is { } wishes ? Texts.Get(TextId.LotteryWishesLeft, WishesLeft(character), wishes.maxWishTimes) : "";

    public void Query(Action<bool>? onDone = null) =>
        Send(NetMessageId.CHAR_LOTTERY_GLOBAL_CONFIG, null, reply => onDone?.Invoke(reply.IsOk));

    /// <summary>Asks for the state without a loading panel or a dialog.</summary>
    public void Refresh() => NetWorkManager.Instance.Send<CharLotteryConfigData>(
        NetMessageId.CHAR_LOTTERY_GLOBAL_CONFIG, null, reply => Adopt(reply.Data),
        SendOptions.Silent with { Scenes = LotteryBooking.Scenes });

    public void Wish(int character, Action onDone) =>
        Send(NetMessageId.CHAR_LOTTERY_MAKE_WISH, new CharLotteryMakeWishReqData(character), _ => onDone(), dealt =>
        {
            LotteryKeys.ForgetBoard();
            var wishes = dealt.luckChars.Find(each => each.charId == character)?.wishTimes ?? 0;
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.luckydraw_wish, character, wishes);
        });

    /// <param name="onDone">Gets the last reply, after its goods were booked and any dialog about it was closed.</param>
    public void Turn(CharLotteryItemReqData request, Action<NetReply<CharLotteryConfigData>> onDone)
    {
        var price = Data?.PriceOf(request.type) ?? 0;
        Send(NetMessageId.CHAR_LOTTERY_HUNCH_ITEM, request, onDone, drawn => LotteryBooking.BookDraw(drawn, price));
    }

    public void Reset(Action onDone) => Send(NetMessageId.CHAR_LOTTERY_RESET, null, _ => onDone(), _ =>
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.luckydraw_reset, Data?.Turned.Count ?? 0);
        LotteryKeys.ForgetBoard();
    });

    private CharLotteryCharacterData? WishesOf(int character) => Data?.luckChars.Find(each => each.charId == character);

    /// <param name="onOk">Runs while <see cref="Data"/> is still the state from before the request.</param>
    private void Send(int message, object? request, Action<NetReply<CharLotteryConfigData>> onDone,
        Action<CharLotteryConfigData>? onOk = null)
    {
        if (!IsActivated())
        {
            ActivityDialogs.ShowEnded();
            return;
        }

        NetWorkManager.Instance.Send<CharLotteryConfigData>(
            message, request, OnReply, ActivityDialogs.Quiet with { Scenes = LotteryBooking.Scenes });

        void OnReply(NetReply<CharLotteryConfigData> reply)
        {
            if (reply.IsOk) onOk?.Invoke(reply.Data);
            Adopt(reply.Data);
            Tell(reply, () => onDone(reply));
        }
    }

    private void Tell(NetReply reply, Action then)
    {
        switch (reply.Code)
        {
            case NetWorkErrorCode.CHAR_LOTTERY_END:
                ActivityDialogs.ShowEnded();
                break;
            case NetWorkErrorCode.OK or NetWorkErrorCode.CHAR_LOTTERY_WISHED or NetWorkErrorCode.CHAR_LOTTERY_NOT_ENOUGH
                or NetWorkErrorCode.INVALID_PARAM:
                then();
                break;
            default:
                // The server may have done what was asked although its reply was lost.
                ActivityDialogs.Accept(reply, reply.IsRefused ? then : then + Refresh + (() => DailyGoodsSync.FetchCounts()));
                break;
        }
    }

    private void Adopt(CharLotteryConfigData? reply)
    {
        if (reply is null) return;

        (data.Value, freeCardAgain) = (reply, Deadline.In(TimeSpan.FromSeconds(reply.adResTime)));
        LotteryBooking.AdoptCounts(reply);

        // After a lost reply, the free card may be used although the game never heard of it.
        if (reply.freeTimes < 1) LotteryKeys.HadWatchAd.Value = LotteryKeys.OwesAdTicket.Value = false;
        UpdateActivityOpenState(reply.openState);
        Changed.Raise();
    }
}
