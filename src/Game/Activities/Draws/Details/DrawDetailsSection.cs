/*
 * Shows one group of prizes under a title, as DrawDetailsPanel has grouped them by kit, and hands
 * each prize with its entry to a DrawDetailsItem.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Draws;

/// <summary>The prizes of one kit, pieces first, or the goods that belong to none.</summary>
public sealed class DrawDetailsSection : Component
{
    public Text TitleText = null!;
    public DrawDetailsItem Item = null!;

    public void Show(DrawSetup setup, Kit kit, IEnumerable<GachaDetailsItemData> entries)
    {
        // False sorts before true, so pieces precede levels, each in order of form. The list is
        // kept because it is read twice.
        var prizes = entries.Select(entry => (Entry: entry, Prize: new Prize(setup, entry.type, entry.typeId)))
            .OrderBy(each => each.Prize.IsLevel).ThenBy(each => each.Prize.Form).ToList();
        // The first prize that has a character names the title; without one, the kit's name stands
        // alone.
        var character = prizes.Select(each => each.Prize.Character).FirstOrDefault(found => found is not null);
        TitleText.Text = kit == Kit.None ? Texts.Get(TextId.MoreRewards)
            : character is null ? LevelNames.Of(kit)
            : $"{LevelNames.Of(kit)} · {character.GetCommonName()}";
        Item.ShowCopies(prizes, (item, each) => item.Show(each.Prize, each.Entry));
    }
}
