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

/// <summary>Notes on this device that the shop was opened for one kit; its key holds whether the red dot still shows.</summary>
internal readonly record struct ShopVisit(string Key)
{
    public bool IsSet => !UserDataManager.Instance.GetBoolean(Key, true, true);

    public void Set() => UserDataManager.Instance.SetBoolean(Key, false, true);
}
