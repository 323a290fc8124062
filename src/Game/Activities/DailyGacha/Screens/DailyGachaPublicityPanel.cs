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

/// <summary>The daily poster of the featured kit.</summary>
public sealed class DailyGachaPublicityPanel : Component
{
    public DailyGachaBodyInfoController Card = null!;

    protected override void OnStart()
    {
        this.Listen(() => ref LanguageManager.refreshLanguage, RefreshLanguage);
        RefreshLanguage();
    }

    private void RefreshLanguage()
    {
        var banner = DailyGachaManager.Instance.Banner;
        Card.InitData(banner.KitId, banner.CharId);
        Card.ShowAsFeatured(banner.Period, banner.ExtensionSeconds);
    }

    private void OnStartBtnCallBack()
    {
        HomeUi.Close(GameState.MainUI, GameState.KitUI, GameState.KitCategoryPanel, GameState.DailyGachaPublicityPanel);
        UIManager.Instance.ShowUI(GameState.DailyGachaPanel);
    }

    private void OnCloseBtnCallBack() => UIManager.Instance.HideUI(GameState.DailyGachaPublicityPanel);
}
