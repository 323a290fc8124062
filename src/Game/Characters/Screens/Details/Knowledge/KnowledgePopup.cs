/*
 * Fills the popup from the record, which must already have adopted the step, and leaves hiding it
 * to the caller, as it has no timer of its own.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>Names the continent that a knowledge step has reached, and the bonuses that it brings.</summary>
public sealed class KnowledgePopup : Component
{
    public Text ViewLevelUpText = null!;
    public Text CurViewAddRateText = null!;
    public Text CurViewLevelText = null!;
    public Text NextViewUpLevelAddRateText = null!;

    public void Show(CharacterData data, string continent)
    {
        ViewLevelUpText.Text = Texts.Get(TextId.KnowledgeReached, continent, data.CurView);
        // Entry 0 of the attributes is the rate and entry 1 the levels; a missing entry gives a
        // default value instead of an exception.
        CurViewAddRateText.Text = Texts.Get(TextId.KnowledgeRate, Green(CharacterUi.Percent(data.CurViewAttributes.FirstOrDefault())));
        CurViewLevelText.Text = Texts.Get(TextId.KnowledgeLevels, Green($"{data.CurViewAttributes.ElementAtOrDefault(1)}"));
        // At the highest step, or without next attributes, the line is hidden, though its text is
        // still set.
        NextViewUpLevelAddRateText.Owner.SetActive(data.NextViewAttributes.Count > 0 && data.CurView < data.MaxView);
        NextViewUpLevelAddRateText.Text =
            Texts.Get(TextId.KnowledgeNextRate, CharacterUi.Percent(data.NextViewAttributes.FirstOrDefault()));
        Owner.SetActive(true);
        HomeUi.PlaySound("levelup");
    }

    private static string Green(string text) => $"<color=#72C346>{text}</color>";
}
