/*
 * Shows the praise word for one grade beside the number of placements that earned it, looked up in
 * the run's list by the grade's numeric value.
 */
using Brenvale.Engine;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>How many placements of a run had a grade.</summary>
public sealed class ComboGradeRow : Component
{
    public ComBosType Grade;
    public Text Word = null!;
    public Text Number = null!;

    public void Show(List<CombosPopData> grades)
    {
        Word.Text = ComboWords.Of(Grade);
        // A grade without an entry counts as zero.
        Number.Text = Texts.Times(grades.Find(each => each.type == (int)Grade)?.num ?? 0);
    }
}
