using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Home;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Redeems a code through the code-verify service, which gives a level or goods.</summary>
public sealed class ExchangeDialog : Component
{
    private const int InputLimit = 30;

    public SceneObject exchangeLayout = null!;
    public SceneObject successLayout = null!;
    public SceneObject failLayout = null!;
    public InputField exchangeInput = null!;
    public Text failText = null!;
    public SceneObject GoToLevelBtn = null!;
    public UiRect GiftIcon = null!;

    private PuzzleName level;

    private static ExchangeManager Exchanges => ExchangeManager.Instance;

    public void OnExchange()
    {
        if (exchangeInput.Text == "") OnFail(ExchangeResCode.INVALID_INPUT);
        else if (!IsOnline) OnFail(ExchangeResCode.NETWORK_ERROR);
        else StartRoutine(Redeem());
    }

    public void OnRetry() => Show(exchangeLayout);

    public void OnCancel() => Panels.HideUI(GameState.ExchangeDialog);

    public void OnSuccess_GoToLevel()
    {
        var kit = Me.getLevelDataByID(level) is { } data ? Me.GetKitDataById((Kit)data.kitIndex) : null;
        var classification = kit?.classification ?? (KitClassification)Me.GetSingleLevelClassification(level);
        Panels.ShowUIWithInputData(GameState.KitUI, UIGroup.FIRST, classification)?.Get<kitPanel>()?.GoToLevel(level);
        OnCancel();
        Panels.HideUI(GameState.PlayerAccountPanel);
    }

    protected override void OnCreated()
    {
        exchangeInput.AcceptOneWord(InputLimit);
        this.Listen(Exchanges.OnExchangeSuccess, OnSuccess);
        this.Listen(Exchanges.OnExchangeFail, OnFail);
        this.Listen(Exchanges.OnNetworkError, OnFail);
    }

    private IEnumerator Redeem()
    {
        Panels.Show<LoadingPanel>(GameState.Loading, UIGroup.SECOND)?.AppearLate();
        yield return Exchanges.Exchange(exchangeInput.Text);
        Panels.HideUI(GameState.Loading);
        if (exchangeLayout.ActiveSelf) OnFail(ExchangeResCode.DATA_ERROR);
    }

    private void OnSuccess(ExchangeResCode code, ExchangeCallBackData gift)
    {
        Show(successLayout);
        level = (PuzzleName)(gift.exchangeData?.level ?? 0);
        GoToLevelBtn.SetActive(gift.type == ExchangeType.Type_LevelOnly);
        var flights = (gift.exchangeData?.items ?? []).Keys.Select(id => (GoodsType)id)
            .Where(goods => goods is GoodsType.Tip or GoodsType.Coin or GoodsType.Diamond)
            .Select(Panels.GetAnimationTypeByGoodsType).ToList();
        if (flights.Count > 0) Panels.ShowAnimation(flights, flights.ConvertAll(_ => GiftIcon.WorldCentre), UIGroup.SECOND);
    }

    private void OnFail(ExchangeResCode code)
    {
        Show(failLayout);
        failText.Text = Texts.Get(code switch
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
        foreach (var each in new[] { exchangeLayout, successLayout, failLayout }) each.SetActive(each == layout);
    }
}
