/*
 * Writes the first and last day of the anniversary, read from AnniversaryManager once when the
 * panel starts, into its text as a range in UTC.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Festival;

/// <summary>The rules of the celebration's points.</summary>
public sealed class Anniversary2ArenaInfoPanel : Component
{
    public Text bodyText1 = null!;

    protected override void OnStart()
    {
        var (first, last) = (AnniversaryManager.Instance.FirstDay, AnniversaryManager.Instance.LastDay);
        bodyText1.Text = Texts.Labelled(TextId.EventTime, $"UTC {U2TimeUtils.EventDay(first)} - {U2TimeUtils.EventDay(last)}");
    }

    private void OnCloseBtnClick() => HomeUi.Close(GameState.Anniversary2ArenaInfoPanel);
}
