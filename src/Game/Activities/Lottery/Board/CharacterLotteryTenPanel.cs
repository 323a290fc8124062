/*
 * Runs the board from the preview through the draws to the reset. Show works out the whole screen
 * from the manager's data and the stored shuffle flag. A draw goes from a tap or the button for
 * all cards through Draw, LotteryPayment.Confirm and Manager.Turn to OnDrawn, which plays the
 * reveal. While isBusy is set, Show returns without drawing, so a path that sets it must end in
 * Resume, which clears it and draws the state that was missed.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>The dealt board: look at the cards, shuffle, turn them one by one or all at once, and start again.</summary>
public sealed class CharacterLotteryTenPanel : Component
{
    public LotteryTable Table = null!;
    public LotteryFreeCard FreeCard = null!;
    public RewardPicture WishImage = null!;
    public Text TimeText = null!;
    public Text LotteryLeftTimesText = null!;
    public Text DetailsNumText = null!;
    public Text AllOpenDiamondNumText = null!;
    public Button ShuffleBtnObj = null!;
    public Button AllOpenBtnObj = null!;
    public Button EndBtnObj = null!;
    public Button ResetBtnObj = null!;
    public Button DetailsButtonObj = null!;

    /// <summary>A request or an animation runs, so taps are ignored and new states wait.</summary>
    private bool isBusy;

    private static CharacterLotteryManager Manager => CharacterLotteryManager.Instance;

    /// <summary>
    /// Never null: an empty config takes the place of missing data, so the methods here needn't
    /// check.
    /// </summary>
    private static CharLotteryConfigData Data => Manager.Data ?? new();

    public void OnShuffleBtnClick()
    {
        if (isBusy || IsDestroyed) return;

        // Stored before the animation starts, so a player who leaves halfway doesn't come back to
        // open cards.
        LotteryKeys.HadShuffle.Value = true;
        ShuffleBtnObj.Owner.SetActive(false);
        StartRoutine(Play(Table.Shuffle(), () => LotteryGuide.Continue(this)));
    }

    protected override void OnStart()
    {
        this.Listen(Manager.Changed, Show);
        Table.Tapped.Add(DrawOne);
        // Earning a free card only sets stored flags, so the panel has to redraw the prices
        // itself.
        FreeCard.Earned.Add(Show);
        if (CharacterDataManager.Instance.GetCharacterDataById(Data.wishCharId) is { } wished)
        {
            var picture = CharacterPictures.FullBody(wished, CharacterForm.Second);
            WishImage.ShowBundle(picture, picture);
        }

        Show();
        LotteryGuide.Continue(this);
    }

    /// <summary>
    /// A panel closed during an animation may not reach the end of Play, so the activity bar is
    /// freed here.
    /// </summary>
    protected override void OnDestroyed() => OverallActivityManager.Instance.InputBlocked.Raise(false);

    private void Show()
    {
        if (isBusy || Data.wishCharId < 1) return;

        var (turned, total) = (Data.Turned.Count, Data.luckPoolItems.Count);
        // Either a turned card or the stored flag ends the preview, so a board with turned cards
        // is never laid open, even if the flag is unset.
        var isPreview = turned == 0 && !LotteryKeys.HadShuffle.Value;
        TimeText.Text = Manager.GetActivityDateStr();
        LotteryLeftTimesText.Text = Manager.WishesText(Data.wishCharId);
        DetailsNumText.Text = Texts.Get(TextId.LotteryTurned, turned, total);
        AllOpenDiamondNumText.Text = Texts.Number(Data.PriceOf(Data.NextDraw(isAll: true)));
        ShuffleBtnObj.Owner.SetActive(isPreview);
        AllOpenBtnObj.Owner.SetActive(!isPreview && turned < total);
        EndBtnObj.Owner.SetActive(!isPreview && turned < total);
        ResetBtnObj.Owner.SetActive(!isPreview && turned == total);
        DetailsButtonObj.Owner.SetActive(!isPreview);
        FreeCard.Owner.SetActive(!isPreview);
        FreeCard.Show(Data);
        Table.Show(Data, isPreview);
    }

    private void DrawOne(int position)
    {
        // A waiting free card that needs no video is claimed by the tap itself. This has to happen
        // before Draw reads the type and the price.
        if (!isBusy) FreeCard.EarnWithoutVideo();
        Draw(position, isAll: false);
    }

    private void Draw(int position, bool isAll)
    {
        if (isBusy) return;

        // Chosen once, so that the question, the request and the handling of the answer all speak
        // of the same kind of draw.
        var type = Data.NextDraw(isAll);
        LotteryPayment.Confirm(type, Data.PriceOf(type), () =>
        {
            // The player may have taken a while to answer the question, so both states are checked
            // again.
            if (isBusy || IsDestroyed) return;

            isBusy = true;
            // The last value is 1 only if this draw uses the free card and an ad ticket is owed
            // for it.
            Manager.Turn(new(position, type, type.UsesFreeCard && LotteryKeys.OwesAdTicket.Value ? 1 : 0), reply => OnDrawn(reply, type));
        });
    }

    private void OnDrawn(NetReply<CharLotteryConfigData> reply, LotteryDrawType type)
    {
        // The ad ticket is gone, so the player must be able to choose a video instead.
        if (reply.Code == NetWorkErrorCode.USER_RESOURCE_NOTENOUGH) LotteryKeys.HadWatchAd.Value = false;
        // The flag above is stored and is corrected even if the panel has closed meanwhile;
        // everything below needs the panel.
        if (IsDestroyed) return;

        if (reply.IsOk)
        {
            // isBusy stays set from the request through the reveal, and Play clears it at the end.
            StartRoutine(
                Play(Get<LotteryReveal>()!.Play(reply.Data), () => CharacterPrompts.Show(Manager.Characters.Select(each => each.Id))));
            return;
        }

        // Frees the board after any failed draw; a lack of diamonds also brings up the offer to
        // buy some.
        Resume();
        if (reply.Code == NetWorkErrorCode.CHAR_LOTTERY_NOT_ENOUGH) LotteryPayment.OfferDiamonds(Data.PriceOf(type));
    }

    /// <summary>Blocks the whole activity bar, the back key too, while an animation runs.</summary>
    private IEnumerator Play(IEnumerator animation, Action then)
    {
        isBusy = true;
        Block(true);
        yield return animation;
        Block(false);
        // Comes before the follow-up step, which then finds the board redrawn and no longer busy.
        Resume();
        then();
    }

    private void Block(bool isOn)
    {
        OverallActivityManager.Instance.InputBlocked.Raise(isOn);
        AllOpenBtnObj.Interactable = EndBtnObj.Interactable = DetailsButtonObj.Interactable = !isOn;
    }

    private void Resume()
    {
        isBusy = false;
        if (!IsDestroyed) Show();
    }

    private void OnAllOpenBtnCallBack() => Draw(0, isAll: true);

    /// <summary>
    /// Giving up a board early asks first, while a fully turned one is reset by the same method
    /// without a question.
    /// </summary>
    private void EndBtnClick() => HomeUi.Ask(Texts.Get(TextId.LotteryEndBoard), ResetBtnClick, height: 200);

    private void ResetBtnClick()
    {
        if (isBusy) return;

        isBusy = true;
        Manager.Reset(Resume);
    }

    private void OnLotteryDetailsBtnClick() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterLotteryDetailsPanel, UIGroup.SECOND, Data.luckPoolItems);
}
