/*
 * Lists the VIP perks of running events in a fixed set of rows. ShowItemObj filters the perk table
 * by what the hub reports as activated, fills the rows from the top and hides the rest. It runs at
 * the start and again whenever the language changes.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Activities.Hub;

/// <summary>What VIP brings in the events that run now. The first ones get a row each.</summary>
public sealed class ItemPanel : Component
{
    public SceneObject[] Items = [];

    /// <summary>
    /// The order here is the priority when more events run than there are rows. The table is built
    /// on each access, so its texts are looked up afresh after a change of language.
    /// </summary>
    private static (OverallActivityType Activity, ActivityVipPerk Perk)[] Perks =>
    [
        (OverallActivityType.WorkShop, ActivityVipPerk.Of(VipEnterType.WorkShop)!),
        (OverallActivityType.CombosPop, ActivityVipPerk.Of(VipEnterType.CombosPop)!),
        (OverallActivityType.ClimbTowerFragment, ActivityVipPerk.Of(VipEnterType.Climb)!),
        (OverallActivityType.ClimbTowerDiversified, ActivityVipPerk.Of(VipEnterType.ClimbTowerDiversified)!),
        (OverallActivityType.Fortune, new("fortune/bell", "", Texts.Get(TextId.FortuneVipPerk))),
        (OverallActivityType.GraffitiChamber, ActivityVipPerk.Of(VipEnterType.GraffitiChamber)!),
        (OverallActivityType.Adventure, ActivityVipPerk.Of(VipEnterType.Adventure)!),
    ];

    public void ShowItemObj()
    {
        var hub = OverallActivityManager.Instance;
        var running = Perks.Where(entry => hub.GetActivity(entry.Activity)?.IsOverAllActivated() == true).ToList();
        for (var i = 0; i < Items.Length; i++)
        {
            // With 3 rows and 2 running events the third row is hidden; with 5 events the last two
            // are left out.
            Items[i].SetActive(i < running.Count);
            if (i >= running.Count) continue;

            var (activity, perk) = running[i];
            Items[i].FindDeep("Icon")!.Get<Image>()!.Sprite = Resources.Load<Sprite>(perk.Picture);
            Items[i].FindDeep("Label")!.Get<Text>()!.Text = Texts.Labelled(hub.GetNameActivityIdWithActType(activity), perk.Perks);
        }
    }

    protected override void OnCreated() => this.Listen(LanguageManager.LanguageChanged, ShowItemObj);

    protected override void OnStart() => ShowItemObj();
}
