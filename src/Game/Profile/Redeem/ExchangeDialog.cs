/*
 * Runs a code redemption through ExchangeManager and shows one of three layouts: input, success or
 * failure. OnExchange refuses empty input and a missing connection at once, and otherwise starts
 * the Redeem routine. The result does not come back from that routine but through the manager's
 * events, which OnCreated connects to OnSuccess and OnFail. A successful gift sets the level that
 * OnGoToLevelClick later opens.
 */
using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Redeems a code through the code-verify service, which gives a level or goods.</summary>
public sealed class ExchangeDialog : Component
{
    private const int InputLimit = 30;

    public SceneObject ExchangeLayout = null!;
    public SceneObject SuccessLayout = null!;
    public SceneObject FailLayout = null!;
    public InputField ExchangeInput = null!;
    public Text FailText = null!;
    public SceneObject GoToLevelBtn = null!;
    public UiRect GiftIcon = null!;

    /// <summary>
    /// Set by OnSuccess, so it has a meaning only while the success layout is shown.
    /// </summary>
    private PuzzleName level;

    private static ExchangeManager Exchanges => ExchangeManager.Instance;

    public void OnExchange()
    {
        if (ExchangeInput.Text == "") OnFail(ExchangeResCode.INVALID_INPUT);
        else if (!IsOnline) OnFail(ExchangeResCode.NETWORK_ERROR);
        else StartRoutine(Redeem());
    }

    /// <summary>
    /// Only the layout changes, so the code typed before is still there to correct.
    /// </summary>
    public void OnRetry() => Show(ExchangeLayout);

    public void OnCancel() => Panels.HideUI(GameState.ExchangeDialog);

    public void OnGoToLevelClick()
    {
        // The classification comes from the level's kit. Without level data or a kit it falls back
        // to the one stored for the single level.
        var kit = Me.GetLevelDataById(level) is { } data ? Me.GetKitDataById((Kit)data.KitIndex) : null;
        var classification = kit?.Classification ?? (KitClassification)Me.GetSingleLevelClassification(level);
        Panels.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, classification)?.Get<KitPanel>()?.GoToLevel(level);
        OnCancel();
        Panels.HideUI(GameState.PlayerAccountPanel);
    }

    protected override void OnCreated()
    {
        // The limit is a weight: 30 Latin letters fit, but only 15 common Chinese characters.
        ExchangeInput.AcceptOneWord(InputLimit);
        this.Listen(Exchanges.Exchanged, OnSuccess);
        this.Listen(Exchanges.ExchangeFailed, OnFail);
        this.Listen(Exchanges.RequestFailed, OnFail);
    }

    private IEnumerator Redeem()
    {
        Panels.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)?.AppearLate();
        yield return Exchanges.Exchange(ExchangeInput.Text);
        Panels.HideUI(GameState.Loading);
        // OnSuccess and OnFail both hide the input layout. If it is still active after the
        // exchange has ended, no event arrived, and the player is told of a data error instead of
        // being left without an answer.
        if (ExchangeLayout.ActiveSelf) OnFail(ExchangeResCode.DATA_ERROR);
    }

    private void OnSuccess(ExchangeResCode code, ExchangeCallBackData gift)
    {
        Show(SuccessLayout);
        level = (PuzzleName)(gift.ExchangeData?.Level ?? 0);
        // Only a gift that is just a level offers the jump, so the 0 used above when there is no
        // exchange data is not opened from here.
        GoToLevelBtn.SetActive(gift.Type == ExchangeType.Type_LevelOnly);
        // Only tips, coins and diamonds fly; other goods are left out. ConvertAll gives each
        // flight its own start point, all at the gift icon, so the two lists have equal length.
        var flights = (gift.ExchangeData?.Items ?? []).Keys.Select(id => (GoodsType)id)
            .Where(goods => goods is GoodsType.Tip or GoodsType.Coin or GoodsType.Diamond)
            .Select(Panels.GetAnimationTypeByGoodsType).ToList();
        if (flights.Count > 0) Panels.ShowAnimation(flights, flights.ConvertAll(_ => GiftIcon.WorldCentre), UIGroup.SECOND);
    }

    private void OnFail(ExchangeResCode code)
    {
        Show(FailLayout);
        FailText.Text = Texts.Get(code switch
        {
            ExchangeResCode.NETWORK_ERROR => TextId.RedeemFailNetwork,
            ExchangeResCode.INVALID_INPUT => TextId.RedeemFailEmpty,
            ExchangeResCode.CODE_NOTEXIST => TextId.RedeemFailUnknown,
            ExchangeResCode.CODE_USED => TextId.RedeemFailUsed,
            ExchangeResCode.CODE_SAME_TYPE_USED => TextId.RedeemFailSameKind,
            _ => TextId.RedeemFailData,
        });
    }

    private void Show(SceneObject layout)
    {
        // Exactly the given layout becomes active, which Redeem relies on when it tests the input
        // layout.
        foreach (var each in new[] { ExchangeLayout, SuccessLayout, FailLayout }) each.SetActive(each == layout);
    }
}
