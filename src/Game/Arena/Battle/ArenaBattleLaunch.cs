/*
 * Takes a battle from the start button to its display, through a chain of server answers and
 * download events. Begin chooses the way in: spend a skip card, fetch the model's files, or ask
 * for the result directly. The ways that succeed meet in Fight, whose answer arrives in OnResult.
 * Show then counts and reports the battle and opens either the full battle or the result panel.
 * Begin has to run first, because the handlers rely on the screen and model that it stores.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>
/// Starts a battle: spends a skip card or gets the model's files, asks the server for the result, and then shows the battle or only its
/// result.
/// </summary>
public sealed class ArenaBattleLaunch : Component
{
    private const int CardNotUsable = 74;

    /// <summary>The same for every attempt, so the server takes one card at the most.</summary>
    private readonly string cardUuid = U2Utils.GetGuid();

    private ArenaBattlePanel screen = null!;
    private PuzzleName model;
    /// <summary>
    /// Set once the server has accepted the card and not cleared again here, so a second Begin
    /// after a failed result goes straight to Fight instead of spending another card.
    /// </summary>
    private bool hasUsedCard;
    /// <summary>
    /// True only while this component waits for its own download. The provider's events also report
    /// other downloads, and the handlers use this to ignore them.
    /// </summary>
    private bool isDownloading;

    private static ArenaManager Arena => ArenaManager.Instance;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Worked out anew at each read. The running guide overrules card, VIP and rank, so a guided
    /// battle is shown in full.
    /// </summary>
    private bool Skips => !ArenaGuide.IsRunning
        && (hasUsedCard || Arena.IsUseVipSkipBattleDetailAnim() || Arena.IsUseTierSkipBattleDetailAnim());

    public void Begin(ArenaBattlePanel owner, PuzzleName ownModel)
    {
        (screen, model) = (owner, ownModel);
        // The card comes first because spending it makes Skips true, and a skipped battle shows
        // only its result and needs no model files. During the guide the card branch is closed and
        // Skips is false, so only the presence of the files decides.
        if (Arena.IsUseSkipCard() && !ArenaGuide.IsRunning && !hasUsedCard) UseCard();
        else if (Skips || AssetProvider.IsLevelDownloaded(model)) Fight();
        else Download();
    }

    protected override void OnStart()
    {
        this.Listen(Arena.PackItemAnswered, OnCardUsed);
        this.Listen(Arena.ResultAnswered, OnResult);
        this.Listen(AssetProvider.DownloadFinished, OnDownloaded);
        this.Listen(AssetProvider.DownloadFailed, OnFailed);
        this.Listen(AssetProvider.ConnectionFailed, StopWaiting);
        this.Listen(AssetProvider.DownloadCancelled, StopWaiting);
    }

    private static void Fight() => Arena.RequestArenaResultData(ArenaGuide.IsRunning);

    private void UseCard() => Arena.RequestUsePackItem(GoodsType.Arena_SkipCard, 1, cardUuid);

    /// <summary>
    /// Each outcome ends with a refresh of the skip choice. Code 0 and the end of the arena go on
    /// to Fight, but only code 0 marks the card as used.
    /// </summary>
    private void OnCardUsed(RemoteCallBackState state, UsePackItemParse? reply)
    {
        switch (reply?.code)
        {
            case 0:
                hasUsedCard = true;
                Fight();
                break;
            case NetWorkErrorCode.ARENA_END:
                // No card was taken, and the answer to this tells what has become of the battle.
                Fight();
                break;
            case NetWorkErrorCode.ARENA_EXCHANGE_TOKEN_NOTENOUGH:
                RequestDialogs.Tell(GoodItemsManager.Instance.TooFew(GoodsType.Arena_SkipCard));
                break;
            case CardNotUsable:
                ArenaDialogs.Tell(TextId.ArenaCardUnusable);
                break;
            case NetWorkErrorCode.INVALID_PARAM:
                ArenaDialogs.Tell(TextId.ArenaCardMisplaced);
                break;
            default:
                // A null reply lands here too, since its code is null and matches no case. The
                // retry sends the same cardUuid as the attempt before.
                RequestDialogs.AskToRetry(TextId.RequestFailed, UseCard);
                break;
        }

        screen.SkipChoice.Refresh();
    }

    private void Download()
    {
        // Both flags are set before the download starts, so an event raised during that call
        // already finds them.
        isDownloading = AssetProvider.Instance.IsNotEnterLevel = true;
        AssetProvider.DownloadODR(model);
    }

    private void OnDownloaded(PuzzleName level)
    {
        // Both tests are needed: the event may belong to another level, or to this model when
        // nobody here is waiting for it. Without them a foreign download would start a battle.
        if (!isDownloading || level != model) return;

        isDownloading = false;
        HomeUi.Close(GameState.Loading);
        Fight();
    }

    /// <summary>Other levels and single bundles may fail meanwhile.</summary>
    private void OnFailed(PuzzleName level)
    {
        if (level == model) StopWaiting();
    }

    private void StopWaiting()
    {
        // Connection failures and cancellations name no level, so this test keeps them from
        // closing a loading screen that belongs to something else.
        if (!isDownloading) return;

        isDownloading = AssetProvider.Instance.IsNotEnterLevel = false;
        HomeUi.Close(GameState.Loading);
    }

    private void OnResult(RemoteCallBackState state, ArenaRequestArenaResultDataParse? reply)
    {
        // When TellIfOver returns true it has already told the player, so a second dialog must not
        // follow.
        if (reply is null || screen.TellIfOver(reply.code)) return;

        // Code 0 without data counts as a failure as well, because there would be nothing to show.
        if (reply is { code: 0, data: { } result }) Show(result);
        else ArenaDialogs.Tell(TextId.RequestFailed, TextId.LeaveWheel, screen.GoBackToArena);
    }

    private void Show(ArenaMatchResultData result)
    {
        // Read before the guide flag and the battle count change, so neither can alter the choice
        // made below.
        var skips = Skips;
        Arena.IsGuideFinish = !ArenaGuide.IsRunning;
        Arena.AddBattleNumber();
        Report(result.win);
        if (skips) ShowResult(result);
        else Watch(result);
    }

    /// <summary>The battle's own state opens it when the model stands.</summary>
    private void Watch(ArenaMatchResultData result)
    {
        // The result is stored before the state becomes active and the level loads, so that it is
        // there when the battle opens. If loading fails, the result panel opens instead and the
        // outcome is still shown.
        Arena.CurArenaMatchResultData = result;
        GameApp.State.ActiveState(StateName.ArenaBattleState);
        AssetProvider.Instance.LoadLevelAsync(model, BundleNames.Scene(model), onFailed: () => ShowResult(result));
    }

    private static void ShowResult(ArenaMatchResultData result)
    {
        HomeUi.Close(GameState.Loading, GameState.ArenaBattlePanel);
        Ui.ShowUIWithInputData(GameState.ArenaResultPanel, UIGroup.SECOND, result);
    }

    /// <summary>How the battle is shown: 1 in full, 2 to 4 skipped by rank, as VIP or with a card.</summary>
    private void Report(bool isWon)
    {
        // The order settles overlaps: with a used card and the VIP skip both in force the way is
        // 3, with a used card and the rank skip it is 4. Rank is what remains, 2.
        var way = !Skips ? 1 : Arena.IsUseVipSkipBattleDetailAnim() ? 3 : hasUsedCard ? 4 : 2;
        OstrelMgr.Instance.SendAfData(isWon ? "Arena_battle_result_win" : "Arena_battle_result_lose", "1");
        OstrelMgr.Instance.SendAfData("Arena_battle_2", "1");
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.Arena_battle, 2, way, 1);
    }
}
