/*
 * Writes the event's first and last day, as AnniversaryManager holds them, into the text once at
 * the start; a change of these days afterwards does not reach an open panel.
 */
using Brenvale.Engine;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The rules of the celebration's points.</summary>
public sealed class Anniversary2ArenaInfoPanel : Component
{
    public Text TimeText = null!;

    protected override void OnStart()
    {
        var parade = AnniversaryManager.Instance;
        TimeText.Text = Texts.Labelled(TextId.EventTime, Texts.Days(parade.FirstDay, parade.LastDay));
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.Anniversary2ArenaInfoPanel);
}
