/*
 * Shows the swap that the server proposes in propsPurchasedList, with the gauges as they would
 * change, and leaves the exchange itself to the manager's ExchangeModel.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.ComboChallenge;

/// <summary>Asks before spare likes replace missing hearts, or hearts likes, and gives the model.</summary>
public sealed class CombosPopExchangePanel : Component
{
    public ComboItemTile Given = null!;
    public ComboItemTile Received = null!;
    public RewardPicture KitLevelIcon = null!;
    public Text KitLevelName = null!;
    public ComboGauge Gauge = null!;

    private static CombosPopManager Combos => CombosPopManager.Instance;

    protected override void OnStart()
    {
        // The list must hold exactly two entries, the given item first; with any other count the
        // panel stays unfilled.
        if (Combos.Data is not { propsPurchasedList: [var given, var received] } data) return;

        Given.Show(given);
        Received.Show(received);
        KitLevelIcon.ShowLevel((PuzzleName)data.levelId);
        KitLevelName.Text = LevelNames.Of((PuzzleName)data.levelId);
        Gauge.ShowCopies(ComboGauge.Of(data), (gauge, values) => gauge.Show(values, ChangeOf(values.Type)));

        // Giving 4 likes for 2 hearts yields -4 on the likes gauge, 2 on the hearts gauge and 0 on
        // the stars gauge.
        int ChangeOf(PopItemsType type) =>
            type == received.popItemType ? received.popItemNum : type == given.popItemType ? -given.popItemNum : 0;
    }

    private void OnClickUnlockButton()
    {
        OnClickClose();
        Combos.ExchangeModel();
    }

    private void OnClickClose() => HomeUi.Close(GameState.CombosPopExchangePanel);
}
