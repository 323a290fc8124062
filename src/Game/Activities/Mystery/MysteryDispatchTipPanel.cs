/*
 * Lists the place and the number of characters that the task given to Init requires, each with its
 * own mark, read once in OnStart, so an open panel does not follow later changes.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Mystery;

/// <summary>Tells what a closed task needs.</summary>
public sealed class MysteryDispatchTipPanel : DataPanelBase
{
    private MysteryBaseData task = null!;

    public Text Title = null!;
    public SceneObject PlaceLine = null!;
    public Text PlaceText = null!;
    public SceneObject PlaceMet = null!;
    public Text CharactersText = null!;
    public SceneObject CharactersMet = null!;

    public override void Init(object? data) => task = (MysteryBaseData)data!;

    public override void Reset()
    {
    }

    protected override void OnStart()
    {
        Title.Text = MysteryWords.TitleOf(task.Id);
        var (city, level) = ((City)task.Row.unlockCity, (PuzzleName)task.Row.unlockLevel);
        PlaceLine.SetActive(city > 0 || level > 0);
        // A level wins over a city: with both set, the line names the level alone.
        if (level > 0) PlaceText.Text = Texts.Get(TextId.FinishFirst, LevelNames.Of(level));
        else if (city > 0) PlaceText.Text = Texts.Get(TextId.MysteryReachFirst, MysteryWords.NameOf(city));
        // The mark needs both conditions, even when the text names only the level; an unset one
        // counts as met.
        PlaceMet.SetActive(task.IsCityUnlocked && task.IsLevelFinished);
        CharactersText.Text = Texts.Get(TextId.MysteryNeedsCharacters, task.Row.unlockRoleCount);
        CharactersMet.SetActive(task.HasCharacters);
    }

    private void OnOkClick() => HomeUi.Close(GameState.MysteryDispatchTipPanel);
}
