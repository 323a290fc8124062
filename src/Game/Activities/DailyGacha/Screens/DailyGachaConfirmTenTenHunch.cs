using System.Globalization;
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Festival;
using Brenvale.Game.Activities.Gacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Arena;
using Brenvale.Game.Characters;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Game.Network;
using Brenvale.Game.Pets;
using Brenvale.Game.Player;
using Brenvale.Game.Progress;
using Brenvale.Game.SecondWorld;
using Brenvale.Game.Store;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>Asks before ten tickets are spent. Its data is the action that draws, so only the screen that asked does.</summary>
public sealed class DailyGachaConfirmTenTenHunch : DataPanelBase
{
    private Action? draw;

    public override void Init(object? data) => draw = data as Action;

    public override void Reset() => draw = null;

    private void OnClickCheckBox(bool isTicked) => DailyGachaManager.Instance.ShowConfirmDialogBeforeTenHunch = !isTicked;

    private void OnClickYes()
    {
        var confirmed = draw;
        OnClickNo();
        confirmed?.Invoke();
    }

    private void OnClickNo() => UIManager.Instance.HideUI(GameState.DailyGachaConfirmTenTenHunch);
}
