using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>Lists a gacha's prizes kit by kit with what the player has of them; its second tab has the rules and the odds.</summary>
public sealed class DrawDetailsPanel : DrawPanel<IDrawActivity>
{
    public DrawDetailsSection Section = null!;
    public RuleList Rules = null!;
    public Text SureText = null!;
    public DrawOddsRow OddsRow = null!;

    protected override void OnStart() => Data.Request<GachaDetailsData>(Data.Setup.DetailsMessage, null, Show, _ => Close());

    private void Show(GachaDetailsData details)
    {
        if (IsDestroyed) return;

        var kits = details.hunchDescList.GroupBy(entry => entry.kitId).OrderBy(kit => PlaceOf(kit.Key));
        Section.ShowCopies(kits, (section, kit) => section.Show(Data.Setup, (Kit)kit.Key, kit));
        this.OpenInSteps(() => ShowRules(details));
    }

    private void ShowRules(GachaDetailsData details)
    {
        Rules.Show(LanguageManager.WithLines(Data.Rules));
        SureText.Text = LanguageManager.WithLines(Texts.Get(TextId.SureDrawRule, details.sureEvery));

        var odds = details.odds.Select(odds => (Prize: new Prize(Data.Setup, odds.type, odds.typeId, odds.typeValue), odds.percent))
            .OrderBy(row => PlaceOf(KitOf(row.Prize.Item))).ThenBy(row => row.Prize.IsLevel);
        OddsRow.ShowCopies(odds, (row, chance) => row.Show(chance.Prize, chance.percent));

        // A character can come with another kit than its own.
        int KitOf(HunchItem item) =>
            details.hunchDescList.Find(entry => (entry.type, entry.typeId) == (item.type, item.typeId))?.kitId ?? 0;
    }

    /// <summary>Goods that belong to no kit come last.</summary>
    private int PlaceOf(int kit) => kit == 0 ? int.MaxValue : Data.DetailsKits.TakeWhile(each => each != kit).Count();
}
