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

/// <summary>Both gachas use the same result screens; this shows the machine of the one that drew.</summary>
public sealed class DailyDrawMachines : Component
{
    public SceneObject DailyMachine = null!;
    public SceneObject TimedMachine = null!;

    protected override void OnEnabled()
    {
        var isTimed = UIManager.Instance.IsOpenPanel(GameState.DailyTimeGachaPanel);
        DailyMachine.SetActive(!isTimed);
        TimedMachine.SetActive(isTimed);
    }
}
