using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Festival;

/// <summary>A stall that leads with the won tickets to the daily gacha, and shows the kit that it features.</summary>
public sealed class FestivalTimeUpPanel : Component
{
    public SceneObject Offer = null!;
    public RewardPicture KitImage = null!;
    public Text timeText = null!;
    public Text roleNameText = null!;

    private static DailyGachaManager Gacha => DailyGachaManager.Instance;

    public void OnGotoDailyGachaTimeBtnClick() => UIManager.Instance.GoTo(GameState.DailyGachaPanel);

    protected override void OnCreated() => this.Listen(LanguageManager.refreshLanguage, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        Offer.SetActive(Gacha.IsUpActived());
        if (!Offer.ActiveSelf) return;

        var kit = (Kit)Gacha.Banner.KitId;
        timeText.Text = Texts.Get(TextId.FestivalTickets);
        roleNameText.Text = LevelNames.Of(kit);
        KitImage.ShowKit(kit);
    }
}
