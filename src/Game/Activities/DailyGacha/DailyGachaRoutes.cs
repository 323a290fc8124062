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

/// <summary>The ways between the daily gacha, the time-limited one and its pick screen.</summary>
public static class DailyGachaRoutes
{
    private static UIManager Ui => UIManager.Instance;

    /// <summary>Opens the screen on which a kit can be won now; false when there is none.</summary>
    public static bool GotoKit(int kitId)
    {
        var timed = DailyTimeGachaManager.Instance;
        if (DailyGachaManager.Instance.GetIsContainKit((Kit)kitId)) Ui.ShowUI(GameState.DailyGachaPanel);
        else if (timed.IsCurrentKitCanOpenInTimeUp((Kit)kitId)) Ui.ShowUI(timed.Screen);
        else return false;
        return true;
    }

    /// <summary>Leaves a screen of the time-limited gacha.</summary>
    internal static void BackToDaily(params ReadOnlySpan<GameState> leaving)
    {
        if (!Ui.IsOpenPanel(GameState.DailyGachaPanel)) Ui.ShowUI(GameState.DailyGachaPanel);
        HomeUi.Close(leaving);
    }
}
