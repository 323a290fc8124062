/*
 * Shows a counted week in the paged list of ArenaRankPage and lets the player like its winners.
 * The base asks for places through Request, and the answer arrives by signal in OnPage, which sets
 * the title before handing the rows to Show. Likes take a second path: a button sends the request,
 * and OnLiked spreads the reply over the buttons, the dialog and the flying coins. Init must have
 * stored whether the guide opened the list before the first page arrives.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;
using Brenvale.Game.Store;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The rank list of the last counted week. Its first three can be liked, which brings coins.</summary>
public sealed class ArenaRankLastSeasonListPanel : ArenaRankPage
{
    private bool isFromGuide;

    /// <summary>Those of the first three, in their order.</summary>
    public List<ArenaLikeButton> Likes = [];

    /// <summary>
    /// Anything but a boxed true, null included, counts as opened by hand.
    /// </summary>
    public override void Init(object? data) => isFromGuide = data is true;

    protected override void OnCreated()
    {
        this.Listen(Arena.LastRanksAnswered, OnPage);
        this.Listen(Arena.LikeAnswered, OnLiked);
    }

    /// <summary>
    /// ArenaRankListPanel hears this and shows its figures again, which it hid when it opened this
    /// list.
    /// </summary>
    protected override void OnDestroyed() => Arena.LastRanksClosed.Raise();

    protected override void Request(int start, int end) => Arena.RequestArenaLastSeasonRankListData(start, end);

    private void OnPage(RemoteCallBackState state, ArenaLastRankResData? reply)
    {
        if (state != RemoteCallBackState.SUCCESS || reply is not { code: 0, data: { } data })
        {
            OfferRetry();
            return;
        }

        var week = Texts.Get(TextId.ArenaWeekOfSeason, data.seasonId, data.stepId);
        Title.Text = $"{week}\n<size=22>{Arena.GetArenaLastSeasonName(data.seasonId)}</size>";
        Show(data.rankDataList);
        if (!IsFirstPage) return;

        // The last row is the player's own and is left out. Zip stops at the shorter side, so with
        // two winners the third button is not touched.
        foreach (var (like, winner) in Likes.Zip(data.rankDataList.SkipLast(1))) like.Show(winner);
        // The guide goes before the congratulation, so the two never open together. Ranks count
        // from 0: rank 2 is the third place.
        if (isFromGuide && !GuideMgr.Instance.IsModuleFinishAll(GuideModuleKeys.ArenaLike, false)) GuideToWinner();
        else if (data.rankDataList is [.., { rank: >= 0 and < 3 } own]) Congratulate(data, own);
    }

    private void GuideToWinner() => GuideMgr.Instance.Show(UIGroup.SECOND, new GuideStep(GuideModuleKeys.ArenaLike, 2, Likes[0].OnClick)
    {
        Target = Likes[0].Owner,
        OnlyLoadLocal = false,
    }.Saying(Texts.Get(TextId.ArenaLikeWinner)));

    private static void Congratulate(ArenaLastRankData data, ArenaRankListItemData own) => Tell(
        Texts.Get(TextId.ArenaYourPlace, data.seasonId, data.stepId, own.rank + 1, own.like, data.totalLike));

    private void OnLiked(RemoteCallBackState state, ArenaLikeResData? reply)
    {
        if (reply is null) return;
        if (reply.code == ArenaLikeData.NoneLeft) HomeUi.Toast(TextId.ArenaNoLikes);
        else if (reply is { code: 0, data: { } like }) Take(like);
        else Tell(Texts.Failure(reply.code));
    }

    private void Take(ArenaLikeData like)
    {
        // The list also opens from a kit, before the season was asked for.
        var most = Arena.MetaConfigData?.LikeTime ?? like.leftLikeNum;
        // Sends the likes used so far: with 3 a day and 2 left it is 1. Without a season row both
        // numbers are equal and it sends 0.
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_like, most - like.leftLikeNum);
        // Every button takes the reply, since the dots depend on the likes left; the count changes
        // just on the button whose user was liked.
        foreach (var button in Likes) button.Refresh(like);
        Tell(Texts.Get(TextId.ArenaLiked, most, like.leftLikeNum));

        // After the dialog, which would cover the flight.
        if (like.changeItemList.Find(total => total is { itemId: (int)GoodsType.Coin, Gain: > 0 }) is { } coins)
            OfferUi.Fly([new(GoodsType.Coin, coins.Gain)]);
    }

    private void OnCloseBtnCallBack() => Ui.HideUI(GameState.ArenaRankLastSeasonListPanel);

    private static void Tell(string text) => HomeUi.Tell(text, Texts.Get(TextId.KitGotIt));
}
