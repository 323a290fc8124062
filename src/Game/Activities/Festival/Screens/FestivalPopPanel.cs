using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Announces the festival once a day.</summary>
public sealed class FestivalPopPanel : Component
{
    /// <summary>The state that the poster is opened as.</summary>
    public GameState State = GameState.FestivalPopPanel;

    public Text ActivityTimeText = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    protected override void OnStart() => ActivityTimeText.Text = Festival.GetPosterTime();

    private void OnGotoBtnCallBack()
    {
        HomeUi.Close(State);
        Festival.ShowFestivalUIByType(FestivalUIType.Festival);
    }

    /// <summary>The parade's poster makes way for the offer of the kit pack.</summary>
    private void OnCloseBtnCallBack()
    {
        HomeUi.Close(State);
        if (State == GameState.AnniversaryPopPanel) Festival.OfferAnniversaryGift();
    }
}
