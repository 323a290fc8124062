/*
 * Fills one side of a comparison of two saves and keeps the save, so that the panels can quote it
 * in their questions. Until Show has run, Save is a blank CoreData.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Profile;

/// <summary>One of two saves that are compared.</summary>
public sealed class SaveSummary : Component
{
    public Text SideTitle = null!;
    public Text NameText = null!;
    public Text LevelsText = null!;
    public Text CharactersText = null!;
    public Text DiamondsText = null!;
    public Text CoinsText = null!;
    public SceneObject NewerMark = null!;

    internal CoreData Save { get; private set; } = new();

    /// <summary>
    /// Read back from the mark itself, so what the player sees and what the panels decide by cannot
    /// differ.
    /// </summary>
    public bool IsNewer => NewerMark.ActiveSelf;

    public void Show(CoreData save, bool isNewer)
    {
        Save = save;
        // A save without a name key is called new at 0 completed levels and unnamed from then on.
        NameText.Text = save.PlayerNameKey != ""
            ? ProfileUi.ShownName(save.PlayerNameKey, ProfileUi.MyId)
            : Texts.Get(save.LevelCompleteCount == 0 ? TextId.SaveNewPlayer : TextId.SaveUnnamed);
        LevelsText.Text = Texts.Labelled(TextId.SaveLevels, save.LevelCompleteCount);
        CharactersText.Text = Texts.Labelled(TextId.SaveCharacters, save.RoleCount);
        DiamondsText.Text = Texts.Labelled(TextId.SaveDiamonds, save.Bren_diamond);
        CoinsText.Text = Texts.Labelled(TextId.SaveCoins, save.Bren_coin);
        NewerMark.SetActive(isNewer);
    }
}
