/*
 * Shows the daily gacha's featured kit while its offer runs, and leads there on a tap. Refresh
 * fills it at the start and again when the language changes, as its texts are set from code.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;

namespace Brenvale.Game.Activities.Festival;

/// <summary>A stall that leads with the won tickets to the daily gacha, and shows the kit that it features.</summary>
public sealed class FestivalTimeUpPanel : Component
{
    public SceneObject Offer = null!;
    public RewardPicture KitImage = null!;
    public Text TimeText = null!;
    public Text RoleNameText = null!;

    private static DailyGachaManager Gacha => DailyGachaManager.Instance;

    public void OnGotoDailyGachaTimeBtnClick() => UIManager.Instance.GoTo(GameState.DailyGachaPanel);

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, Refresh);

    protected override void OnStart() => Refresh();

    private void Refresh()
    {
        Offer.SetActive(Gacha.IsUpActivated());
        // The banner is read only while the offer is active; otherwise the texts and picture stay
        // untouched behind the hidden object.
        if (!Offer.ActiveSelf) return;

        var kit = (Kit)Gacha.Banner.KitId;
        TimeText.Text = Texts.Get(TextId.FestivalTickets);
        RoleNameText.Text = LevelNames.Of(kit);
        KitImage.ShowKit(kit);
    }
}
