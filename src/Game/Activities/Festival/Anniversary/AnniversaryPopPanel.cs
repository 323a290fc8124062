/*
 * Shows the festival's dates and leads into its hub. The go button first closes the poster through
 * the close button's own method, then opens the Festival tab while that first tab runs, and
 * otherwise the Rebate tab.
 */
using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Festival;

/// <summary>Announces the festival and what else is celebrated with it.</summary>
public sealed class AnniversaryPopPanel : Component
{
    public Text ActivityTimeText = null!;

    private static FestivalManager Festival => FestivalManager.Instance;

    protected override void OnStart() => ActivityTimeText.Text = Texts.Labelled(TextId.EventTime, Festival.GetActivityDateStr());

    private void OnGotoBtnCallBack()
    {
        OnCloseBtnCallBack();
        Festival.ShowFestivalUIByType(Festival.IsTab1Actived() ? FestivalUIType.Festival : FestivalUIType.Rebate);
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.AnniversaryPopPanel);
}
